using Concentus;
using Concentus.Enums;
using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

internal static class SamplePacker
{
    /// <summary>Bits for each second that the codec believes in; rests cost next to nothing.</summary>
    private const int BitRate = 120_000;

    /// <summary>Short sounds are few megabytes anyway.</summary>
    private const int BitRateOfSounds = 144_000;

    /// <summary>Packets before the first, after which it goes on as if it followed the last.</summary>
    private const int RunUp = 100;

    private const int PacketLength = 2 * SoundSample.PacketFrames;

    static SamplePacker() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    /// <param name="pairs">Left and right; of a loop whole packets.</param>
    public static SoundSample Pack(int rate, ReadOnlySpan<short> pairs, bool loops)
    {
        // What comes softly before the first tone belongs to a packet that nobody hears.
        var round = new short[loops ? pairs.Length : (pairs.Length / PacketLength + 2) * PacketLength];
        pairs.CopyTo(round);
        var packed = Pack(round, loops ? BitRate : BitRateOfSounds);
        return new SoundSample(rate, pairs.Length / 2, packed.Length, () => new MemoryStream(packed));
    }

    private static byte[] Pack(short[] round, int bitRate)
    {
        var encoder = OpusCodecFactory.CreateEncoder(
            SoundSample.PackedRate, 2, OpusApplication.OPUS_APPLICATION_RESTRICTED_LOWDELAY);
        (encoder.Bitrate, encoder.UseVBR, encoder.Complexity) = (bitRate, true, 10);
        encoder.SignalType = OpusSignal.OPUS_SIGNAL_MUSIC;
        var count = round.Length / PacketLength;
        var packed = new MemoryStream();
        using var output = new BinaryWriter(packed);
        output.Write((ushort)count);
        var packet = new byte[SoundSample.LongestPacket];
        var values = new short[PacketLength];
        // The decoder is behind by what the encoder looks ahead.
        var at = 2 * encoder.Lookahead - RunUp * PacketLength;
        for (var i = -RunUp; i < count; i++)
        {
            for (var j = 0; j < PacketLength; j++, at++)
                values[j] = round[(at % round.Length + round.Length) % round.Length];
            var length = encoder.Encode(values, SoundSample.PacketFrames, packet, packet.Length);
            if (i < 0)
                continue;
            output.Write((ushort)length);
            output.Write(packet, 0, length);
        }

        return packed.ToArray();
    }
}
