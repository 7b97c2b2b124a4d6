using OrvoFramework.Core.Archive;

namespace OrvoGame.World;

/// <summary>Something that floats by now and then. The properties stand in the order in which they are read.</summary>
public sealed class MapFloatingMetaData(ArchiveReadStream stream)
{
    public int ElementID { get; } = stream.ReadInt32();
    public int MinCount { get; } = stream.ReadInt32();
    public int MaxCount { get; } = stream.ReadInt32();
    public int MinGroup { get; } = stream.ReadInt32();
    public int MaxGroup { get; } = stream.ReadInt32();

    /// <summary>Seconds.</summary>
    public float MinInterval { get; } = stream.ReadFloat();
    public float MaxInterval { get; } = stream.ReadFloat();
}
