/*
 * Mixes one packed sample into a caller's buffer, endlessly, holding a single decoded packet at a
 * time. The first AddTo sets up the decoder at the wanted frame; afterwards values are taken from
 * that packet, and Decode refills it when it is used up. Packets come from a stream that is
 * reopened once its leading count has run down.
 */
using System.Buffers.Binary;
using Concentus;

namespace Tolvan.Engine;

/// <summary>Unpacks a sample bit by bit, round and round.</summary>
/// <param name="from">The frame with which it begins.</param>
internal sealed class SampleLoop(SoundSample sample, int from)
{
    /// <summary>Packets after which a decoder that began in the middle is as right as any.</summary>
    private const int RunUp = 10;

    private readonly short[] _values = new short[2 * SoundSample.PacketFrames];
    private readonly byte[] _packet = new byte[SoundSample.LongestPacket];
    private IOpusDecoder? _decoder;
    private Stream _input = Stream.Null;
    private int _packetsLeft;
    private int _at;

    static SampleLoop() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    /// <param name="pairs">Left and right.</param>
    public void AddTo(Span<short> pairs)
    {
        if (_decoder is null)
            Begin();
        for (var i = 0; i < pairs.Length; i++)
        {
            if (_at == _values.Length)
                Decode();
            pairs[i] = (short)Math.Clamp(pairs[i] + _values[_at++], short.MinValue, short.MaxValue);
        }
    }

    private void Begin()
    {
        _decoder = OpusCodecFactory.CreateDecoder(SoundSample.PackedRate, 2);
        Rewind();
        // Starts ten packets early, wrapping backwards past the beginning. With 50 packets and a
        // start in packet 3, -7 becomes 43: packets 0 to 42 are skipped, then 43 to 49 and 0 to 3
        // decoded, so packet 3 is left in the buffer.
        var first = (from / SoundSample.PacketFrames - RunUp) % _packetsLeft;
        for (var skipped = first < 0 ? first + _packetsLeft : first; skipped > 0; skipped--)
            ReadPacket();
        for (var i = 0; i <= RunUp; i++)
            Decode();
        _at = 2 * (from % SoundSample.PacketFrames);
    }

    private void Decode()
    {
        _decoder!.Decode(ReadPacket(), _values, SoundSample.PacketFrames);
        _at = 0;
    }

    private ReadOnlySpan<byte> ReadPacket()
    {
        if (_packetsLeft == 0)
            Rewind();
        _packetsLeft--;
        // The length passes through the same buffer, so it must be read before the packet's bytes
        // overwrite it.
        var length = ReadNumber();
        _input.ReadExactly(_packet, 0, length);
        return _packet.AsSpan(0, length);
    }

    private void Rewind()
    {
        _input = new BufferedStream(sample.OpenPacked());
        _packetsLeft = ReadNumber();
    }

    private int ReadNumber()
    {
        _input.ReadExactly(_packet, 0, sizeof(ushort));
        return BinaryPrimitives.ReadUInt16LittleEndian(_packet);
    }
}
