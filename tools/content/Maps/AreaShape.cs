using System.Numerics;

namespace Tolvan.Content.Maps;

/// <summary>What follows from where an area's tiles lie.</summary>
internal static class AreaShape
{
    /// <summary>The areas that touch it, also at a corner; never the clear land.</summary>
    public static IEnumerable<int> Neighbours(GameMap map, Area area)
    {
        var found = new SortedSet<int>();
        foreach (var (x, y) in TilesOf(map, area))
            for (var i = x - 1; i <= x + 1; i++)
                for (var j = y - 1; j <= y + 1; j++)
                    if (map.Contains(i, j))
                        found.Add(map.Tiles[i, j].Area);
        return found.Where(value => value != 0 && value != area.Value);
    }

    /// <summary>
    /// The areas whose locks it shows. A seal can lie far from its mist, so the start shows them all.
    /// </summary>
    public static IEnumerable<int> Borders(GameMap map, Area area) => Neighbours(map, area).Union(
        map.Areas.Where(other => area.Value == 0 && other.IsSealed).Select(other => other.Value));

    public static (int X, int Y) Anchor(GameMap map, Area area)
    {
        if (area.Anchor is { } given)
            return given;
        var tiles = TilesOf(map, area).Select(at => new Vector2(at.X, at.Y)).ToArray();
        var middle = tiles.Aggregate(Vector2.Zero, (sum, tile) => sum + tile) / tiles.Length;
        var nearest = tiles.MinBy(
            tile => (!map.Tiles[(int)tile.X, (int)tile.Y].IsLand, Vector2.DistanceSquared(tile, middle)));
        return ((int)nearest.X, (int)nearest.Y);
    }

    /// <summary>Clear water belongs to nobody.</summary>
    private static IEnumerable<(int X, int Y)> TilesOf(GameMap map, Area area) => map.Positions()
        .Where(
            at => map.Tiles[at.X, at.Y] is var tile && tile.Area == area.Value && (tile.Area != 0 || tile.IsLand));
}
