using OrvoFramework.Core.Archive;
using OrvoGame.World.Stone;
using OrvoGame.World.Unlock;

namespace OrvoGame.World;

/// <summary>One tile of a map file. The properties stand in the order in which they are read.</summary>
public sealed class MapPropertyMetaData(int x, int y, ArchiveReadStream stream)
{
    private static readonly Color HedgeGround = new(0, 1, 0);

    public Vector2Int Location { get; } = new(x, y);

    public Color StoneColor { get; } =
        new(stream.ReadInt8() / 255f, stream.ReadInt8() / 255f, stream.ReadInt8() / 255f);

    public StoneKind StoneKind { get; } = (StoneKind)stream.ReadInt8();

    public UnlockState UnlockState { get; } = (UnlockState)stream.ReadInt8();

    /// <summary>The blessing that heals it.</summary>
    public int UnlockValue { get; } = stream.ReadInt32();

    /// <summary>The chunk that covers it at the start; 0 is clear.</summary>
    public int FogValue { get; } = stream.ReadInt32();

    /// <summary>Green ground is seen through the fog above it, which is a hedge.</summary>
    public bool IsHedge => StoneColor == HedgeGround;
}
