namespace Tolvan.Engine;

internal sealed class QuadBuffer
{
    private QuadSource[] _sources = new QuadSource[64];

    public Vertex[] Vertices { get; private set; } = new Vertex[4 * 64];

    public int Count { get; private set; }

    public ReadOnlySpan<QuadSource> Sources => _sources.AsSpan(0, Count);

    public void Clear() => Count = 0;

    /// <summary>The four vertices of a new quad, to be filled.</summary>
    public Span<Vertex> Add(QuadSource source)
    {
        Reserve(1);
        _sources[Count] = source;
        return Vertices.AsSpan(4 * Count++, 4);
    }

    public void Append(QuadBuffer from, int start, int count)
    {
        Reserve(count);
        from.Vertices.AsSpan(4 * start, 4 * count).CopyTo(Vertices.AsSpan(4 * Count));
        from._sources.AsSpan(start, count).CopyTo(_sources.AsSpan(Count));
        Count += count;
    }

    /// <summary>Writes over a room; what is left of it stays empty.</summary>
    public void Replace(int start, int room, QuadBuffer with)
    {
        with.Vertices.AsSpan(0, 4 * with.Count).CopyTo(Vertices.AsSpan(4 * start));
        with.Sources.CopyTo(_sources.AsSpan(start));
        _sources.AsSpan(start + with.Count, room - with.Count).Clear();
    }

    public void AddEmpty(int count)
    {
        Reserve(count);
        _sources.AsSpan(Count, count).Clear();
        Count += count;
    }

    private void Reserve(int count)
    {
        if (Count + count <= _sources.Length)
            return;
        var size = Math.Max(2 * _sources.Length, Count + count);
        Array.Resize(ref _sources, size);
        var vertices = Vertices;
        Array.Resize(ref vertices, 4 * size);
        Vertices = vertices;
    }
}

/// <summary>Quads of one source can be drawn together. Without a page there is nothing.</summary>
internal readonly record struct QuadSource(TexturePage? Page, SceneObject? Frame);
