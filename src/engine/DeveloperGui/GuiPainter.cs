/*
 * Turns rectangles in GUI units, y down, into textured quads in pixels, y up, and collects them in
 * Quads. Fill snaps a plain area to whole pixels and hands it to Add, which cuts it to Clip. Scale
 * and Clip must be set before painting, as both go into each quad.
 */
namespace Tolvan.Engine;

/// <summary>Adds rectangles of the GUI to a picture, cut at the edges of the scroll views around them.</summary>
internal sealed class GuiPainter
{
    private static readonly TexturePage White = new("white", 1, 1, static () => [255, 255, 255, 255]);

    public List<Quad> Quads { get; set; } = [];

    /// <summary>Pixels of a unit.</summary>
    public float Scale { get; set; } = 1;

    public Rect Clip { get; set; }

    public float ToWholePixel(float value) => MathF.Round(value * Scale) / Scale;

    public void Fill(Rect area, Color color)
    {
        if (color.A <= 0)
            return;
        // Both corners are rounded, not the size, so areas that share an edge still meet. At scale
        // 1, a strip from 0.2 to 0.4 becomes empty and Add drops it.
        var sharp = Rect.FromCorners(Vector2.Round(area.Min * Scale) / Scale, Vector2.Round(area.Max * Scale) / Scale);
        Add(White, sharp, new Rect(0, 0, 1, 1), color);
    }

    public void Add(TexturePage page, Rect area, Rect uv, Color color)
    {
        var seen = area.Intersect(Clip);
        if (seen.Width <= 0 || seen.Height <= 0)
            return;
        // The texture part shrinks with the area: if only the right half is seen, X moves by half
        // of uv.Width and the width is halved.
        var shown = new Rect(
            uv.X + uv.Width * (seen.X - area.X) / area.Width, uv.Y + uv.Height * (seen.Y - area.Y) / area.Height,
            uv.Width * seen.Width / area.Width, uv.Height * seen.Height / area.Height);
        var (left, top, right, bottom) = (seen.X * Scale, -seen.Y * Scale, seen.Max.X * Scale, -seen.Max.Y * Scale);
        Quads.Add(new Quad(
            page, new Vector2(left, bottom), new Vector2(left, top), new Vector2(right, top),
            new Vector2(right, bottom), shown, color));
    }
}
