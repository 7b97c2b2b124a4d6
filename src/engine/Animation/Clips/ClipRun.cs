namespace Tolvan.Engine;

/// <summary>Plays the clips of a set, one at a time, into poses of its parts.</summary>
internal sealed class ClipRun
{
    private readonly ClipSet _set;
    private readonly Pose[] _before;
    private readonly ClipOverlay[] _overlays;
    private float _blendLength;
    private float _sinceStart;

    public ClipRun(ClipSet set)
    {
        _set = set;
        Poses = new Pose[set.Parts.Count];
        _before = new Pose[set.Parts.Count];
        _overlays = [.. set.Clips.Where(clip => clip.Every is not null).Select(clip => new ClipOverlay(clip))];
        Pose();
    }

    public Pose[] Poses { get; }

    public Clip? Clip { get; private set; }

    public bool IsLoop { get; private set; }

    /// <summary>Played to its end, a loop for the first time.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Told once, when the clip is first complete.</summary>
    public Action? Completed { get; set; }

    /// <summary>Told the names of the clip's events.</summary>
    public Action<string>? Event { get; set; }

    private float Time { get; set; }

    /// <param name="blend">Seconds in which the present pose gives way.</param>
    public void Play(Clip clip, bool loop, float blend)
    {
        Poses.CopyTo(_before, 0);
        foreach (ref var pose in _before.AsSpan())
            pose.Angle = MathF.IEEERemainder(pose.Angle, 360);
        _blendLength = Clip is null ? 0 : blend;
        _sinceStart = 0;
        Clip = clip;
        IsLoop = loop;
        IsComplete = false;
        Time = loop && clip.BeginsAnywhere ? Host.Whims.Range(0, clip.Length) : 0;
    }

    public void Stop() => Clip = null;

    public void Advance(float time)
    {
        if (Clip is not { } clip)
            return;
        foreach (var overlay in _overlays)
            overlay.Advance(time);
        var from = Time == 0 ? -1 : Time;
        var to = Time + time;
        var isAtEnd = to >= clip.Length;
        _sinceStart += time;
        Time = IsLoop ? to % clip.Length : Math.Min(to, clip.Length);
        Tell(clip, from, Math.Min(to, clip.Length));
        if (isAtEnd && IsLoop)
            Tell(clip, -1, Time);
        if (!isAtEnd || IsComplete || Clip != clip)
            return;
        IsComplete = true;
        if (Completed is { } completed)
            Guard.Run(completed);
    }

    /// <summary>Brings the poses to the present moment.</summary>
    public void Pose()
    {
        for (var i = 0; i < Poses.Length; i++)
            Poses[i] = Engine.Pose.Rest(_set.Parts[i].IsShown);
        Clip?.AddTo(Poses, Time);
        if (_sinceStart < _blendLength)
        {
            var t = _sinceStart / _blendLength;
            t = t * t * (3 - 2 * t);
            for (var i = 0; i < Poses.Length; i++)
                Poses[i] = Engine.Pose.Blend(_before[i], Poses[i], t);
        }

        foreach (var overlay in _overlays)
            overlay.AddTo(Poses);
    }

    /// <summary>Events after the first moment, up to and with the second.</summary>
    private void Tell(Clip clip, float after, float upTo)
    {
        foreach (var item in clip.Events)
            if (Event is not null && Clip == clip && item.Time > after && item.Time <= upTo)
                Guard.Run((Event, item.Name), static call => call.Event(call.Name));
    }
}
