using OrvoFramework.Game;

namespace OrvoGame.World.Map;

/// <summary>The fingers on the map: one pulls it along, two bring it nearer.</summary>
internal sealed class CameraFingers(CameraView view)
{
    private readonly List<Finger> _fingers = [];
    private float _referDistance;
    private float _referScale;

    public bool IsDown => _fingers.Count > 0;

    public void Press(EventSystemData evt)
    {
        if (Find(evt.ID) is null)
            _fingers.Add(new Finger(evt.ID, evt.Location));
    }

    public void Drag(EventSystemData evt)
    {
        if (Find(evt.ID) is not { } finger)
            return;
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
        _referDistance = 0;
        if (Find(evt.ID) is not { } finger)
            return null;
        _fingers.Remove(finger);
        foreach (var other in _fingers)
            other.MoveTo(other.Position);
        var time = finger.RestTime > 0 ? finger.RestTime : Host.Clock.Delta;
        var isThrow = !IsDown && finger.Step.LengthSquared() > 1 && time > 0;
        return isThrow ? -finger.Step / view.PixelsPerUnit / time : null;
    }

    public void Clear() => _fingers.Clear();

    public void Tick(float deltaTime)
    {
        foreach (var finger in _fingers)
            finger.RestTime += deltaTime;
    }

    private void Pinch(Vector2 delta)
    {
        view.Move(-delta / 2 / view.PixelsPerUnit);
        view.Zoom(_referScale * Distance() / _referDistance, (_fingers[0].Position + _fingers[1].Position) / 2);
    }

    private float Distance() => Vector2.Distance(_fingers[0].Position, _fingers[^1].Position);

    private Finger? Find(int id) => _fingers.Find(finger => finger.ID == id);

    private sealed class Finger(int id, Vector2 position)
    {
        /// <summary>Shorter steps, in pixels, are the trembling of a finger at rest.</summary>
        private const float SmallestStep = 1.5f;

        public int ID => id;

        public Vector2 Position { get; private set; } = position;

        public Vector2 Step { get; private set; }

        public float RestTime { get; set; }

        public void MoveTo(Vector2 place)
        {
            (Step, Position) = (place - Position, place);
            if (Step.Length() >= SmallestStep)
                RestTime = 0;
        }
    }
}
