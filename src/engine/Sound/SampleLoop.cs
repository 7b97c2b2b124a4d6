namespace Tolvan.Engine;

/// <summary>A sample round and round, unpacked bit by bit.</summary>
/// <param name="from">The frame with which it begins.</param>
internal sealed class SampleLoop(SoundSample sample, int from)
{
    public const int BytesInMemory = sizeof(short) * SoundSample.BlockLength;

    private readonly short[] _block = new short[SoundSample.BlockLength];
    private SampleReader? _reader;
    private int _count;

    /// <summary>The next value in the block.</summary>
    private int _at = from * sample.Channels;

    /// <param name="pairs">Left and right.</param>
    public void AddTo(Span<short> pairs)
    {
        for (var i = 0; i < pairs.Length; i += 2)
        {
            while (_at >= _count)
                ReadBlock();
            pairs[i] = Add(pairs[i], _block[_at]);
            pairs[i + 1] = Add(pairs[i + 1], _block[_at + sample.Channels - 1]);
            _at += sample.Channels;
        }
    }

    private static short Add(short a, short b) => (short)Math.Clamp(a + b, short.MinValue, short.MaxValue);

    private void ReadBlock()
    {
        if (_reader is not { HasEnded: false })
        {
            _reader?.Dispose();
            _reader = new SampleReader(sample);
        }

        _at -= _count;
        _count = _reader.ReadBlock(_block);
    }
}
