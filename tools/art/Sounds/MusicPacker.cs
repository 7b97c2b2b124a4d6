using System.Buffers.Binary;
using Concentus;
using Concentus.Enums;
using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

internal static class MusicPacker
{
    /// <summary>Bits a second while there is much to hear; rests cost next to nothing.</summary>
    private const int BitRate = 96_000;

    /// <summary>Packets before the first, after which it goes on as if it followed the last.</summary>
    private const int RunUp = 100;

    static MusicPacker() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    /// <summary>A round of whole packets, to be heard again and again.</summary>
    /// <param name="pairs">Left and right.</param>
    public static SoundSample Pack(ReadOnlySpan<short> pairs)
    {
        var encoder = OpusCodecFactory.CreateEncoder(
            SoundSample.MusicRate, 2, OpusApplication.OPUS_APPLICATION_RESTRICTED_LOWDELAY);
        (encoder.Bitrate, encoder.UseVBR, encoder.Complexity) = (BitRate, true, 10);
        encoder.SignalType = OpusSignal.OPUS_SIGNAL_MUSIC;
        var values = new short[2 * SoundSample.PacketFrames];
        var packet = new byte[sizeof(short) + SoundSample.LongestPacket];
        var packed = new MemoryStream();
        // What the decoder returns is that much later.
        var at = 2 * encoder.Lookahead - RunUp * values.Length;
        for (var i = -RunUp; i < pairs.Length / values.Length; i++)
        {
            for (var j = 0; j < values.Length; j++, at++)
                values[j] = pairs[(at % pairs.Length + pairs.Length) % pairs.Length];
            var length = encoder.Encode(
                values, SoundSample.PacketFrames, packet.AsSpan(sizeof(short)), SoundSample.LongestPacket);
            BinaryPrimitives.WriteUInt16LittleEndian(packet, (ushort)length);
            if (i >= 0)
                packed.Write(packet, 0, sizeof(short) + length);
        }

        var kept = packed.ToArray();
        return new SoundSample(
            SoundSample.MusicRate, 2, pairs.Length / 2, isMusic: true, kept.Length, () => new MemoryStream(kept));
    }
}
