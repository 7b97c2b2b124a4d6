namespace Tolvan.Engine;

/// <summary>What one drawable looks like: quads in its own object's space, each on a page. Kept until the drawable changes.</summary>
public sealed class Geometry
{
    private readonly List<Quad> _quads = [];

    public IReadOnlyList<Quad> Quads => _quads;

    public void Clear() => _quads.Clear();

    /// <summary>An upright rectangle; <paramref name="uv"/> has y down.</summary>
    public void Add(TexturePage page, Rect area, Rect uv, Color color) => _quads.Add(new Quad(
        page,
        area.Min, new Vector2(area.X, area.Y + area.Height), area.Max, new Vector2(area.X + area.Width, area.Y),
        uv, color));

    public void Add(in Quad quad) => _quads.Add(quad);
}
