namespace Tolvan.Engine;

public sealed class Clock
{
    /// <summary>No frame takes that long: the computer slept, or the program was stopped.</summary>
    private static readonly TimeSpan LongestGap = TimeSpan.FromSeconds(10);

    private readonly IClockSource _source;
    private readonly double _startedAt;
    private double? _lastFrameAt;
    private DateTime _lastFrameUtc;
    private DateTime? _recalled;

    internal Clock(IClockSource source)
    {
        _source = source;
        _startedAt = source.Seconds;
    }

    /// <summary>0 stands still; frames go on.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>What the window aims at, also on faster displays.</summary>
    public int FramesPerSecond { get; set; } = 60;

    /// <summary>Seconds of this frame, scaled.</summary>
    public float Delta => UnscaledDelta * Scale;

    public float UnscaledDelta { get; private set; }

    /// <summary>The scaled seconds of all frames.</summary>
    public double Time { get; private set; }

    public double UnscaledTime { get; private set; }

    /// <summary>The mean of the last few frames' <see cref="Delta"/>.</summary>
    public float SmoothDelta { get; private set; }

    public int Frame { get; private set; }

    /// <summary>Since the start, whatever scale and pause.</summary>
    public double RealSeconds => _source.Seconds - _startedAt;

    public DateTime UtcNow => _recalled ?? _source.UtcNow;

    public DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, _source.Zone);

    public TimeZoneInfo Zone => _source.Zone;

    /// <summary>
    /// Since the last frame the day went on by more than frames can explain. Their own clock may have slept, too.
    /// </summary>
    internal bool HasGap => _lastFrameAt is not null && UtcNow - _lastFrameUtc > LongestGap;

    internal void BeginFrame(float? given, float longest)
    {
        if (given is { } time)
            _source.Advance(time);
        var now = _source.Seconds;
        UnscaledDelta = given ?? (float)Math.Min(now - (_lastFrameAt ?? now), longest);
        _lastFrameAt = now;
        _lastFrameUtc = UtcNow;
        Time += Delta;
        UnscaledTime += UnscaledDelta;
        SmoothDelta = float.Lerp(SmoothDelta, Delta, 0.2f);
        Frame++;
    }

    /// <summary>Runs it with the date and time of the last frame.</summary>
    internal void Recall(Action action)
    {
        _recalled = _lastFrameUtc;
        try
        {
            action();
        }
        finally
        {
            _recalled = null;
        }
    }

    internal void Forget() => _lastFrameAt = null;
}
