/*
 * Moves a content rectangle inside a viewport by drag, wheel, arrows and inertia. Drags set the
 * position at once, while wheel and arrows only add to a remaining way that OnLateFrame works off;
 * without either, it coasts or springs back. These moves go through ContentPosition, which tells
 * subclasses and listeners. Measure puts viewport and content into one space, from which
 * ScrollAxis derives edges and overshoot.
 */
namespace Tolvan.Engine;

/// <summary>
/// Content larger than its viewport, moved by drags and by the wheel. Pulled beyond its edges, it springs back.
/// </summary>
public class ScrollView : Component, IDragHold, IDragBegin, IDrag, IDragEnd, IWheel, IArrows, ILateFrameHook
{
    private const float WheelStep = 120;
    private const float WheelSpeed = 16;

    /// <summary>Notches a second.</summary>
    private const float ArrowSpeed = 10;
    private const float SlowestCoasting = 1;

    private readonly WheelPace _pace = new();
    private Vector2 _velocity;
    /// <summary>
    /// Distance the wheel has still to move the content along WheelAxis, in the viewport's units.
    /// </summary>
    private float _wheelWay;
    /// <summary>
    /// The position at the end of the last frame, from which a drag's speed is taken.
    /// </summary>
    private Vector2 _previous;
    /// <summary>
    /// Where the pointer took hold, in the viewport's space.
    /// </summary>
    private Vector2 _grip;
    private int? _finger;

    /// <summary>After any move of the content.</summary>
    public event Action? Moved;

    /// <summary>Unset, the object itself.</summary>
    public RectPlacement? Viewport { get; set; }

