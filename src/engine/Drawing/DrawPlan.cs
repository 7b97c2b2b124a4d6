namespace Tolvan.Engine;

/// <summary>
/// Puts quads of one page together although others come between them in the drawing order, as long as nothing
/// changes places with what it touches. Windows alternate pictures and text all the time.
/// </summary>
internal sealed class DrawPlan
{
    private const int Columns = 64;
    private const int Rows = 192;
    private const int Reach = 40;

    private readonly List<Batch> _batches = [];
    private readonly List<DrawRun> _runs = [];
    private int[] _nextOfBatch = [];
    private int _count;
    private Vector2 _origin;
    private Vector2 _cellsPerUnit;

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
        LayGrid(quads, start, end);
        _count = 0;
        for (var quad = start; quad < end; quad++)
        {
            if (quads.Sources[quad].Page is null)
                continue;
            var place = PlaceOf(quads.Vertices.AsSpan(4 * quad, 4));
            var batch = FindBatch(quads.Sources[quad], place);
            batch.Cover(place);
            if (batch.First < 0)
                batch.First = quad;
            else
                _nextOfBatch[batch.Last] = quad;
            batch.Last = quad;
            _nextOfBatch[quad] = -1;
        }
    }

    /// <summary>The earliest that will do: the less lies late, the less is in the way of what follows.</summary>
    private Batch FindBatch(QuadSource source, CellArea place)
    {
        var earliest = -1;
        for (var i = _count - 1; i >= 0 && i >= _count - Reach; i--)
        {
            if (_batches[i].Source == source)
                earliest = i;
            if (_batches[i].Touches(place))
                break;
        }

        if (earliest >= 0)
            return _batches[earliest];
        if (_count == _batches.Count)
            _batches.Add(new Batch());
        var batch = _batches[_count++];
        batch.Begin(source);
        return batch;
    }

    private void WriteBatches()
    {
        for (var i = 0; i < _count; i++)
        {
            var first = IndexCount;
            for (var quad = _batches[i].First; quad >= 0; quad = _nextOfBatch[quad])
            {
                var corner = (uint)(4 * quad);
                ReadOnlySpan<uint> corners = [corner, corner + 1, corner + 2, corner, corner + 2, corner + 3];
                corners.CopyTo(Indices.AsSpan(IndexCount));
                IndexCount += corners.Length;
            }

            var source = _batches[i].Source;
            _runs.Add(new DrawRun(source.Page!, source.Frame, first, IndexCount - first));
        }
    }

    private void LayGrid(QuadBuffer quads, int start, int end)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var quad = start; quad < end; quad++)
            if (quads.Sources[quad].Page is not null)
                foreach (ref readonly var vertex in quads.Vertices.AsSpan(4 * quad, 4))
                    (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        _origin = min;
        _cellsPerUnit = new Vector2(Columns, Rows) / Vector2.Max(max - min, new Vector2(0.001f));
    }

    private CellArea PlaceOf(ReadOnlySpan<Vertex> quad)
    {
        var (a, b, c, d) = (quad[0].Position, quad[1].Position, quad[2].Position, quad[3].Position);
        var min = (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)) - _origin) * _cellsPerUnit;
        var max = (Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) - _origin) * _cellsPerUnit;
        var left = Math.Clamp((int)min.X, 0, Columns - 1);
        var right = Math.Clamp((int)max.X, 0, Columns - 1);
        var columns = ulong.MaxValue >> Columns - 1 - (right - left) << left;
        return new CellArea(columns, Math.Clamp((int)min.Y, 0, Rows - 1), Math.Clamp((int)max.Y, 0, Rows - 1));
    }

    private readonly record struct CellArea(ulong Columns, int Bottom, int Top);

    /// <summary>Quads of one source, and the cells that they touch.</summary>
    private sealed class Batch
    {
        private readonly ulong[] _rows = new ulong[Rows];
        private int _bottom;
        private int _top;

        public QuadSource Source { get; private set; }

        public int First { get; set; }

        public int Last { get; set; }

        public void Begin(QuadSource source)
        {
            Source = source;
            First = -1;
            (_bottom, _top) = (Rows, -1);
            Array.Clear(_rows);
        }

        public void Cover(CellArea area)
        {
            (_bottom, _top) = (Math.Min(_bottom, area.Bottom), Math.Max(_top, area.Top));
            for (var row = area.Bottom; row <= area.Top; row++)
                _rows[row] |= area.Columns;
        }

        public bool Touches(CellArea area)
        {
            var top = Math.Min(area.Top, _top);
            for (var row = Math.Max(area.Bottom, _bottom); row <= top; row++)
                if ((_rows[row] & area.Columns) != 0)
                    return true;
            return false;
        }
    }
}
