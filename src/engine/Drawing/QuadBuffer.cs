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

    /// <summary>True when pages and frames are still the same.</summary>
    public bool Replace(int start, QuadBuffer with)
    {
        with.Vertices.AsSpan(0, 4 * with.Count).CopyTo(Vertices.AsSpan(4 * start));
        var place = _sources.AsSpan(start, with.Count);
        if (place.SequenceEqual(with.Sources))
            return true;
        with.Sources.CopyTo(place);
        return false;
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

/// <summary>Neighbouring quads with one source can be drawn together.</summary>
internal readonly record struct QuadSource(TexturePage Page, SceneObject? Frame);
