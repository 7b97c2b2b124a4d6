using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.World.Element;

/// <summary>Fits the common template, which is made for one tile, to an element's tiles and picture.</summary>
internal static class ElementShape
{
    /// <summary>Even a seed is easy to hit.</summary>
    private static readonly Vector2 SmallestReach = new(0.66f, 0.8f);

    public static void Fit(SceneObject element, Vector2Int size)
    {
        var center = MatrixUtil.TileToWorldVector((Vector2)(size - Vector2Int.One) / 2);
        if (size.X > 1 || size.Y > 1)
        {
            foreach (var child in element)
                child.LocalPosition += new Vector3(center, 0);
            var highlight = element.Find("highlight")!;
            var frame = new AssetUri(ResDefine.AtlasTile.Bundle, $"tile-highlight-{size.X}x{size.Y}");
            SpriteHelper.ReplaceSprite(highlight.Get<SpriteRenderer>(), frame);
            var front = MatrixUtil.TileToWorldVector(new Vector2(1 - size.X, size.Y - 1) / 2);
            highlight.Find("pin")!.LocalPosition += new Vector3(front, 0);
        }

        if (element.Find("base/renderer")!.Get<SpriteRenderer>()!.Sprite is { } sprite)
            element.Get<PolygonCollider>()!.Points = Outline(sprite, center);
    }

    /// <summary>Round below and narrow above, as most things are, so that what stands behind can be reached.</summary>
    private static float[] Outline(Sprite sprite, Vector2 center)
    {
        var low = (sprite.Content.Min - sprite.Anchor) / Sprite.UnitsPerWorldUnit;
        var high = (sprite.Content.Max - sprite.Anchor) / Sprite.UnitsPerWorldUnit;
        var reach = Vector2.Max(new Vector2((high.X - low.X) / 2, high.Y), SmallestReach);
        var (x, y) = (center.X, center.Y);
        var (bottom, top, shoulder) = (y + Math.Min(low.Y, -0.45f), y + reach.Y, y + reach.Y * 0.6f);
        var foot = (y + bottom) / 2;
        return
        [
            x - reach.X / 2, bottom, x + reach.X / 2, bottom, x + reach.X, foot, x + reach.X, shoulder,
            x + reach.X / 2, top, x - reach.X / 2, top, x - reach.X, shoulder, x - reach.X, foot,
        ];
    }
}
