namespace Tolvan.Engine;

/// <summary>A sample round and round. Music is too long to lie unpacked: a block is heard, the next made.</summary>
internal sealed class SampleLoop(SoundSample sample)
{
    public const int BytesInMemory = 2 * sizeof(short) * SoundSample.BlockLength;

    private short[] _heard = new short[SoundSample.BlockLength];
    private short[] _next = new short[SoundSample.BlockLength];
    private SampleReader? _reader;

    /// <summary>The block that it returned last stays as it is. One call at a time, on any thread.</summary>
    public ArraySegment<short> ReadBlock()
    {
        if (_reader is not { HasEnded: false })
        {
            _reader?.Dispose();
            _reader = new SampleReader(sample);
        }

        (_heard, _next) = (_next, _heard);
        return new ArraySegment<short>(_next, 0, _reader.ReadBlock(_next));
    }
}
