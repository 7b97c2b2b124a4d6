namespace Tolvan.Engine;

/// <summary>
/// The parts of a tune together, each round and round. Music is too long to lie unpacked: a block is heard, the next
/// made.
/// </summary>
internal sealed class Ensemble
{
    private const int BlockFrames = 16384;

    private readonly List<SampleLoop> _parts;
    private short[] _heard = new short[2 * BlockFrames];
    private short[] _next = new short[2 * BlockFrames];

    /// <param name="from">The frame with which it begins; shorter parts have gone round by then.</param>
    public Ensemble(IReadOnlyList<SoundSample> parts, long from)
    {
        Rate = parts[0].Rate;
        _parts = [.. parts.Select(part => new SampleLoop(part, (int)(from % part.Frames)))];
    }

    public int Rate { get; }

    public long BytesInMemory => 2 * sizeof(short) * _heard.Length + _parts.Count * SampleLoop.BytesInMemory;

    /// <summary>
    /// Pairs of left and right. The block that it returned last stays as it is. One call at a time, on any thread.
    /// </summary>
    public ArraySegment<short> ReadBlock()
    {
        (_heard, _next) = (_next, _heard);
        Array.Clear(_next);
        for (var i = _parts.Count - 1; i >= 0; i--)
            try
            {
                _parts[i].AddTo(_next);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
                _parts.RemoveAt(i);
            }

        return _next;
    }
}
