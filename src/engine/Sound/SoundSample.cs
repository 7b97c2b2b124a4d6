namespace Tolvan.Engine;

/// <summary>
/// A recording in stereo. Packed as Opus: how many packets there are, then each behind its length. The last leads into
/// the first, so that a loop has no seam; others end in silence.
/// </summary>
public sealed class SoundSample(int rate, int frames, int packedLength, Func<Stream> openPacked)
{
    /// <summary>
    /// Which the codec believes, of all samples. To it ours are too fast, and so it tells their tones better apart.
    /// </summary>
    public const int PackedRate = 48000;

    /// <summary>Loops are as long as some packets.</summary>
    public const int PacketFrames = 960;

    /// <summary>In bytes.</summary>
    public const int LongestPacket = 1275;

    public int Rate { get; } = rate;

    /// <summary>Moments, each with a value for the left and the right.</summary>
    public int Frames { get; } = frames;

    public float Seconds => (float)Frames / Rate;

    internal int PackedLength { get; } = packedLength;

    internal Func<Stream> OpenPacked { get; } = openPacked;

    /// <summary>Unpacked, while somebody keeps it.</summary>
    internal short[]? Pcm { get; set; }

    /// <summary>Signed 16 bits, left and right side by side. May run on any thread.</summary>
    public short[] ReadPcm()
    {
        var pairs = new short[2 * Frames];
        new SampleLoop(this, 0).AddTo(pairs);
        return pairs;
    }
}
