/*
 * Settles which source moves the one CameraView that they share. Touch events reach the fingers,
 * the fling and the edge as they come, while Tick advances whatever takes time. A flight begun by
 * MoveTo comes first: as long as one is pending, Tick holds the fling, the wheel and the arrows
 * and leaves the edge out. Dispose takes back the subscriptions made in the constructor and gives
 * up a pending flight.
 */
using OrvoFramework.Core.Log;
using OrvoFramework.Game;

namespace OrvoGame.World.Map;

/// <summary>
/// Who moves the camera: the game before all, else fingers, wheel, arrow keys, the screen's edge or a fling.
/// </summary>
public sealed class CameraOperator : IDisposable
{
    private readonly TouchSystem _touches = TouchSystem.Instance;
    private readonly CameraView _view;
    private readonly CameraFingers _fingers;
    private readonly CameraFling _fling;
    private readonly CameraWheel _wheel;
    private readonly CameraArrows _arrows;
    private readonly CameraEdge _edge = new();
    private readonly TouchEntity _toucher;
    private CameraFlight? _flight;

    /// <param name="surface">What takes the presses that no thing takes.</param>
    /// <param name="tapped">Told the point of the screen.</param>
    internal CameraOperator(CameraView view, SceneObject surface, Action<Vector2> tapped)
    {
        _view = view;
        _fingers = new CameraFingers(view);
        _fling = new CameraFling(view);
        surface.Add(_wheel = new CameraWheel(view));
        surface.Add(_arrows = new CameraArrows(view));
        _toucher = _touches.RegisterToucher(surface, true, true);
        _toucher.PointerDown += OnPress;
        _toucher.Drag += OnDrag;
        _toucher.PointerUp += OnRelease;
        _toucher.Click += evt => tapped(evt.Location);
        _toucher.Cancel += _fingers.Clear;
        _touches.GlobalDrag += _edge.Drag;
        _touches.GlobalPointerDown += OnAnyPress;
        _touches.GlobalPointerUp += LeaveEdge;
        _touches.SetMapTouchEntity(_toucher);
    }

    /// <summary>Off, the player can't move the view, but still tap.</summary>
    public bool EnableDrag { get; set; } = true;

    public void SetPosition(Vector2 position) => _view.Set(position, _view.Scale);

    /// <param name="size">Half the height in view.</param>
    public void SetSize(float size) => _view.Set(_view.Center, CameraDefine.SizeToScale(size));

    public void MoveTo(Vector2 position, float? size, float time, Action<bool>? finished)
    {
        // The new flight is in place before the old one is told that it was given up, so a
        // callback that calls MoveTo again replaces the new flight instead of being overwritten by
        // it.
        var abandoned = _flight;
        _flight = new CameraFlight(_view, position, size ?? _view.Size, time, finished);
        _edge.Leave();
        abandoned?.Finish(false);
    }

    public void Tick(float deltaTime)
    {
        _touches.ReleaseLostFingers();
        _fingers.Tick(deltaTime);
        // The edge scrolls only during a touch that the map's own fingers are not part of, as when
        // a thing is dragged to the rim. A finger that pans the map moves the view by itself.
        var isAtEdge = EnableDrag && _edge.Velocity != Vector2.Zero && _touches.IsTouched && !_fingers.IsDown;
        if (_flight is not null || isAtEdge)
            _fling.Hold();
        if (_flight is not null || !EnableDrag)
        {
            _wheel.Hold();
            _arrows.Hold();
        }

        // Ticked even while held: a held fling moves nothing, but its speed goes on fading, and a
        // later flick in the same direction adds to what is left of it.
        _fling.Tick(deltaTime);
        var hasZoomed = _wheel.Tick(deltaTime);
        var hasScrolled = _arrows.Tick(deltaTime);
        if (hasScrolled)
            _fling.Hold();
        if ((hasZoomed || hasScrolled) && !_fingers.IsDown)
            _touches.RepeatDrag();

        if (_flight is { } flight)
            Fly(flight, deltaTime);
        else if (isAtEdge)
            FollowEdge(deltaTime);
    }

    public void Dispose()
    {
        _touches.GlobalDrag -= _edge.Drag;
        _touches.GlobalPointerDown -= OnAnyPress;
        _touches.GlobalPointerUp -= LeaveEdge;
        _touches.SetMapTouchEntity(null);
        _touches.UnregisterToucher(_toucher);
        _wheel.DestroyNow();
        _arrows.DestroyNow();
        _view.Dispose();
        // Finished last, after the view is released. MapEntity has cleared its reference by then,
        // so a callback that asks for another move gets false at once.
        _flight?.Finish(false);
    }

    private void Fly(CameraFlight flight, float deltaTime)
    {
        flight.Tick(deltaTime);
        // Moving the view can send a scale event, and its handler may call MoveTo. The flight
        // replaced that way has already been finished with false and must not be finished again.
        if (!flight.HasArrived || _flight != flight)
            return;
        // Cleared before the callback, so that a flight started from within it is kept.
        _flight = null;
        flight.Finish(true);
    }

    private void FollowEdge(float deltaTime)
    {
        _view.Move(_edge.Velocity * deltaTime);
        _touches.RepeatDrag();
    }

    private void OnPress(EventSystemData evt)
    {
        if (!EnableDrag)
            return;
        OLogger.OInfo("in {0}", evt.ID);
        _fingers.Press(evt);
    }

    private void OnDrag(EventSystemData evt)
    {
        if (EnableDrag)
            _fingers.Drag(evt);
    }

    private void OnRelease(EventSystemData evt)
    {
        // Release runs even with dragging off, so that a finger pressed earlier is still let go.
        // Only the fling depends on EnableDrag.
        if (_fingers.Release(evt) is { } velocity && EnableDrag)
            _fling.Start(velocity);
    }

    /// <summary>Also a thing that is taken up must not coast away under the finger.</summary>
    private void OnAnyPress(EventSystemData evt)
    {
        _edge.Press(evt);
        _arrows.Hold();
        if (EnableDrag)
            _fling.Hold();
    }

    private void LeaveEdge(EventSystemData evt) => _edge.Leave();
}
