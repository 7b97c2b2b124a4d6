using OrvoFramework.Core.Archive;
using OrvoGame.Helper;
using OrvoGame.World.Fog;

namespace OrvoGame.World;

/// <summary>Land that opens as a whole. The properties stand in the order in which they are read.</summary>
public sealed class MapFogMetaData(ArchiveReadStream stream)
{
    public int FogValue { get; } = stream.ReadInt32();

    /// <summary>The chunks that show their locks once this one is within reach.</summary>
    public int[]? Borders { get; } = MiscHelper.ParseArray(stream.ReadString());

    /// <summary>The tile that carries its lock.</summary>
    public Vector2Int Position { get; } = stream.ReadVector2Int();

    public FogChunkType ChunkType { get; } = (FogChunkType)stream.ReadInt8();
}
