/*
 * Turns fingers, wheel and carried things into movement of the camera's parent and into a scale.
 * Pointer events come from the ground or are passed on by a Thing, so _fingers also knows fingers
 * that rest on things. Drags act at once, while OnFrame plays out the coasting and the wheel.
 * Every movement ends in Move, which keeps the view over the map, and every change of scale goes
 * through Zoom.
 */
using OrvoGame.Helper;

namespace Tolvan.Demo;

/// <summary>
/// Moves the camera over the map: one finger pulls it along, a flick lets it coast, two fingers or the wheel bring it
/// nearer. A tap on free ground tells its tile.
/// </summary>
public sealed class MapView(Vector2 start, Action<Vector2Int> tapped) : Component,
    IPointerDown, IPointerUp, IPointerClick, IDrag, IDragEnd, IWheel, IFrameHook
{
    private const float Widest = 0.35f;
    private const float Nearest = 1.45f;
    private const float WheelStep = 0.16f;
    private const float WheelSpeed = 14;
    /// <summary>
    /// The share of the speed that is kept from one frame to the next.
    /// </summary>
    private const float Coasting = 0.8372941f;
    private const float Slowest = 0.3f;
    private const float Rest = 0.05f;
    private const float EdgeBand = 0.1f;
    private const float EdgeSpeed = 5;

    /// <summary>
    /// The last known position of each finger that is down, by pointer id.
    /// </summary>
    private readonly Dictionary<int, Vector2> _fingers = [];
    private Vector2 _step;
    private float _sinceStep;
    private Vector2 _speed;
    private float _wheel;
    private Vector2 _wheelPoint;
    /// <summary>
    /// Stays true until a first finger comes down again, so that the click after a drag or a pinch
    /// is not taken for a tap.
    /// </summary>
    private bool _wasMoved;
    private float _scale = 0.7f;

    /// <summary>1 shows 7.2 units across, whatever the screen.</summary>
    public float Scale
    {
        get => _scale;
        private set
        {
            _scale = Math.Clamp(value, Widest, Nearest);
            Fit();
        }
    }

    public bool HasTwoFingers => _fingers.Count > 1;

    private static Camera Camera => Host.Camera!;

    private static SceneObject Rig => Camera.Object.Parent!;

    public void OnPointerDown(PointerEvent pointer)
    {
        // Has to run before the finger is added: with none down it resets the mark, with another
        // already down it keeps it.
        _wasMoved &= _fingers.Count > 0;
        _fingers[pointer.Id] = pointer.Position;
        _speed = Vector2.Zero;
        _wheel = 0;
    }

    public void OnPointerUp(PointerEvent pointer) => _fingers.Remove(pointer.Id);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!_wasMoved)
            tapped(TileAt(pointer.Position));
    }

    public void OnDrag(PointerEvent pointer)
    {
        _wasMoved = true;
        _sinceStep = 0;
        _step = -pointer.Delta / Camera.PixelsPerUnit;
        // Read before it is overwritten, as the pinch needs the distance from before this event.
        var before = _fingers.GetValueOrDefault(pointer.Id, pointer.Position);
        _fingers[pointer.Id] = pointer.Position;
        if (_fingers.Count < 2)
        {
            Move(_step);
            return;
        }

        // A pinch leaves no step behind, so it does not coast when the fingers lift.
        _step = Vector2.Zero;
        var other = _fingers.First(finger => finger.Key != pointer.Id).Value;
        // The middle of two fingers moves half as far as the one that was dragged.
        Move(-pointer.Delta / 2 / Camera.PixelsPerUnit);
        // Fingers that go from 200 to 220 apart give a factor of 1.1. The lower bound of 1 keeps
        // the divisor from being zero.
        Zoom(Vector2.Distance(pointer.Position, other) / Math.Max(1, Vector2.Distance(before, other)), (pointer.Position + other) / 2);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        // Only the last finger to leave can start a coast, and only if it moved within the last
        // 0.05 seconds; a finger held still before lifting leaves the map at rest.
        _fingers.Remove(pointer.Id);
        if (_fingers.Count == 0 && _sinceStep < Rest)
            _speed = _step / Math.Max(Host.Clock.UnscaledDelta, 0.001f);
    }

    public void OnWheel(WheelEvent wheel)
    {
        _wheel += wheel.Steps * WheelStep;
        _wheelPoint = wheel.Position;
    }

    public void OnFrame()
    {
        var time = Host.Clock.UnscaledDelta;
        _sinceStep += time;
        if (_speed != Vector2.Zero)
        {
            Move(_speed * time);
            _speed = _speed.Length() < Slowest ? Vector2.Zero : _speed * Coasting;
        }

        if (_wheel == 0)
            return;
        // Takes a share of what is left, about a fifth in a sixtieth of a second. A tiny remainder
        // is taken whole, so _wheel reaches exactly 0 and the check above can stop the work.
        var part = MathF.Abs(_wheel) < 0.001f ? _wheel : _wheel * (1 - MathF.Exp(-WheelSpeed * time));
        _wheel -= part;
        // Exponents add up over the frames, so one wheel step of 0.16 scales by about 1.17 in all,
        // and a step back undoes it.
        Zoom(MathF.Exp(part), _wheelPoint);
    }

    /// <summary>For something carried near the edge of the screen.</summary>
    public void FollowEdge(Vector2 finger)
    {
        var part = finger / new Vector2(Host.Screen.Width, Host.Screen.Height);
        var way = new Vector2(Side(part.X), Side(part.Y));
        if (way != Vector2.Zero)
            Move(way * EdgeSpeed * Host.Clock.UnscaledDelta);
    }

    public Vector2Int TileAt(Vector2 position)
    {
        var world = Camera.ScreenToWorld(new Vector3(position, 0));
        return MatrixUtil.WorldToTileIndex(new Vector2(world.X, world.Y) + MatrixUtil.TileToWorldVector(new Vector2(0.5f)));
    }

    protected override void OnCreate()
    {
        Host.Screen.Resized += Fit;
        Rig.LocalPosition = new Vector3(start, Rig.LocalPosition.Z);
        Fit();
    }

    protected override void OnDestroy() => Host.Screen.Resized -= Fit;

    private static int Side(float part) => part < EdgeBand ? -1 : part > 1 - EdgeBand ? 1 : 0;

    /// <summary>
    /// The visible width comes to 7.2 / _scale: at scale 0.7 and aspect 0.5 the size is about 10.3,
    /// and so is the width.
    /// </summary>
    private void Fit() => Camera.OrthographicSize = 3.6f / Host.Screen.Aspect / _scale;

    /// <summary>What lies under the point stays there.</summary>
    private void Zoom(float factor, Vector2 point)
    {
        var before = Camera.ScreenToWorld(new Vector3(point, 0));
        Scale *= factor;
        // Read after the new scale has taken effect; the difference is how far the point slipped.
        // At a limit of the scale nothing slips and nothing moves.
        var after = Camera.ScreenToWorld(new Vector3(point, 0));
        Move(new Vector2(before.X - after.X, before.Y - after.Y));
    }

    /// <summary>The middle of the view stays over the map.</summary>
    private static void Move(Vector2 way)
    {
        var rig = Rig;
        var place = MatrixUtil.WorldToTilePos(new Vector2(rig.LocalPosition.X, rig.LocalPosition.Y) + way);
        // Clamped in tile coordinates because the map is skewed in the world. 0 to 39 are the
        // tiles of a map with the default side of 40.
        place = Vector2.Clamp(place, Vector2.Zero, new Vector2(39));
        rig.LocalPosition = new Vector3(MatrixUtil.TileToWorldPos(place), rig.LocalPosition.Z);
    }
}
