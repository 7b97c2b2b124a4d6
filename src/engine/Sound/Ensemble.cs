namespace Tolvan.Engine;

/// <summary>
/// The parts of a tune together, each round and round. Music is too long to lie unpacked: a block is heard, the next
/// made.
/// </summary>
/// <param name="from">The frame with which it begins; shorter parts have gone round by then.</param>
internal sealed class Ensemble(IReadOnlyList<SoundSample> parts, long from)
{
    private const int BlockLength = 2 * 16 * SoundSample.PacketFrames;

    /// <summary>With a decoder for each of a few parts.</summary>
    public const int BytesInMemory = 2 * sizeof(short) * BlockLength + 100_000;

    private readonly List<SampleLoop> _parts =
        [.. parts.Select(part => new SampleLoop(part, (int)(from % part.Frames)))];

    private short[] _heard = new short[BlockLength];
    private short[] _next = new short[BlockLength];

    public int Rate => parts[0].Rate;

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
