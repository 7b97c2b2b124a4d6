using OrvoGame.World;
using OrvoGame.World.Fog;

namespace OrvoGame.Home;

/// <summary>Looks at the mist, for the tutorial and for windows.</summary>
public static partial class HomeManager
{
    private const int FirstPaidFogValue = 255;

    /// <summary>Of the areas that show a lock, the one that asks for the least light; null when all are open.</summary>
    public static FogChunk? GetNextFogChunk() => LockedChunks()
        .Where(static chunk => chunk.GetChunkUI() is not null).MinBy(static chunk => chunk.GetUnlockDragon());

    /// <summary>How many are still closed up to this one.</summary>
    public static int CountAreasTo(int fogValue) =>
        LockedChunks().Count(chunk => chunk.GetRealFogValue() <= fogValue);

    /// <summary>Null once it is open.</summary>
    public static FogChunk? GetFirstPaidFogChunk() =>
        WorldManager.GetWorld()?.GetFogLayer().GetChunk(FirstPaidFogValue);

    private static IEnumerable<FogChunk> LockedChunks() =>
        WorldManager.GetWorld()?.GetFogLayer().GetChunkList()
            .Where(static chunk => chunk.ChunkType == FogChunkType.Normal) ?? [];
}
