namespace Tolvan.Engine;

/// <summary>
/// One of the takes of a music. It goes in rounds of its first part, and begins with the one that follows where it was
/// left.
/// </summary>
internal sealed class Tune(IReadOnlyList<SoundSample> parts)
{
    /// <summary>Seconds within which nobody wants to hear the same again.</summary>
    private const double Rest = 8 * 60;

    /// <summary>When each round of the longest part began last.</summary>
    private readonly double[] _heardAt = [.. Enumerable.Repeat(
        double.NegativeInfinity, (parts.Max(static part => part.Frames) + parts[0].Frames - 1) / parts[0].Frames)];

    public IReadOnlyList<SoundSample> Parts => parts;

    public int RoundsBegun { get; private set; }

    public double NextHeardAt => _heardAt[RoundsBegun % _heardAt.Length];

    public bool HasRested => Host.Clock.UnscaledTime - NextHeardAt >= Rest;

    /// <summary>With this round the longest part ends, or what follows was heard a short while ago.</summary>
    public bool IsSungThrough { get; private set; }

    /// <summary>Returns its first frame, counted from the beginning of the tune.</summary>
    public long BeginRound()
    {
        var (now, from) = (Host.Clock.UnscaledTime, (long)RoundsBegun * parts[0].Frames);
        _heardAt[RoundsBegun++ % _heardAt.Length] = now;
        IsSungThrough = RoundsBegun % _heardAt.Length == 0 || now + parts[0].Seconds - NextHeardAt < Rest;
        return from;
    }
}
