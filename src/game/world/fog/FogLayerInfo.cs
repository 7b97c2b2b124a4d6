/*
 * Keeps the fog chunk id of each tile in a grid that goes into the archive, and derives chunk
 * counts from it. SetMapData fills the grid from the map, ClearFogValue zeroes single tiles, and
 * CountLocked gathers the ids that remain.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Fog;

/// <summary>Which tiles are still under fog. Its counts need no loaded world.</summary>
public sealed class FogLayerInfo : IArchiveInfo
{
    /// <summary>The chunk of each tile; 0 where it is clear.</summary>
    public int[,]? FogValueList { get; private set; }

    private static int PaidFogChunkCount => Configure.World.FogPaidInfo.Count;

    public void SetMapData(MapMetaData map)
    {
        FogValueList = new int[map.Width, map.Height];
        foreach (var (x, y) in map.Tiles)
            FogValueList[x, y] = map.PropertyData[x, y].FogValue;
    }

    public void ClearFogValue(Vector2Int position) => FogValueList![position.X, position.Y] = 0;

    /// <summary>Of the camp, whichever world this is.</summary>
    public int GetTotalFogChunkCount() => WorldManager.CampChunkCount;

    public int GetFreeFogChunkCount() => CountLocked(isPaid: false);

    public int GetPaidFogChunkCount() => CountLocked(isPaid: true);

    /// <summary>
    /// Subtracts the paid areas as a whole, open or not: of 20 chunks with 3 paid and 12 free ones
    /// still locked, 5 free ones are open.
    /// </summary>
    public int GetUnlockFreeFogChunkCount() => GetTotalFogChunkCount() - GetFreeFogChunkCount() - PaidFogChunkCount;

    public int GetUnlockPaidFogChunkCount() => PaidFogChunkCount - GetPaidFogChunkCount();

    public void Encode(ArchiveEncoder encoder) => encoder.WriteArray2("FogValueList", FogValueList);

    public void Decode(ArchiveDecoder decoder) => FogValueList = decoder.ReadArray2("FogValueList", FogValueList);

    /// <summary>
    /// Counts distinct ids, not tiles, so a chunk stays locked until its last tile is cleared.
    /// Without a grid the result is 0.
    /// </summary>
    private int CountLocked(bool isPaid)
    {
        var areas = new HashSet<int>();
        foreach (var id in FogValueList ?? new int[0, 0])
            if (id != 0 && Configure.World.FogPaidInfo.ContainsKey(id) == isPaid)
                areas.Add(id);
        return areas.Count;
    }
}
