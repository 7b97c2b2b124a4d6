/*
 * Disturbs a gesture from within. Strike is called for each frame: it first carries on what
 * earlier frames have begun, then draws whether something new happens and passes its name to
 * Noted. The other finger, the held arrow key and the usual frame length outlive a frame, so they
 * are kept in fields. LetGo lifts the finger and the key when the gesture ends, while StayAway can
 * also be called by itself to let time pass.
 */
using OrvoFramework.Game;
using OrvoGame.UI;

namespace Tolvan.Play.Rough;

/// <summary>What comes between two frames of a gesture: another finger, a key, the window, the clock.</summary>
internal sealed class Mischief(TestPlayer player, Dice dice)
{
    private const int OtherFinger = 3;
    private const int Hour = 3600;
    private const int Day = 24 * Hour;

    /// <summary>The first is the least that the program's window allows.</summary>
    private static readonly (int Width, int Height)[] OddSizes =
        [(240, 320), (240, 1400), (1920, 1080), (2560, 320), (1000, 1000), (2160, 3840)];

    private static readonly Key[] Arrows = [Key.Left, Key.Right, Key.Up, Key.Down];

    private Vector2? _finger;
    /// <summary>
    /// The button that the other finger went down with; its release must name the same one.
    /// </summary>
    private PointerButton _button;
    private Key? _arrow;
    /// <summary>
    /// Set only while a long frame is under way.
    /// </summary>
    private float? _usualFrame;

    public Action<string>? Noted { get; set; }

    /// <summary>
    /// Stays true once the dialog has been seen, until a caller resets it.
    /// </summary>
    public bool HasSeenQuitDialog { get; set; }

    /// <summary>For every frame. It takes none itself, so the gesture goes on.</summary>
    public void Strike()
    {
        if (Host.HasQuit)
            return;
        HasSeenQuitDialog |= UIManager.IsOpened<QuitUI>();
        // Ends a long frame after one frame; without one the length stays as it is.
        player.FrameSeconds = _usualFrame ?? player.FrameSeconds;
        _usualFrame = null;
        MoveFinger();
        if (_arrow is not null && dice.OneIn(12))
            LetArrowGo();
        // A bound less the one before it is the chance: Escape has 50 to 64, so 15 in 6000. From
        // 208 on nothing happens, which leaves a strike in about one frame of 29 at most.
        var done = dice.Next(6000) switch
        {
            < 50 => PutFingerDown(),
            < 65 => Escape(),
            < 85 => TurnWheel(),
            < 105 => Stall(),
            < 111 => Resize(),
            < 114 => LoseFocus(),
            < 117 => SetClock(),
            < 133 => GoOn(),
            < 143 => LookAround(),
            < 153 => PullView(),
            < 178 => ClickRight(),
            < 193 => Minimise(),
            < 208 => Sleep(),
            _ => null,
        };
        // Null also comes from a strike that found the other finger already down, and isn't noted.
        if (done is not null)
            Noted?.Invoke(done);
    }

    /// <summary>The gesture is over.</summary>
    public void LetGo()
    {
        _usualFrame = null;
        LetArrowGo();
        if (_finger is { } place)
            player.Release(place, OtherFinger, _button);
        _finger = null;
    }

    /// <summary>Time passes without the game, for a moment or for weeks. Now and then that is a journey.</summary>
    public void StayAway()
    {
        player.Clock.Advance(DrawTime());
        if (!dice.OneIn(4))
            return;
        // From -22 to 26 half hours, which is 11 hours behind UTC to 13 ahead.
        var offset = TimeSpan.FromMinutes(30 * dice.Next(-22, 27));
        player.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone($"{offset}", offset, null, null);
        Noted?.Invoke("journey");
    }

    private void MoveFinger()
    {
        if (_finger is not { } place)
            return;
        // Lifts in one frame of 6 and moves in a fifth of the others, which is also one in 6.
        if (dice.OneIn(6))
        {
            Host.Input.OnRelease(OtherFinger, _button, place);
            _finger = null;
        }
        else if (dice.OneIn(5))
        {
            // Goes a fifth of the way to a random place, so the finger wanders and doesn't jump.
            _finger = Vector2.Lerp(place, dice.Somewhere(), 0.2f);
            Host.Input.OnMove(OtherFinger, _finger.Value);
        }
    }

