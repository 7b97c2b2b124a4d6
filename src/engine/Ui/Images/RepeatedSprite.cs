/*
 * Covers an area with copies of a sprite on a grid counted from the origin, and trims those at the
 * rim by shrinking rectangle and texture part alike.
 */
namespace Tolvan.Engine;

/// <summary>A sprite laid side by side over an area, with a corner on the origin.</summary>
internal static class RepeatedSprite
{
    public static void Build(Geometry geometry, Sprite sprite, Rect area)
    {
        var size = sprite.Size;
        // Counted in tiles: from -50 to 50 with a size of 40 is -1.25 to 1.25, so tiles -2 to 1
        // are laid.
        var (first, end) = (area.Min / size, area.Max / size);
        for (var y = MathF.Floor(first.Y); y < end.Y; y++)
            for (var x = MathF.Floor(first.X); x < end.X; x++)
            {
                var tile = new Rect(x * size.X, y * size.Y, size.X, size.Y);
                var (min, max) = (Vector2.Max(tile.Min, area.Min), Vector2.Min(tile.Max, area.Max));
                var (from, to) = ((min - tile.Min) / size, (max - tile.Min) / size);
                var uv = sprite.Uv;
                // Texture rows run down while y runs up, so the upper end of the piece gives the
                // start of its texture part.
                geometry.Add(
                    sprite.Page, Rect.FromCorners(min, max),
                    new Rect(
                        uv.X + from.X * uv.Width, uv.Y + (1 - to.Y) * uv.Height, (to.X - from.X) * uv.Width,
                        (to.Y - from.Y) * uv.Height),
                    Color.White);
            }
    }
}
