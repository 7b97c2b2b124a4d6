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

    /// <summary>What takes no tile looks as on one.</summary>
    public static void Fit(SceneObject element, Vector2Int size)
    {
        if (size == Vector2Int.Zero)
            size = Vector2Int.One;
        var center = Middle(size);
        if (size != Vector2Int.One)
        {
            element.Find("base")!.LocalPosition += new Vector3(center, 0);
            element.Find("collect")!.LocalPosition += new Vector3(center, 0);
            Frame(element, Vector2Int.One, size);
        }

        var picture = element.Find("base/renderer")!;
        if (picture.Get<SpriteRenderer>()!.Sprite is not { } sprite)
            return;
        var touch = element.Get<PolygonCollider>()!;
        touch.Points = Outline(sprite, center);
        touch.Picture = size == Vector2Int.One ? null : picture; // others show in its gaps
        touch.GroundHeight = MatrixUtil.TileToWorldVector(new Vector2(size.X - 0.5f, 0)).Y;
    }

    /// <summary>Lays the frame on the ground around other tiles than it is around now.</summary>
    public static void Frame(SceneObject element, Vector2Int from, Vector2Int to)
    {
        var highlight = element.Find("highlight")!;
        var size = to == Vector2Int.One ? "" : $"-{to.X}x{to.Y}";
        SpriteHelper.ReplaceSprite(
            highlight.Get<SpriteRenderer>(), new AssetUri(ResDefine.AtlasTile.Bundle, $"tile-highlight{size}"));
        highlight.LocalPosition += new Vector3(Middle(to) - Middle(from), 0);
        highlight.Find("pin")!.LocalPosition += new Vector3(Front(to) - Front(from), 0);
    }

    private static Vector2 Middle(Vector2Int size) =>
        MatrixUtil.TileToWorldVector((Vector2)(size - Vector2Int.One) / 2);

    /// <summary>The front corner, from the middle.</summary>
    private static Vector2 Front(Vector2Int size) =>
        MatrixUtil.TileToWorldVector(new Vector2(1 - size.X, size.Y - 1) / 2);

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
