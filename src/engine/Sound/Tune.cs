namespace Tolvan.Engine;

/// <summary>
/// One of the takes of a music. It goes in rounds of its first part, and begins with the one that follows where it was
/// left: nothing comes again before the whole has been heard.
/// </summary>
internal sealed class Tune(IReadOnlyList<SoundSample> parts)
{
    private readonly int _length =
        (parts.Max(static part => part.Frames) + parts[0].Frames - 1) / parts[0].Frames;

    private int _next;

    public IReadOnlyList<SoundSample> Parts => parts;

    /// <summary>With the round that has begun, its longest part ends.</summary>
    public bool IsSungThrough => _next % _length == 0;

    /// <summary>Returns its first frame, counted from the beginning of the tune.</summary>
    public long BeginRound() => (long)_next++ * parts[0].Frames;
}
