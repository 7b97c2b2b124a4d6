using System.IO.Compression;

namespace Tolvan.Engine;

/// <summary>
/// A recording of 16-bit frames, mono or stereo. A short sound is packed exactly, as what a <see cref="LineGuess"/>
/// misses; in each block the low bytes stand apart from the high ones. Music is packed as Opus: whole packets, each
/// behind its length.
/// </summary>
public sealed class SoundSample(
    int rate, int channels, int frames, bool isMusic, int packedLength, Func<Stream> openPacked)
{
    /// <summary>Music is long, and soft instruments have nothing higher to say.</summary>
    public const int MusicRate = 24000;

    /// <summary>Music is as long as some of them.</summary>
    public const int PacketFrames = 480;

    /// <summary>In bytes.</summary>
    public const int LongestPacket = 1275;

    /// <summary>In values; the last block is shorter.</summary>
    internal const int BlockLength = 32768;

    public int Rate { get; } = rate;

    public int Channels { get; } = channels;

    /// <summary>Moments, each with a value per channel.</summary>
    public int Frames { get; } = frames;

    /// <summary>Stereo, and goes round.</summary>
    public bool IsMusic { get; } = isMusic;

    public float Seconds => (float)Frames / Rate;

    internal int PackedLength { get; } = packedLength;

    internal Func<Stream> OpenPacked { get; } = openPacked;

    /// <summary>Unpacked, while somebody keeps it.</summary>
    internal short[]? Pcm { get; set; }

    public static SoundSample FromPcm(int rate, int channels, ReadOnlySpan<short> pcm)
    {
        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true))
        {
            var guess = new LineGuess(channels);
            for (var start = 0; start < pcm.Length; start += BlockLength)
                deflate.Write(Misses(pcm[start..Math.Min(pcm.Length, start + BlockLength)], ref guess));
        }
        var kept = packed.ToArray();
        return new SoundSample(
            rate, channels, pcm.Length / channels, isMusic: false, kept.Length, () => new MemoryStream(kept));
    }

    /// <summary>Signed 16 bits, the channels of a frame side by side. May run on any thread.</summary>
    public short[] ReadPcm()
    {
        var pcm = new short[Frames * Channels];
        if (IsMusic)
        {
            new MusicLoop(this, 0).AddTo(pcm);
            return pcm;
        }

        using var reader = new SampleReader(this);
        for (var done = 0; !reader.HasEnded;)
            done += reader.ReadBlock(pcm.AsSpan(done));
        return pcm;
    }

    private static byte[] Misses(ReadOnlySpan<short> block, ref LineGuess guess)
    {
        var bytes = new byte[2 * block.Length];
        for (var i = 0; i < block.Length; i++)
        {
            var miss = block[i] - guess.Next;
            (bytes[i], bytes[block.Length + i]) = ((byte)miss, (byte)(miss >> 8));
            guess.Learn(block[i]);
        }
        return bytes;
    }
}
