namespace Tolvan.Engine;

/// <summary>
/// One gesture of one pointer. Who gets it is settled at the press: the nearest object for Down, Up and Click,
/// and the nearest for the drag kinds, perhaps higher up. Any button but the left one pulls what the wheel would turn,
/// and clicks nothing.
/// </summary>
internal sealed class Press
{
    private readonly Camera? _camera = Host.Camera;
    private readonly Vector2 _start;
    private readonly SceneObject? _pressed;
    private readonly SceneObject? _dragged;
    private readonly bool _isOnMap;
    private Vector2 _told;
    private bool _isDragging;
    private bool _isUp;
    private bool _isOver;

    public Press(in RawPointer pointer)
    {
        Id = pointer.Id;
        Button = pointer.Button;
        Position = _start = _told = pointer.Position;
        var hit = HitTest.Find(pointer.Position);
        _isOnMap = IsOnMap(hit);
        Cancelled = PointerPath.FindCancelled(hit);
        Host.Input.LastPressed = hit?.Path ?? "";
        if (Button != PointerButton.Left)
        {
            _pressed = _dragged = PointerPath.FindTurned(hit);
            return;
        }

        _pressed = PointerPath.FindPressed(hit);
        _dragged = PointerPath.FindDragged(hit);
    }

    public int Id { get; }

    public PointerButton Button { get; }

    public Vector2 Position { get; set; }

    /// <summary>What hears of Escape, also after the release.</summary>
    public SceneObject? Cancelled { get; }

    public void Begin()
    {
        PointerPath.Send<IDragHold, PointerEvent>(_dragged, Tell(), static (item, p) => item.OnDragHold(p));
        PointerPath.Send<IPointerDown, PointerEvent>(_pressed, Tell(), static (item, p) => item.OnPointerDown(p));
    }

    /// <summary>The first step carries the whole way since the press.</summary>
    public void Drag()
    {
        if (_isOver || _dragged is null || Position == _told)
            return;
        if (!_isDragging)
        {
            if (IsStill())
                return;
            _isDragging = true;
            PointerPath.Send<IDragBegin, PointerEvent>(_dragged, Tell(), static (item, p) => item.OnBeginDrag(p));
            if (_dragged != _pressed)
                Up();
            if (_isOver)
                return;
        }

        var step = Tell();
        _told = Position;
        PointerPath.Send<IDrag, PointerEvent>(_dragged, step, static (item, p) => item.OnDrag(p));
    }

    /// <summary>Any handler may switch input off, and so end the press earlier.</summary>
    public void End(bool isClick)
    {
        if (_isOver)
            return;
        _isOver = true;
        var wasUp = _isUp;
        Up();
        if (isClick && !wasUp && Button == PointerButton.Left && Host.Input.IsEnabled && _pressed is not null
            && IsMeant())
            PointerPath.Send<IPointerClick, PointerEvent>(_pressed, Tell(), static (item, p) => item.OnPointerClick(p));
        if (_isDragging)
            PointerPath.Send<IDragEnd, PointerEvent>(_dragged, Tell(), static (item, p) => item.OnEndDrag(p));
    }

    private static bool IsOnMap(SceneObject? hit) => hit is not null && hit.Get<Graphic>() is null;

    private bool IsStill() => Vector2.Distance(Position, _start) <= Host.Input.DragThresholdOf(Id);

    /// <summary>What flies by on the map doesn't take the click from a finger that keeps still; a window does.</summary>
    private bool IsMeant()
    {
        var hit = HitTest.Find(Position);
        return PointerPath.FindPressed(hit) == _pressed
            || (_isOnMap && IsOnMap(hit) && IsStill());
    }

    private void Up()
    {
        if (_isUp)
            return;
        _isUp = true;
        PointerPath.Send<IPointerUp, PointerEvent>(_pressed, Tell(), static (item, p) => item.OnPointerUp(p));
    }

    private PointerEvent Tell() => new()
    {
        Id = Id,
        Pressed = _pressed,
        Position = Position,
        Delta = Position - _told,
        Camera = _camera,
    };
}
