namespace Tolvan.Engine;

/// <summary>A clip with a rhythm of its own, such as blinking, laid over whatever else plays.</summary>
internal sealed class ClipOverlay(Clip clip)
{
    private readonly Spread _every = clip.Every!.Value;
    private float _time = -clip.Every!.Value.Pick(Host.Whims);

    public void Advance(float time)
    {
        _time += time;
        if (_time >= clip.Length)
            _time = -_every.Pick(Host.Whims);
    }

    public void AddTo(Pose[] poses)
    {
        if (_time >= 0)
            clip.AddTo(poses, _time);
    }
}