    private string? PutFingerDown()
    {
        // There is only one other finger, shared with PullView; a second press would lose the
        // place and button of the first.
        if (_finger is not null)
            return null;
        var button = dice.OneIn(2) ? dice.Pick(Widgets.ButtonsInReach()) : null;
        _finger = button is null ? dice.Somewhere() : Hands.PlaceOf(button);
        _button = PointerButton.Left;
        Host.Input.OnPress(OtherFinger, _button, _finger.Value);
        return (button is null ? "finger" : "finger on a button") + (Host.Input.IsPressed(0) ? " as the second" : "");
    }

    private static string Escape()
    {
        Host.Input.OnKey(Key.Escape, isDown: true);
        Host.Input.OnKey(Key.Escape, isDown: false);
        return "Escape";
    }

    /// <summary>Of the mouse that may just be dragging.</summary>
    private string ClickRight()
    {
        // Read before the press, which uses the same pointer 0, so the name tells what was held
        // beforehand.
        var (place, isHolding) = (dice.Somewhere(), Host.Input.IsPressed(0));
        Host.Input.OnPress(0, PointerButton.Right, place);
        Host.Input.OnRelease(0, PointerButton.Right, place);
        return isHolding ? "right button in a drag" : "right click";
    }

    private string GoOn()
    {
        var key = dice.OneIn(2) ? Key.Enter : Key.Space;
        Host.Input.OnKey(key, isDown: true);
        Host.Input.OnKey(key, isDown: false);
        return $"{key}";
    }

    private string LookAround()
    {
        // Only one arrow is remembered, so the earlier one must go up first or it would stay down.
        LetArrowGo();
        _arrow = Arrows[dice.Next(Arrows.Length)];
        Host.Input.OnKey(_arrow.Value, isDown: true);
        return $"{_arrow}";
    }

    private void LetArrowGo()
    {
        if (_arrow is { } key)
            Host.Input.OnKey(key, isDown: false);
        _arrow = null;
    }

    /// <summary>
    /// MoveFinger then moves and lifts it like any other finger, so this pull also lasts over
    /// several frames.
    /// </summary>
    private string? PullView()
    {
        if (_finger is not null)
            return null;
        (_finger, _button) = (dice.Somewhere(), PointerButton.Right);
        Host.Input.OnPress(OtherFinger, _button, _finger.Value);
        return "right button";
    }

    private string TurnWheel()
    {
        Host.Input.OnWheel(dice.Somewhere(), dice.Next(-6, 5));
        return "wheel";
    }

    /// <summary>The clock goes on for longer than the engine lets a frame last.</summary>
    private string Stall()
    {
        (_usualFrame, player.FrameSeconds) = (player.FrameSeconds, Host.LongestFrame);
        // Up to 3 seconds pass on the clock, whatever length the frame is given.
        player.Clock.Advance(dice.NextDouble() * 3);
        return "long frame";
    }

    private string Resize()
    {
        // One time in three an odd size, else 500 to 999 wide and 1000 to 1599 high.
        var (width, height) =
            dice.OneIn(3) ? OddSizes[dice.Next(OddSizes.Length)] : (dice.Next(500, 1000), dice.Next(1000, 1600));
        player.Resize(width, height);
        return "resize";
    }

    private string Minimise()
    {
        // The order matters: time passes and one step runs while the game is paused, and only then
        // does it resume.
        Host.SetPaused(true);
        StayAway();
        Host.Step(player.FrameSeconds);
        Host.SetPaused(false);
        return "minimised";
    }

    /// <summary>Of the computer, with the window open.</summary>
    private string Sleep()
    {
        StayAway();
        return "asleep";
    }

    private static string LoseFocus()
    {
        Host.Input.ReleaseAll();
        return "focus lost";
    }

    private string SetClock()
    {
        var isBack = dice.OneIn(2);
        player.Clock.UtcNow += TimeSpan.FromSeconds(isBack ? -DrawTime() : DrawTime());
        return isBack ? "clock set back" : "clock set forward";
    }

    /// <summary>
    /// Seconds, drawn twice: first the limit, then a time below it. Of 20 draws, 8 stay under a
    /// minute, 7 under an hour, 3 under a day, and one each under 5 and 40 days, so short absences
    /// prevail.
    /// </summary>
    private int DrawTime() => dice.Next(dice.Next(20) switch
    {
        < 8 => 60,
        < 15 => Hour,
        < 18 => Day,
        18 => 5 * Day,
        _ => 40 * Day,
    });
}
