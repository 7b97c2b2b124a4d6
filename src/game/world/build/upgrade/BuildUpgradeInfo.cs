/*
 * Saves what one building was given towards its upgrade, with Encode and Decode sharing the same
 * two keys, so renaming one would lose touch with existing saves.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Build.Item;

public sealed class BuildUpgradeInfo : IArchiveInfo
{
    /// <summary>
    /// Stays at the invalid index until SetPosition writes a tile.
    /// </summary>
    public Vector2Int Position { get; set; } = Configure.InvalidTileIndex;

    /// <summary>How many were handed in, by element.</summary>
    public Dictionary<int, int> UpGradeResource { get; private set; } = [];

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("Position", Position);
        encoder.WriteDictionary("UpGradeResource", UpGradeResource);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Position = decoder.Read("Position", Position);
        UpGradeResource = decoder.ReadDictionary("UpGradeResource", UpGradeResource);
    }
}
