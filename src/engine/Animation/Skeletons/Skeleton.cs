namespace Tolvan.Engine;

/// <summary>
/// A figure of parts that move about their joints, drawn as one. It plays one animation at a time and, once made,
/// starts with its default one.
/// </summary>
public sealed class Skeleton : Renderer, IAnimationHook
{
    private const float Blend = 0.12f;

    private ClipSet? _clips;
    private Sprite[] _dress = [];
    private string[] _without = [];
    private ClipRun? _run;
    private SkeletonBody? _body;

    /// <summary>Its parts and animations.</summary>
    public ClipSet? Clips
    {
        get => _clips;
        set
        {
            if (_clips == value)
                return;
            _clips = value;
            (_run, _body) = (null, null);
        }
    }

    /// <summary>
    /// Pictures to wear instead of the usual ones; the last word tells the part: moss-ear takes the place of glim-ear.
    /// </summary>
    public Sprite[] Dress
    {
        get => _dress;
        set
        {
            _dress = value;
            _body?.Wear(value, _without);
            MarkChanged();
        }
    }

    /// <summary>Parts it does not have.</summary>
    public string[] Without
    {
        get => _without;
        set
        {
            _without = value;
            _body?.Wear(_dress, value);
            MarkChanged();
        }
    }

    /// <summary>The animation to begin with; else the first one.</summary>
    public string? Default { get; set; }

    /// <summary>0 stands still.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>The animation now playing, or ended and still shown; null when there is none.</summary>
    public string? Current => Run?.Clip?.Name;

    public bool IsLoop => _run is { Clip: not null, IsLoop: true };

    /// <summary>Played to its end; a loop once it has gone round.</summary>
    public bool IsComplete => _run is { Clip: not null, IsComplete: true };

    /// <summary>Told once per animation, when it is first complete. There is room for one.</summary>
    public Action? Completed
    {
        get => Run?.Completed;
        set
        {
            if (Run is { } run)
                run.Completed = value;
        }
    }

    /// <summary>Told the names of the animations' events. There is room for one.</summary>
    public Action<string>? Event
    {
        get => Run?.Event;
        set
        {
            if (Run is { } run)
                run.Event = value;
        }
    }

    private ClipRun? Run
    {
        get
        {
            Initialize();
            return _run;
        }
    }

    /// <summary>Makes it ready, if it isn't yet, and lets it begin.</summary>
    public void Initialize()
    {
        if (_run is not null || !_clips.Exists())
            return;
        _run = new ClipRun(_clips);
        _body = new SkeletonBody(_clips.Parts);
        _body.Wear(_dress, _without);
        if ((_clips.Find(Default) ?? _clips.Clips.FirstOrDefault()) is { } clip)
            _run.Play(clip, clip.IsLoop, blend: 0);
    }

    public bool Has(string animation) => _clips?.Find(animation) is not null;

    /// <summary>Starts an animation from its beginning. An unknown name does nothing.</summary>
    public void Play(string animation, bool loop)
    {
        if (_clips?.Find(animation) is not { } clip || Run is not { } run)
            return;
        run.Play(clip, loop, Blend);
        MarkChanged();
    }

    /// <summary>Ends the animation; the figure keeps its pose.</summary>
    public void Clear() => _run?.Stop();

    void IAnimationHook.OnAnimate()
    {
        var time = Host.Clock.Delta * TimeScale;
        if (Run is not { Clip: not null } run || time == 0)
            return;
        run.Advance(time);
        if (!Host.Drawing.MaySee(Object, _body!.Reach))
            return;
        run.Pose();
        _body.Move(run.Poses, Object, time);
        MarkChanged();
    }

    protected internal override void Build(Geometry geometry) => _body?.Build(geometry, _run!.Poses);

    protected override void OnCreate() => Initialize();
}
