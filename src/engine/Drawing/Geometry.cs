namespace Tolvan.Engine;

/// <summary>
/// What one drawable looks like: quads in its own object's space, each on a page. Kept until the drawable changes.
/// </summary>
public sealed class Geometry
{
    private Quad[] _quads = [];

    public int Count { get; private set; }

    /// <summary>
    /// The height at which text stands: it is moved to a whole pixel, so that the letters' feet are sharp.
    /// </summary>
    public float? Baseline { get; set; }

    public ReadOnlySpan<Quad> Quads => _quads.AsSpan(0, Count);

    /// <summary>The upright rectangle around all quads.</summary>
    public Rect Bounds
    {
        get
        {
            if (Count == 0)
                return default;
            var (min, max) = (_quads[0].Min, _quads[0].Max);
            foreach (ref readonly var quad in Quads)
                (min, max) = (Vector2.Min(min, quad.Min), Vector2.Max(max, quad.Max));
            return Rect.FromCorners(min, max);
        }
    }

    public void Clear()
    {
        Count = 0;
        Baseline = null;
    }

    /// <summary>An upright rectangle; <paramref name="uv"/> has y down.</summary>
    public void Add(TexturePage page, Rect area, Rect uv, Color color) => Add(new Quad(
        page,
        area.Min, new Vector2(area.X, area.Y + area.Height), area.Max, new Vector2(area.X + area.Width, area.Y),
        uv, color));

    public void Add(in Quad quad)
    {
        if (Count == _quads.Length)
            Array.Resize(ref _quads, Math.Max(1, Count * 4));
        _quads[Count++] = quad;
    }
}
