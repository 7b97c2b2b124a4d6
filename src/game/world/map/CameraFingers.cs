/*
 * Turns presses, drags and releases into moves and zooms of the view. Press records a finger by
 * its id, and events of unknown ids change nothing. Drag pans with one finger; with more, the
 * first drag only notes distance and scale, and later ones pinch against that reference. Tick must
 * run each frame, because the throw that Release returns is measured from the steps it collects.
 */
using OrvoFramework.Core.Log;
using OrvoFramework.Game;

namespace OrvoGame.World.Map;

/// <summary>The fingers on the map: one pulls it along, two bring it nearer.</summary>
internal sealed class CameraFingers(CameraView view)
{
    /// <summary>In pixels a second.</summary>
    private const float SlowestThrow = 60;

    private readonly List<Finger> _fingers = [];
    /// <summary>
    /// Zero means that no pinch has a reference yet.
    /// </summary>
    private float _referDistance;
    private float _referScale;

    public bool IsDown => _fingers.Count > 0;

    public void Press(EventSystemData evt)
    {
        if (Find(evt.ID) is not null)
            return;
        OLogger.OInfo("not contain {0}", evt.ID);
        _fingers.Add(new Finger(evt.ID, evt.Location));
    }

    public void Drag(EventSystemData evt)
    {
        if (Find(evt.ID) is not { } finger)
            return;
        // Taken before the finger moves, so the first step of a pinch still counts in the zoom
        // that follows.
        var before = Distance();
        finger.MoveTo(evt.Location);
        if (_fingers.Count == 1)
            view.Move(-evt.Delta / view.PixelsPerUnit);
        else if (_referDistance == 0)
            (_referDistance, _referScale) = (before, view.Scale);
        else
            Pinch(evt.Delta);
    }

    /// <returns>How fast the finger threw the view, in units a second; the end of a pinch throws nothing.</returns>
    public Vector2? Release(EventSystemData evt)
    {
        // The next pinch must start from the distance and scale of its own moment, or the view
        // would jump.
        _referDistance = 0;
        if (Find(evt.ID) is not { } finger)
            return null;
        _fingers.Remove(finger);
        // The fingers left behind forget their speed, so movement made during the pinch can't
        // throw the view later.
        foreach (var other in _fingers)
            other.Rest();
        var speed = finger.Lift();
        // The limit is tested in pixels, before the change to units. At 100 pixels a unit, 120
        // pixels a second throws at 1.2 units, against the finger's way.
        return !IsDown && speed.Length() > SlowestThrow ? -speed / view.PixelsPerUnit : null;
    }

    public void Clear() => _fingers.Clear();

    public void Tick(float deltaTime)
    {
        foreach (var finger in _fingers)
            finger.Tick(deltaTime);
    }

    private void Pinch(Vector2 delta)
    {
        // One finger's step shifts the middle between two by half as much.
        view.Move(-delta / 2 / view.PixelsPerUnit);
        // Measured from the start of the pinch, so errors don't add up: 200 pixels at scale 1, now
        // 300 apart, asks for 1.5.
        view.Zoom(_referScale * Distance() / _referDistance, (_fingers[0].Position + _fingers[1].Position) / 2);
    }

    private float Distance() => Vector2.Distance(_fingers[0].Position, _fingers[^1].Position);

    private Finger? Find(int id) => _fingers.Find(finger => finger.ID == id);

    /// <summary>Its speed is that of several frames: a mouse has its own beat, so single steps vary.</summary>
    private sealed class Finger(int id, Vector2 position)
    {
        private const float TrailSeconds = 0.06f;

        private readonly Queue<(Vector2 Step, float Seconds)> _trail = [];
        private Vector2 _step;
        private float _seconds;

        public int ID => id;

        public Vector2 Position { get; private set; } = position;

        public void MoveTo(Vector2 place) => (_step, Position) = (_step + place - Position, place);

        public void Tick(float deltaTime)
        {
            // A finger that has not moved yet collects nothing; once it has, still frames count
            // too and bring its speed down.
            if (_trail.Count == 0 && _step == Vector2.Zero)
                return;
            _trail.Enqueue((_step, deltaTime));
            _step = Vector2.Zero;
            _seconds += deltaTime;
            // Drops the oldest frame only while the rest still cover the trail time. Frames of
            // 0.025 seconds settle at three: a fourth makes 0.1, and 0.075 remains.
            while (_seconds - _trail.Peek().Seconds >= TrailSeconds)
                _seconds -= _trail.Dequeue().Seconds;
        }

        public void Rest()
        {
            _trail.Clear();
            (_step, _seconds) = (Vector2.Zero, 0);
        }

        /// <returns>Pixels a second.</returns>
        public Vector2 Lift()
        {
            // Movement since the last tick would otherwise be missing from the throw.
            if (_step != Vector2.Zero)
                Tick(Host.Clock.Delta);
            var way = _trail.Aggregate(Vector2.Zero, static (sum, frame) => sum + frame.Step);
            return _seconds > 0 ? way / _seconds : Vector2.Zero;
        }
    }
}
