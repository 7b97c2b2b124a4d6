using System.IO.Compression;

namespace Tolvan.Engine;

/// <summary>Unpacks a sample from its start, a block at a time.</summary>
internal sealed class SampleReader(SoundSample sample) : IDisposable
{
    private readonly DeflateStream _input = new(sample.OpenPacked(), CompressionMode.Decompress);
    private LineGuess _guess = new(sample.Channels);
    private int _left = sample.Frames * sample.Channels;

    public bool HasEnded => _left == 0;

    /// <summary>Returns how many values the block has.</summary>
    public int ReadBlock(Span<short> values)
    {
        var count = Math.Min(SoundSample.BlockLength, _left);
        Span<byte> bytes = stackalloc byte[2 * count];
        _input.ReadExactly(bytes);
        for (var i = 0; i < count; i++)
            _guess.Learn(values[i] = (short)(_guess.Next + (bytes[i] | bytes[count + i] << 8)));
        _left -= count;
        return count;
    }

    public void Dispose() => _input.Dispose();
}
