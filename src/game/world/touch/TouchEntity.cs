using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.World;

/// <summary>
/// Hands the pointer events of one object to the <see cref="TouchSystem"/>, and makes gestures of those that come back.
/// </summary>
public sealed class TouchEntity : IDisposable
{
    private readonly SceneObject _master;
    private readonly bool _isMultiTouch;
    private readonly (EventSystemType Type, Action<EventSystemData> Handler)[] _hooks;
    private bool _isClick;
    private bool _isDown;
    private double _previousClickTime = double.NegativeInfinity;
    private double _previousDownTime;

    internal TouchEntity(TouchSystem system, SceneObject master, bool isPointer, bool isMultiTouch)
    {
        _master = master;
        _isMultiTouch = isMultiTouch;
        _hooks =
        [
            (isPointer ? EventSystemType.Down : EventSystemType.BeginDrag, evt => system.OnPointerDown(new(this, evt))),
            (isPointer ? EventSystemType.Up : EventSystemType.EndDrag, evt => system.OnPointerUp(new(this, evt))),
            (EventSystemType.Drag, evt => system.OnDrag(new(this, evt))),
            (EventSystemType.Click, evt => system.OnClick(new(this, evt))),
        ];
        foreach (var (type, handler) in _hooks)
            EventHelper.AddEvent(master, handler, type);
    }

    public event Action<EventSystemData>? PointerDown;

    public event Action<EventSystemData>? Drag;

    public event Action<EventSystemData>? PointerUp;

    /// <summary>Before <see cref="PointerUp"/>: what is held goes back where it was.</summary>
    public event Action? CalledOff;

    public event Action<EventSystemData>? Click;

    /// <summary>After the second <see cref="Click"/>.</summary>
    public event Action<EventSystemData>? DoubleClick;

    /// <summary>After <see cref="PointerUp"/>, in place of the click.</summary>
    public event Action<EventSystemData>? LongClick;

    /// <summary>For the map alone: the last finger has lifted, wherever it was.</summary>
    public event Action? Cancel;

    public bool Enabled { get; set; } = true;

    /// <summary>
    /// False leaves a drag from that place of the screen to what lies below, if anything there follows a finger. Null
    /// for what always does.
    /// </summary>
    public Func<Vector2, bool>? TakesDrag { get; set; }

    /// <summary>Never follows a finger. Where nothing below does either, the map is dragged.</summary>
    public bool IsFixed { get; set; }

    /// <summary>Most seconds between the clicks of a double click.</summary>
    public float DoubleClickInterval { get; set; } = 0.3f;

    /// <summary>Fewest seconds that a long click is held.</summary>
    public float LongClickInterval { get; set; } = 0.7f;

    /// <summary>Pressed, and not dragged so far.</summary>
    internal bool IsResting => _isDown && _isClick;

    /// <summary>Pressed, and neither dragged nor held for long.</summary>
    internal bool MayClick => IsResting && !IsLong;

    private bool IsLong => Host.Clock.RealSeconds - _previousDownTime >= LongClickInterval;

    public void Dispose()
    {
        Enabled = false;
        foreach (var (type, handler) in _hooks)
            EventHelper.RemoveEvent(_master, handler, type);
    }

    internal void OnPointerDown(EventSystemData evt)
    {
        if (!Enabled || (_isDown && !_isMultiTouch))
            return;
        _isClick = _isDown = true;
        _previousDownTime = Host.Clock.RealSeconds;
        PointerDown?.Invoke(evt);
    }

    internal void OnDrag(EventSystemData evt)
    {
        if (!Enabled)
            return;
        Drag?.Invoke(evt);
        _isClick = false;
    }

    /// <summary>The press goes on as another's drag.</summary>
    internal void GiveUp(EventSystemData evt)
    {
        _isClick = _isDown = false;
        PointerUp?.Invoke(evt);
    }

    internal void CallOff(EventSystemData evt)
    {
        if (Enabled)
            CalledOff?.Invoke();
        GiveUp(evt);
    }

    internal bool IsOn(SceneObject hit) => Enabled && (hit == _master || hit.IsBelow(_master));

    /// <param name="isAlone">No other finger had a part in the press.</param>
    internal void OnPointerUp(EventSystemData evt, bool isAlone)
    {
        if (!Enabled || (!_isDown && !_isMultiTouch))
            return;
        var isLong = isAlone && _isDown && IsLong;
        _isDown = false;
        _isClick &= !isLong;
        PointerUp?.Invoke(evt);
        if (isLong && Enabled)
            LongClick?.Invoke(evt);
    }

    internal void OnClick(EventSystemData evt)
    {
        if (!Enabled || (!_isClick && _isMultiTouch))
            return;
        Click?.Invoke(evt);
        var now = Host.Clock.RealSeconds;
        if (Enabled && now - _previousClickTime <= DoubleClickInterval)
            DoubleClick?.Invoke(evt);
        _previousClickTime = now;
        _isDown = false;
    }

    internal void OnCancel()
    {
        if (Enabled)
            Cancel?.Invoke();
    }
}
