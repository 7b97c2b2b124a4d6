using System.IO.Compression;

namespace Tolvan.Engine;

/// <summary>
/// A recording of 16-bit frames. Packed as what a straight line through the last two frames misses, low bytes apart
/// from high ones.
/// </summary>
public sealed class SoundSample(int rate, int channels, int frames, ReadOnlyMemory<byte> packed)
{
    public int Rate { get; } = rate;

    public int Channels { get; } = channels;

    /// <summary>Moments, each with a value per channel.</summary>
    public int Frames { get; } = frames;

    public float Seconds => (float)Frames / Rate;

    internal ReadOnlyMemory<byte> Packed { get; } = packed;

    /// <summary>Unpacked, while somebody keeps it.</summary>
    internal short[]? Pcm { get; set; }

    public static SoundSample FromPcm(int rate, int channels, ReadOnlySpan<short> pcm)
    {
        var bytes = new byte[pcm.Length * 2];
        for (var i = 0; i < pcm.Length; i++)
        {
            var miss = (short)(pcm[i] - Guess(pcm, i, channels));
            bytes[i] = (byte)miss;
            bytes[pcm.Length + i] = (byte)(miss >> 8);
        }
        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            deflate.Write(bytes);
        return new SoundSample(rate, channels, pcm.Length / channels, packed.ToArray());
    }

    /// <summary>Signed 16 bits, the channels of a frame side by side. May run on any thread.</summary>
    public short[] ReadPcm()
    {
        var pcm = new short[Frames * Channels];
        var bytes = new byte[pcm.Length * 2];
        using (var deflate = new DeflateStream(new MemoryStream(Packed.ToArray()), CompressionMode.Decompress))
            deflate.ReadExactly(bytes);
        for (var i = 0; i < pcm.Length; i++)
            pcm[i] = (short)(Guess(pcm, i, Channels) + (short)(bytes[i] | bytes[pcm.Length + i] << 8));
        return pcm;
    }

    private static int Guess(ReadOnlySpan<short> pcm, int i, int channels) =>
        i >= 2 * channels ? 2 * pcm[i - channels] - pcm[i - 2 * channels] : i >= channels ? pcm[i - channels] : 0;
}
