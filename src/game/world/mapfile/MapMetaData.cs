/*
 * Reads a whole map in its constructor, section by section, from a stream that only moves on, so
 * the order of the reads is the file format. Sizes and counts are checked as they come, and rules
 * that join two sections once both are loaded. A breach of any rule throws, so no half-read map
 * gets out.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.World;

/// <summary>A map file: the land of a world and what is on it at the start. Grids are indexed [x, y].</summary>
public sealed class MapMetaData
{
    private const int MissionCount = 4;

    /// <exception cref="EndOfStreamException">The file is cut short.</exception>
    /// <exception cref="InvalidDataException">It contradicts itself.</exception>
    public MapMetaData(ArchiveReadStream stream)
    {
        WorldIndex = stream.ReadInt32();
        Width = stream.ReadInt32();
        Height = stream.ReadInt32();
        StoneData = ReadGrid(stream);
        ElementData = ReadGrid(stream);
        MissionList = stream.ReadArrayInt32() ?? [];
        Require(MissionList.Length >= MissionCount, "fewer than four missions");
        PropertyData = new MapPropertyMetaData[Width, Height];
        // Each record takes its bytes from the stream as it is constructed, so the order in which
        // Tiles walks the grid is part of the format too.
        foreach (var (x, y) in Tiles)
            PropertyData[x, y] = new MapPropertyMetaData(x, y, stream);
        for (var left = ReadCount(stream); left > 0; left--)
            FloatingData.Add(new MapFloatingMetaData(stream));
        for (var left = ReadCount(stream); left > 0; left--)
            AddFog(new MapFogMetaData(stream));
        Require(FogData.ContainsKey(0), "no starting area");
        // Left until now because the tiles come before the fog areas in the file, and each tile's
        // fog value must name one of those areas.
        foreach (var (x, y) in Tiles)
            CheckTile(StoneData[x, y], PropertyData[x, y]);
    }

    public int WorldIndex { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The look of the ground, from 1; anything less is water.</summary>
    public int[,] StoneData { get; }
    public int[,] ElementData { get; }
    public int[] MissionList { get; }
    public MapPropertyMetaData[,] PropertyData { get; }
    public List<MapFloatingMetaData> FloatingData { get; } = [];

    /// <summary>By fog value, in the order of the file; 0 is where the player starts.</summary>
    public OrderedDictionary<int, MapFogMetaData> FogData { get; } = [];

    public TileWalk Tiles => new(Vector2Int.Zero, new Vector2Int(Width, Height));

    private static void Require(bool holds, string otherwise)
    {
        if (!holds)
            throw new InvalidDataException(otherwise);
    }

    private static int ReadCount(ArchiveReadStream stream)
    {
        var count = stream.ReadInt32();
        // The loops that count down to 0 would take a negative count for an empty list and read on
        // from the wrong place.
        Require(count >= 0, "a negative count");
        return count;
    }

    private int[,] ReadGrid(ArchiveReadStream stream)
    {
        var grid = stream.ReadArray2Int32();
        // The first grid read also vets Width and Height, before PropertyData is allocated with
        // them.
        Require(Width > 0 && Height > 0 && grid.HasSize(Width, Height), "a grid of another size than the map");
        return grid!;
    }

    private void AddFog(MapFogMetaData fog)
    {
        Require(FogData.TryAdd(fog.FogValue, fog), "two areas of one value");
        Require(PropertyData.At(fog.Position) is not null, "an area off the map");
        Require(Enum.IsDefined(fog.ChunkType), "an area of an unknown type");
    }

    private void CheckTile(int stone, MapPropertyMetaData tile)
    {
        // Ground counts from 1, so a value equal to the length is still the last valid one. Zero
        // and less pass as water.
        Require(stone <= Configure.World.WorldStone.Length, "unknown ground");
        Require(Enum.IsDefined(tile.UnlockState), "an unknown state of land");
        Require(FogData.ContainsKey(tile.FogValue), "fog without an area");
    }
}
