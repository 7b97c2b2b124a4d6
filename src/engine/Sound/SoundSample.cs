using System.IO.Compression;

namespace Tolvan.Engine;

/// <summary>
/// A recording of 16-bit frames. Packed as what a straight line through the last two frames misses, low bytes apart
/// from high ones.
/// </summary>
public sealed class SoundSample(int rate, int channels, int frames, int packedLength, Func<Stream> openPacked)
{
    public int Rate { get; } = rate;

    public int Channels { get; } = channels;

    /// <summary>Moments, each with a value per channel.</summary>
    public int Frames { get; } = frames;

    public float Seconds => (float)Frames / Rate;

    internal int PackedLength { get; } = packedLength;

    internal Func<Stream> OpenPacked { get; } = openPacked;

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
        var kept = packed.ToArray();
        return new SoundSample(rate, channels, pcm.Length / channels, kept.Length, () => new MemoryStream(kept));
    }

    /// <summary>Signed 16 bits, the channels of a frame side by side. May run on any thread.</summary>
    public short[] ReadPcm()
    {
        var pcm = new short[Frames * Channels];
        using var deflate = new DeflateStream(OpenPacked(), CompressionMode.Decompress);
        AddBytes(deflate, pcm, 0);
        AddBytes(deflate, pcm, 8);
        for (var i = 0; i < pcm.Length; i++)
            pcm[i] = (short)(Guess(pcm, i, Channels) + pcm[i]);
        return pcm;
    }

    private static void AddBytes(Stream input, Span<short> values, int shift)
    {
        Span<byte> bytes = stackalloc byte[16384];
        for (; values.Length > 0; values = values[bytes.Length..])
        {
            bytes = bytes[..Math.Min(bytes.Length, values.Length)];
            input.ReadExactly(bytes);
            for (var i = 0; i < bytes.Length; i++)
                values[i] |= (short)(bytes[i] << shift);
        }
    }

    private static int Guess(ReadOnlySpan<short> pcm, int i, int channels) =>
        i >= 2 * channels ? 2 * pcm[i - channels] - pcm[i - 2 * channels] : i >= channels ? pcm[i - channels] : 0;
}
