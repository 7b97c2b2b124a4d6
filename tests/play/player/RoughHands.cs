/*
 * Plays at random from one seeded Random, so that a seed repeats the same draws. Fumble does one
 * stray deed, Rummage taps a button within reach and now and then goes on to Fumble, and Interrupt
 * disturbs either a drag or a quiet moment. Fumble also starts the program again if it has quit,
 * so that a caller can go on after it. A draw added, dropped or moved changes what a seed plays
 * from there on.
 */
using OrvoFramework.Game;
using OrvoGame.UI;

namespace Tolvan.Play;

/// <summary>Does anything at any moment, the same for each seed: what players do that the game didn't ask for.</summary>
public sealed class RoughHands(TestPlayer player, int seed)
{
    private const int Day = 24 * 3600;

    private readonly Random _random = new(seed);

    public void Fumble()
    {
        // Asked before the deed, since the deed may close the dialog while the quit itself comes
        // only later.
        var wasAskedToQuit = UIManager.IsOpened<QuitUI>();
        var (from, to) = (Somewhere(), Somewhere());
        switch (_random.Next(100))
        {
            case < 25:
                player.Tap(from);
                break;
            case < 35:
                player.Tap(from);
                player.Tap(from);
                break;
            case < 50:
                TapAButton();
                break;
            case < 80:
                player.Press(from);
                player.Move(from, to, _random.Next(1, 10));
                // One drag in four is disturbed while finger 0 is still down; Pinch uses fingers 1
                // and 2, so it comes on top of the drag.
                if (_random.Next(4) == 0)
                    Interrupt();
                player.Release(to);
                break;
            case < 90:
                Interrupt();
                break;
            default:
                player.Step(_random.Next(120));
                break;
        }

        // Its button ends the program a moment after the dialog has gone.
        if (wasAskedToQuit && !Host.HasQuit)
            player.Wait(0.6f);
        if (Host.HasQuit)
            player.Start();
    }

    /// <summary>Any button within reach, however small, which leads deep into the windows; now and then days pass.</summary>
    public void Rummage()
    {
        var buttons = Widgets.Shown()
            .Where(static item => item.Get<Button>() is not null && TestPlayer.Takes(item, Hands.PlaceOf(item)))
            .Select(Hands.PlaceOf)
            .ToList();
        if (buttons.Count > 0)
        {
            var place = buttons[_random.Next(buttons.Count)];
            // The place was worked out before the first tap, so a second one lands there even if
            // the button has moved.
            for (var taps = _random.Next(5) == 0 ? 2 : 1; taps > 0; taps--)
                player.Tap(place);
        }

        player.Step(_random.Next(40));
        // In seconds, from -86400 to 431999, so about one span in six is negative.
        if (_random.Next(60) == 0)
            player.LookAway(_random.Next(-Day, 5 * Day));
        // After a quit Fumble is certain to follow, since the restart stands at its end.
        if (_random.Next(3) == 0 || Host.HasQuit)
            Fumble();
    }

    private void Interrupt()
    {
        switch (_random.Next(10))
        {
            case < 3:
                player.Type(Key.Escape);
                break;
            case < 5:
                player.Pinch(Somewhere(), new Vector2(60, 20), new Vector2(_random.Next(20, 160), 20), 3);
                break;
            case < 7:
                player.Wheel(Somewhere(), _random.Next(-3, 4));
                break;
            case 7:
                player.Resize(_random.Next(500, 1000), _random.Next(1000, 1600));
                break;
            case 8:
                player.LookAway(_random.Next(3600));
                break;
            default:
                player.Step(_random.Next(200));
                break;
        }
    }

    private void TapAButton()
    {
        // ToList draws all sixty places before the tap, so the number of draws doesn't depend on
        // what they hit.
        var widgets = Enumerable.Range(0, 60)
            .Select(_ => Somewhere())
            .Where(static place => Host.Input.Hit(place)?.Rect is { Bounds.Width: < 500 })
            .ToList();
        if (widgets.Count > 0)
            player.Tap(widgets[0]);
    }

    private Vector2 Somewhere() => new Vector2(_random.NextSingle(), _random.NextSingle()) * Hands.ScreenMiddle * 2;
}
