using OrvoGame.World;

namespace Tolvan.Play.Rough;

/// <summary>Anything at any moment, the same for each seed: what players do that the game didn't ask for.</summary>
public sealed class RoughHands
{
    private readonly TestPlayer _player;
    private readonly Dice _dice;
    private readonly Mischief _mischief;
    private readonly Aim _aim;

    public RoughHands(TestPlayer player, int seed)
    {
        _player = player;
        _dice = new Dice(seed);
        _mischief = new Mischief(player, _dice);
        _aim = new Aim(player, _dice);
    }

    /// <summary>Told what comes between, by its name.</summary>
    public Action<string>? Noted
    {
        get => _mischief.Noted;
        set => _mischief.Noted = value;
    }

    /// <inheritdoc cref="Mischief.StayAway"/>
    public void StayAway() => _mischief.StayAway();

    /// <summary>One gesture, and whatever comes between.</summary>
    public void Fumble()
    {
        var frameSeconds = _player.FrameSeconds;
        _player.Stepped += _mischief.Strike;
        try
        {
            Gesture();
        }
        finally
        {
            _player.Stepped -= _mischief.Strike;
            _player.FrameSeconds = frameSeconds;
        }

        _mischief.LetGo();

        // The button that quits does so a moment after its dialog has gone.
        if (_mischief.HasSeenQuitDialog && !Host.HasQuit)
            _player.Wait(0.6f);
        _mischief.HasSeenQuitDialog = false;
        while (Host.HasQuit) // perhaps again in the first frame of play
            _player.Start();
    }

    private void Gesture()
    {
        var isMapFree = Witness.IsPlaying && Sight.IsMapFree;
        if (_dice.Next(100) < (isMapFree ? 70 : 5) && Witness.IsPlaying && WorldManager.GetWorld() is not null)
            _aim.AtSomething();
        else if (_dice.Next(100) < (isMapFree ? 30 : 65))
            PressAButton();
        else
            Flail();
        if (_dice.OneIn(2))
            _player.Step(_dice.Next(_dice.OneIn(20) ? 200 : 25));
    }

    /// <summary>Any within reach, however small, which leads deep into the windows.</summary>
    private void PressAButton()
    {
        var buttons = Widgets.ButtonsInReach();
        var priced = _dice.OneIn(3) ? _dice.Pick(buttons.Where(HasPrice)) : null;
        if ((priced ?? _dice.Pick(buttons)) is not { } button)
            return;
        var (place, other) = (Hands.PlaceOf(button), Hands.PlaceOf(_dice.Pick(buttons)!));
        _aim.Click(place);

        // A button acts a moment after its click, and these come sooner.
        switch (_dice.Next(12))
        {
            case < 2:
                _aim.Click(place);
                break;
            case < 4:
                _aim.Click(other);
                break;
            case 4:
                _player.Type(Key.Escape);
                break;
        }

        _player.Step(_dice.Next(20));
    }

    /// <summary>Deep in the windows, or behind a question: by chance alone hardly anything would be paid for.</summary>
    private static bool HasPrice(SceneObject button) =>
        Widgets.Below(button).Any(static part => part.Name.Contains("Price") || part.Name.Contains("Buy"));

    private void Flail()
    {
        var place = _dice.Somewhere();
        switch (_dice.Next(10))
        {
            case < 3:
                _aim.Click(place);
                break;
            case 3:
                _aim.Click(place);
                _aim.Click(place);
                break;
            case 4:
                _player.Press(place);
                _player.Step(_dice.Next(70));
                _player.Release(place);
                break;
            case 5:
                _player.Pinch(place, new Vector2(60, 20), new Vector2(_dice.Next(20, 160), 20), 3);
                break;
            case 6:
                _player.Type(Key.Escape);
                break;
            default:
                _player.Drag(place, _dice.Somewhere(reach: 1.1f), _dice.Next(1, 10));
                break;
        }
    }
}
