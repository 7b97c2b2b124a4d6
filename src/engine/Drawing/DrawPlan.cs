using System.Runtime.InteropServices;

namespace Tolvan.Engine;

/// <summary>
/// Puts quads of one page together although others come between them in the drawing order, as long as nothing
/// changes places with what it touches. Windows alternate pictures and text all the time.
/// </summary>
internal sealed class DrawPlan
{
    private const short None = -1;

    /// <summary>After so many of one source, as the land is, nothing that follows goes below them.</summary>
    private const int LongRow = 40;

    private readonly List<Batch> _batches = [];
    private readonly List<DrawRun> _runs = [];
    private readonly QuadGrid _grid = new();
    private int[] _nextOfBatch = [];

    public List<DrawRun> Runs => _runs;

    /// <summary>Two triangles to a quad.</summary>
    public uint[] Indices { get; private set; } = [];

    public int IndexCount { get; private set; }

    public void Make(QuadBuffer quads)
    {
        _runs.Clear();
        if (_nextOfBatch.Length < quads.Count)
        {
            _nextOfBatch = new int[quads.Vertices.Length / 4];
            Indices = new uint[6 * _nextOfBatch.Length];
        }

        IndexCount = 0;
        for (int start = 0, end; start < quads.Count; start = end)
        {
            end = EndOfFrame(quads.Sources, start);
            Sort(quads, start, end);
            WriteBatches();
        }
    }

    private static int EndOfFrame(ReadOnlySpan<QuadSource> sources, int start)
    {
        while (start < sources.Length && sources[start].Page is null)
            start++;
        var end = start;
        while (end < sources.Length && (sources[end].Page is null || sources[end].Frame == sources[start].Frame))
            end++;
        return end;
    }

    private void Sort(QuadBuffer quads, int start, int end)
    {
        _grid.Clear(AreaOf(quads, start, end));
        _batches.Clear();
        var floor = None;
        for (int first = start, next; first < end; first = next)
        {
            var source = quads.Sources[first];
            next = source.Page is null ? first + 1 : EndOfRow(quads.Sources[..end], first);
            var isLong = next - first > LongRow;
            if (isLong)
                floor = FindBatch(source, (short)(_batches.Count - 1));
            for (var quad = first; quad < next; quad++)
                if (quads.Sources[quad].Page is not null)
                    Append(quad, isLong ? floor : Place(source, quads.Vertices.AsSpan(4 * quad, 4), floor));
        }
    }

    private static int EndOfRow(ReadOnlySpan<QuadSource> sources, int start)
    {
        var end = start;
        while (end < sources.Length && (sources[end].Page is null || sources[end] == sources[start]))
            end++;
        return end;
    }

    private short Place(QuadSource source, ReadOnlySpan<Vertex> quad, short floor)
    {
        var corners = new QuadCorners(quad);
        var index = FindBatch(source, _grid.FindTop(corners, floor));
        _grid.Add(corners, index);
        return index;
    }

    private void Append(int quad, short index)
    {
        ref var batch = ref CollectionsMarshal.AsSpan(_batches)[index];
        if (batch.First < 0)
            batch.First = quad;
        else
            _nextOfBatch[batch.Last] = quad;
        batch.Last = quad;
        _nextOfBatch[quad] = None;
    }

    /// <summary>The earliest that will do: the less lies late, the less is in the way of what follows.</summary>
    /// <param name="lowest">Nothing may go below this one, and into it only what is of its source.</param>
    private short FindBatch(QuadSource source, short lowest)
    {
        var latest = (short)(_batches.Count - 1);
        while (latest >= 0 && _batches[latest].Source != source)
            latest--;
        var earliest = None;
        for (var i = latest; i >= 0 && i >= lowest; i = _batches[i].Before)
            earliest = i;
        if (earliest != None)
            return earliest;
        _batches.Add(new Batch(source, latest));
        return (short)(_batches.Count - 1);
    }

    private void WriteBatches()
    {
        foreach (var batch in _batches)
        {
            var first = IndexCount;
            for (var quad = batch.First; quad >= 0; quad = _nextOfBatch[quad])
            {
                var corner = (uint)(4 * quad);
                ReadOnlySpan<uint> corners = [corner, corner + 1, corner + 2, corner, corner + 2, corner + 3];
                corners.CopyTo(Indices.AsSpan(IndexCount));
                IndexCount += corners.Length;
            }

            _runs.Add(new DrawRun(batch.Source.Page!, batch.Source.Frame, first, IndexCount - first));
        }
    }

    private static Rect AreaOf(QuadBuffer quads, int start, int end)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var quad = start; quad < end; quad++)
            if (quads.Sources[quad].Page is not null)
                foreach (ref readonly var vertex in quads.Vertices.AsSpan(4 * quad, 4))
                    (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        return Rect.FromCorners(min, max);
    }

    /// <summary>Quads of one source, each linked to the next, and the batch of that source before it.</summary>
    private record struct Batch(QuadSource Source, short Before)
    {
        public int First = None;
        public int Last = None;
    }
}
