namespace Tolvan.Engine;

/// <summary>
/// One of the takes of a music. It goes in phrases, four to a round of its first part, and begins with the one that
/// follows where it was left: nothing comes again before the whole has been heard.
/// </summary>
internal sealed class Tune(IReadOnlyList<SoundSample> parts)
{
    private readonly int _phrase = parts[0].Frames / 4;

    /// <summary>When each phrase of the longest part began last.</summary>
    private readonly double[] _heardAt =
        new double[(int)MathF.Ceiling(4f * parts.Max(static part => part.Frames) / parts[0].Frames)];

    public IReadOnlyList<SoundSample> Parts => parts;

    public int PhrasesBegun { get; private set; }

    public float SecondsPerPhrase => (float)_phrase / parts[0].Rate;

    public double NextHeardAt => _heardAt[PhrasesBegun % _heardAt.Length];

    /// <summary>With the phrase that has begun, the longest part ends.</summary>
    public bool IsSungThrough => PhrasesBegun % _heardAt.Length == 0;

    /// <summary>Returns its first frame, counted from the beginning of the tune.</summary>
    public long BeginPhrase()
    {
        _heardAt[PhrasesBegun % _heardAt.Length] = Host.Clock.UnscaledTime;
        return (long)PhrasesBegun++ * _phrase;
    }
}
