using OrvoFramework.Core.Motion;

namespace OrvoGame.World.Floating;

/// <summary>Drifts from left to right, a unit a second, and is gone beyond the map.</summary>
public abstract class FloatingBaseEntity : WorldBaseEntity
{
    private const float Rest = 0.1f;

    /// <summary>Of the picture. Its touch area is wider.</summary>
    private const float HalfWidth = 0.55f;

    /// <summary>The way of half a second.</summary>
    private const float Arrival = 0.5f;

    private bool _isPause;

    protected FloatingBaseEntity(string name, SceneObject trans)
        : base(name, trans)
    {
        IsAttachLayer = true;
        Body = FindChild("element")!;
        Highlight(false);
    }

    /// <summary>What sways high above the shadow and takes the touches.</summary>
    protected SceneObject Body { get; }

    protected Vector2 BodyPosition => Position + new Vector2(0, Body.LocalPosition.Y);

    protected override SceneObject TouchTarget => Body;

    public override void Tick(float deltaTime)
    {
        if (_isPause)
            return;
        Position += new Vector2(deltaTime, 0);
        if (Position.X > WorldManager.GetMap().MaxX)
            IsAlive = false;
    }

    public void Highlight(bool enabled)
    {
        SetActive("highlight", enabled);
        SetActive("shadow", !enabled);
    }

    /// <summary>Who drags from a place that it has only just come over means what was there before.</summary>
    public bool HasLongBeenAt(Vector2 place) => place.X - Position.X is > -HalfWidth and < HalfWidth - Arrival;

    public void Pause() => _isPause = true;

    public void Resume() => _isPause = false;

    protected override float GetZOrder(Vector2 position) => Math.Clamp(position.X * 0.1f, -10, 10);

    /// <summary>Sways so many degrees to each side and so far up, for as long as it lives.</summary>
    protected void PlayMotion(float rotate, float offset, int timeMin, int timeMax)
    {
        var time = Host.Random.Range(timeMin, timeMax);
        var up = new Vector3(0, offset, 0);
        MotionManager.ExecuteMotion(
            Body,
            MotionHelper.Sequence(isRepeat: true)
                .BeginParallel().Rotate(time, -rotate).Move(time, up, true).EndParallel().Wait(Rest)
                .BeginParallel().Rotate(2 * time, rotate).Move(2 * time, -up, true).EndParallel().Wait(Rest)
                .Rotate(time, 0).Wait(Rest)
                .Flush());
    }
}
