namespace Tolvan.Engine;

/// <summary>What lies under the mouse while no button is down. A finger hovers over nothing.</summary>
internal sealed class MouseHover
{
    public const int Mouse = 0;

    /// <summary>Lists scroll and windows open below a mouse that rests.</summary>
    private const float LookInterval = 0.1f;

    private readonly MouseLights _lights = new();
    private SceneObject? _hovered;
    private SceneObject? _found;
    private SceneObject? _lit;
    private Vector2? _place;
    private bool _hasMoved;
    private float _sinceLook;

    /// <summary>At any time so far.</summary>
    public bool WasSeen { get; private set; }

    public void MoveTo(Vector2 place)
    {
        WasSeen = true;
        _place = place;
        _hasMoved = true;
    }

    /// <summary>Moved while a button was down. What was never seen to hover is no mouse.</summary>
    public void Return(Vector2 place)
    {
        if (_place is not null)
            MoveTo(place);
    }

    /// <summary>Out of the window, or put aside for a finger.</summary>
    public void Leave()
    {
        if (_place is { } place)
            Enter(null, place);
        _place = null;
    }

    /// <param name="isFree">Nothing is pressed, and presses count.</param>
    public void Tick(bool isFree)
    {
        var seconds = Host.Clock.UnscaledDelta;
        _sinceLook += seconds;
        if (!isFree || _place is null)
            _lit = null;
        else if (_hasMoved || _sinceLook >= LookInterval)
            Look(_place.Value);
        _lights.Tick(_lit, seconds);
    }

    private void Look(Vector2 place)
    {
        var hit = HitTest.Find(place);
        Enter(PointerPath.FindHovered(hit), place);
        var found = PointerPath.FindLit(hit);
        // What only passes below a mouse that rests stays dark, as when the map moves.
        _lit = _hasMoved || found == _found ? found : null;
        (_found, _hasMoved, _sinceLook) = (found, false, 0);
    }

    private void Enter(SceneObject? target, Vector2 place)
    {
        if (target == _hovered)
            return;
        var data = new PointerEvent { Id = Mouse, Position = place, Camera = Host.Camera };
        PointerPath.Send<IPointerExit, PointerEvent>(_hovered, data, static (item, p) => item.OnPointerExit(p));
        _hovered = target;
        PointerPath.Send<IPointerEnter, PointerEvent>(_hovered, data, static (item, p) => item.OnPointerEnter(p));
    }
}
