using OrvoGame.Config;

namespace OrvoGame.World.Element;

/// <summary>
/// Finds the tile nearest to another, in growing square rings. Within a ring chance decides, but the tiles straight
/// across come before the rest.
/// </summary>
public sealed class ElementLocater(ElementLayer layer)
{
    /// <summary>So many rings reach across any map.</summary>
    public const int FarRadius = 50;

    /// <summary>For something of that size; the base itself if it is free.</summary>
    public Vector2Int? FindRoom(Vector2Int basePosition, Vector2Int needSize, int maxRadius = FarRadius) =>
        needSize == Vector2Int.Zero || layer.IsEmpty(new Footprint(basePosition, needSize))
            ? basePosition
            : Find(
                (layer, needSize), static (s, tile) => s.layer.IsEmpty(new Footprint(tile, s.needSize)),
                basePosition, maxRadius);

    public Vector2Int? WithTarget(Vector2Int basePosition, int elementID, int maxRadius) => Find(
        (layer, elementID), static (s, tile) => s.layer.GetMainElement(tile)?.ElementID == s.elementID,
        basePosition, maxRadius);

    /// <summary>The room nearest to an element of the same kind, or else to the base.</summary>
    public Vector2Int? WithNearestTarget(Vector2Int basePosition, int elementID)
    {
        var size = ConfigManager.Element[elementID]?.Size ?? Vector2Int.One;
        return FindRoom(WithTarget(basePosition, elementID, 10) ?? basePosition, size);
    }

    /// <summary>Something that workers may collect from.</summary>
    public Vector2Int? WithCollect(Vector2Int basePosition, int maxRadius) => Find(
        layer,
        static (l, tile) => l.GetMainElement(tile) is { IsUnlocked: true } e && e.IsState(ElementState.Collect),
        basePosition, maxRadius);

    private Vector2Int? Find<T>(T state, Func<T, Vector2Int, bool> test, Vector2Int center, int maxRadius)
    {
        var (width, height) = (layer.GetWorld().Width, layer.GetWorld().Height);
        for (var radius = 1; radius <= maxRadius; radius++)
        {
            var (minX, maxX) = (Math.Max(center.X - radius, 0), Math.Min(center.X + radius, width));
            var (minY, maxY) = (Math.Max(center.Y - radius, 0), Math.Min(center.Y + radius, height));
            var draw = new Draw<T>(state, test);
            draw.Offer(center.X, minY);
            draw.Offer(center.X, maxY);
            draw.Offer(minX, center.Y);
            draw.Offer(maxX, center.Y);
            if (draw.Winner is { } across)
                return across;

            for (var x = minX; x <= maxX; x++)
            {
                draw.Offer(x, minY);
                draw.Offer(x, maxY);
            }

            for (var y = minY + 1; y < maxY; y++)
            {
                draw.Offer(minX, y);
                draw.Offer(maxX, y);
            }

            if (draw.Winner is { } winner)
                return winner;
        }

        return null;
    }

    /// <summary>Picks evenly among the tiles that pass the test, without keeping a list of them.</summary>
    private struct Draw<T>(T state, Func<T, Vector2Int, bool> test)
    {
        private int _count;

        public Vector2Int? Winner { get; private set; }

        public void Offer(int x, int y)
        {
            if (test(state, new Vector2Int(x, y)) && Host.Random.Range(0, ++_count) == 0)
                Winner = new Vector2Int(x, y);
        }
    }
}
