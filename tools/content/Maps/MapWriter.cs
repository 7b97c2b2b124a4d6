/*
 * Turns a GameMap into one byte array, field after field without names or padding, so the order of
 * the writes is itself the format. Write puts down the world and size, two grids, the missions, a
 * record for each tile, and then drifts and areas, each of these lists behind its count.
 * WriteGrid, WriteDrift and WriteArea append to the same BinaryWriter. Grids and tile records all
 * walk map.Positions(), so a tile has the same place in each.
 */
using System.Text;

namespace Tolvan.Content.Maps;

/// <summary>The binary form the game reads.</summary>
internal static class MapWriter
{
    private static readonly byte[] White = [255, 255, 255];

    /// <summary>By this colour of the ground the game knows a hedge.</summary>
    private static readonly byte[] Green = [0, 255, 0];

    public static byte[] Write(GameMap map)
    {
        var bytes = new MemoryStream();
        using var output = new BinaryWriter(bytes, Encoding.UTF8);
        output.Write(map.World);
        output.Write(map.Width);
        output.Write(map.Height);
        WriteGrid(output, map, (x, y) => StoneAt(map, x, y));
        WriteGrid(output, map, (x, y) => map.Tiles[x, y].Thing);
        output.Write((short)map.Missions.Count);
        map.Missions.ForEach(output.Write);
        foreach (var (x, y) in map.Positions())
        {
            var tile = map.Tiles[x, y];
            // A tile is green if some hedge area bears its area value, and white otherwise. The
            // three bytes go out bare, without a length before them.
            output.Write(map.Areas.Exists(area => area.IsHedge && area.Value == tile.Area) ? Green : White);
            output.Write(tile.Kind);
            output.Write((byte)tile.Sleep);
            output.Write(tile.Blessing);
            output.Write(tile.Area);
        }
        output.Write(map.Drifts.Count);
        foreach (var drift in map.Drifts)
            WriteDrift(output, drift);
        output.Write(map.Areas.Count);
        foreach (var area in map.Areas)
            WriteArea(output, map, area);
        return bytes.ToArray();
    }

    private static void WriteGrid(BinaryWriter output, GameMap map, Func<int, int, int> value)
    {
        // Each grid repeats the size as two shorts, so neither side may exceed 32,767.
        output.Write((short)map.Width);
        output.Write((short)map.Height);
        foreach (var (x, y) in map.Positions())
            output.Write(value(x, y));
    }

    /// <summary>Sand is built of the third and fourth stone, all else of the first two, like a chessboard.</summary>
    private static int StoneAt(GameMap map, int x, int y) => map.Tiles[x, y].Ground switch
    {
        Ground.Water => 0,
        Ground.Sand => 3 + (x + y) % 2,
        _ => 1 + (x + y) % 2,
    };

    private static void WriteDrift(BinaryWriter output, Drift drift)
    {
        output.Write(drift.Thing);
        output.Write(drift.Count.From);
        // A range of 2 to 4 goes out as 2 and 5, one of 3 to 3 as 3 and 3.
        output.Write(BoundOf(drift.Count));
        output.Write(drift.Group.From);
        output.Write(BoundOf(drift.Group));
        // The interval goes out as it stands, without the one that BoundOf adds.
        output.Write(drift.Every.From);
        output.Write(drift.Every.To);
    }

    /// <summary>The game never draws the upper bound, but where there is nothing to draw.</summary>
    private static int BoundOf((int From, int To) range) => range.From == range.To ? range.To : range.To + 1;

    private static void WriteArea(BinaryWriter output, GameMap map, Area area)
    {
        var neighbours = Encoding.UTF8.GetBytes(string.Join(',', AreaShape.Borders(map, area)));
        var (x, y) = AreaShape.Anchor(map, area);
        output.Write(area.Value);
        // The length counts UTF-8 bytes, so it must be taken after the encoding.
        output.Write((short)neighbours.Length);
        output.Write(neighbours);
        output.Write(x);
        output.Write(y);
        output.Write((byte)area.Kind);
    }
}
