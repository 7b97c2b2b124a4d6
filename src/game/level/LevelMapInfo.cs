/*
 * Keeps one progress record for each level id; GetItemInfo only looks it up, while
 * GetOrAddItemInfo creates it when missing.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Level;

/// <summary>The levels that were ever entered, by id.</summary>
public sealed class LevelMapInfo : IArchiveInfo
{
    public Dictionary<int, LevelMapItemInfo> LevelMapItemInfos { get; set; } = [];

    public LevelMapItemInfo? GetItemInfo(int levelID) => LevelMapItemInfos.GetValueOrDefault(levelID);

    /// <summary>
    /// The ID must equal the key, because the record finds its own table row by ID.
    /// </summary>
    public LevelMapItemInfo GetOrAddItemInfo(int levelID) =>
        GetItemInfo(levelID) ?? (LevelMapItemInfos[levelID] = new LevelMapItemInfo { ID = levelID });

    public void Encode(ArchiveEncoder encoder) =>
        encoder.WriteSubDictionary("LevelMapItemInfoKeys", "LevelMapItemInfoValues", LevelMapItemInfos);

    /// <summary>
    /// Null becomes an empty dictionary, so lookups need no check.
    /// </summary>
    public void Decode(ArchiveDecoder decoder) =>
        LevelMapItemInfos = decoder.ReadSubDictionary<int, LevelMapItemInfo>(
            "LevelMapItemInfoKeys", "LevelMapItemInfoValues") ?? [];
}