    /// <summary>Unset, the viewport's first child.</summary>
    public RectPlacement? Content { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Goes on moving after the release.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Seconds of the spring back at the edges.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>What is left of the speed after a second of coasting.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    public Vector2 ContentPosition
    {
        get => Content?.AnchoredPosition ?? Vector2.Zero;
        set
        {
            // An equal value raises nothing, so content at rest can be assigned each frame.
            if (Content is null || Content.AnchoredPosition == value)
                return;
            Content.AnchoredPosition = value;
            OnMoved();
            Guard.Raise(Moved);
        }
    }

    /// <summary>For long ways: a wheel that is turned fast goes farther, as if by up to so many notches at once.</summary>
    public float WheelReach { get; set; } = 1;

    /// <summary>0 is left, 1 right; below, 0 is the bottom, 1 the top. Setting it lays the content out first.</summary>
    public Vector2 NormalisedPosition
    {
        get => Content is null ? Vector2.Zero : new Vector2(Measure(0).Normalised, Measure(1).Normalised);
        set
        {
            if (Content is null)
                return;
            // The ends measured below depend on the content's size, so a pending layout has to be
            // done first.
            Host.Layout.Rebuild(Content.Object);
            StopMotion();
            var position = ContentPosition;
            for (var axis = 0; axis < 2; axis++)
            {
                var ends = Measure(axis);
                // With a view of 0..100 and content of -50..250, the slack is 200; a value of 0.5
                // moves by 50 - 100 = -50, to -100..200.
                position[axis] += ends.ViewStart - ends.Start - Math.Max(0, ends.Slack) * value[axis];
            }

            ContentPosition = position;
        }
    }

    /// <summary>One finger moves the content, further ones are ignored meanwhile.</summary>
    protected bool IsDragging => _finger is not null;

    /// <summary>Where the content was when the drag began.</summary>
    protected Vector2 DragStart { get; private set; }

    private int WheelAxis => Vertical ? 1 : 0;

    public void StopMotion()
    {
        _velocity = Vector2.Zero;
        _wheelWay = 0;
    }

    /// <summary>The middle of that part of its content is in view.</summary>
    public bool Shows(SceneObject part)
    {
        var middle = part.LocalToWorld(new Vector3(part.Rect!.Bounds.Center, 0));
        var place = Viewport!.Object.WorldToLocal(middle);
        return Viewport.Bounds.Contains(new Vector2(place.X, place.Y));
    }

    public void OnDragHold(PointerEvent pointer)
    {
        // Another pointer must not wipe out the speed of a drag that is under way.
        if (!IsDragging)
            StopMotion();
    }

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (IsDragging)
            return;
        StopMotion();
        _previous = DragStart = ContentPosition;
        // The place before this event's movement, so that the first OnDrag makes up for it and the
        // content stays under the finger.
        _grip = PlaceOf(pointer, pointer.Position - pointer.Delta);
        _finger = pointer.Id;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_finger != pointer.Id || Content is null)
            return;
        var position = ContentPosition;
        // Reckoned from the start of the drag rather than from the last position, so that the
        // damping beyond an edge doesn't add up from event to event.
        var target = DragStart + PlaceOf(pointer, pointer.Position) - _grip;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!CanMove(axis))
                continue;
            var ends = Measure(axis);
            var overshoot = ends.Overshoot(target[axis] - position[axis]);
            // Adding the overshoot leads back to the edge, and taking off the stretched one goes a
            // part of the way out again. In a viewport 200 long, a pull of 100 beyond the edge
            // shows as about 43.
            position[axis] = target[axis] + overshoot - ends.Stretch(overshoot);
        }

        ContentPosition = position;
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        // The speed is kept, for Coast to go on with.
        if (_finger == pointer.Id)
            _finger = null;
    }

    public virtual void OnWheel(WheelEvent wheel)
    {
        if (Content is null)
            return;
        _velocity = Vector2.Zero;
        var space = Viewport!.Object.WorldMatrix;
        var steps = _pace.Stretch(wheel.Steps, WheelReach);
        // The sign of the viewport's axis in the world keeps the direction right when it is
        // mirrored.
        _wheelWay += steps * WheelStep * (Vertical ? -MathF.Sign(space.M22) : MathF.Sign(space.M11));
        // Cuts the way off at the edge: with 50 left to go, a way of 120 has an overshoot of -70
        // and becomes 50. The wheel thus doesn't pull content beyond its ends.
        _wheelWay += Measure(WheelAxis).Overshoot(_wheelWay);
    }

    public void OnArrows(Vector2 direction)
    {
        // Scaled by the frame's time, the pace doesn't depend on the frame rate: a sixtieth of a
        // second gives a sixth of a notch, or 20 units.
        var steps = (Vertical ? direction.Y : -direction.X) * ArrowSpeed * Host.Clock.UnscaledDelta;
        OnWheel(new WheelEvent(default, steps));
    }

    public virtual void OnLateFrame()
    {
        var time = Host.Clock.UnscaledDelta;
        // Without time passed there is no speed to compute, and the division below would fail to
        // give a usable one.
        if (Content is null || time <= 0)
            return;
        if (IsDragging)
            _velocity = Inertia
                ? Vector2.Lerp(_velocity, (ContentPosition - _previous) / time, Math.Min(1, time * 10))
                : Vector2.Zero;
        else if (_wheelWay != 0)
            FollowWheel(time);
        else
            Coast(time);
        _previous = ContentPosition;
    }

    protected override void OnCreate()
    {
        Viewport ??= Object.AddRect();
        if (Content is null && Viewport.Object.ChildCount > 0)
            Content = Viewport.Object.Child(0).AddRect();
    }

    protected override void OnDisable() => LetGo();

    /// <summary>Ends drag and motion.</summary>
    protected void LetGo()
    {
        // A finger left set would make OnBeginDrag refuse all drags by others after the object is
        // enabled again.
        _finger = null;
        StopMotion();
    }

    /// <summary>The content has another position.</summary>
    protected virtual void OnMoved()
    {
    }

    private void FollowWheel(float time)
    {
        // Covers a share of the rest, about 23% in a sixtieth of a second. The last half unit goes
        // in one step, so that the way becomes exactly 0 and Coast takes over.
        var step = MathF.Abs(_wheelWay) < 0.5f ? _wheelWay : _wheelWay * (1 - MathF.Exp(-WheelSpeed * time));
        _wheelWay -= step;
        var position = ContentPosition;
        position[WheelAxis] += step;
        ContentPosition = position;
    }

    private void Coast(float time)
    {
        var position = ContentPosition;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!CanMove(axis))
                continue;
            var ends = Measure(axis);
            var overshoot = ends.Overshoot();
            var velocity = _velocity[axis];
            // Beyond an edge the spring takes the place of the slowing down, and starts from the
            // speed the content has.
            if (!Scalar.IsNear(overshoot, 0))
                position[axis] = Scalar.SmoothDamp(
                    position[axis], position[axis] + overshoot, ref velocity, Elasticity, time);
            else
            {
                // From a speed of 1000, a rate of 0.135 leaves 135 after one second and about 367
                // after half of one. Settle ends the tail, which would otherwise never reach 0.
                velocity = Settle(Inertia ? velocity * MathF.Pow(DecelerationRate, time) : 0);
                position[axis] += velocity * time;
            }

            _velocity[axis] = Settle(velocity);
        }

        ContentPosition = position;
    }

    private static float Settle(float velocity) => MathF.Abs(velocity) < SlowestCoasting ? 0 : velocity;

    private bool CanMove(int axis) => axis == 0 ? Horizontal : Vertical;

    private ScrollAxis Measure(int axis)
    {
        // Only the content's local position is added to its bounds, so it has to sit directly
        // under the viewport, neither turned nor scaled.
        var content = Content!.Bounds;
        var place = Content.Object.LocalPosition;
        return ScrollAxis.Create(
            Viewport!.Bounds, content with { X = content.X + place.X, Y = content.Y + place.Y }, Content.Pivot[axis],
            axis);
    }

    private Vector2 PlaceOf(PointerEvent pointer, Vector2 position) =>
        (pointer.Camera ?? Host.Camera!).ScreenToLocal(position, Viewport!.Object);
}
