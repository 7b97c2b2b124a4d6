using System.Buffers.Binary;
using Concentus;

namespace Tolvan.Engine;

/// <summary>Unpacks music bit by bit, round and round. Its last packet leads into the first, so there is no seam.</summary>
/// <param name="from">The frame with which it begins.</param>
internal sealed class MusicLoop(SoundSample sample, int from)
{
    /// <summary>After so many packets, a decoder that began in the middle hears the same as one that was always there.</summary>
    private const int RunUp = 10;

    private readonly int _packets = sample.Frames / SoundSample.PacketFrames;
    private readonly short[] _values = new short[2 * SoundSample.PacketFrames];
    private readonly byte[] _packet = new byte[SoundSample.LongestPacket];
    private IOpusDecoder? _decoder;
    private Stream _input = Stream.Null;
    private int _next;
    private int _at;

    static MusicLoop() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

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
        _decoder = OpusCodecFactory.CreateDecoder(SoundSample.MusicRate, 2);
        var first = from / SoundSample.PacketFrames - RunUp;
        for (var skipped = (first % _packets + _packets) % _packets; skipped > 0; skipped--)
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
        if (_next == 0)
            _input = new BufferedStream(sample.OpenPacked());
        _next = (_next + 1) % _packets;
        _input.ReadExactly(_packet, 0, sizeof(short));
        var length = BinaryPrimitives.ReadUInt16LittleEndian(_packet);
        _input.ReadExactly(_packet, 0, length);
        return _packet.AsSpan(0, length);
    }
}
