/*
 * Counts per level id, saved as two dictionaries; HomeRules relies on the completion count to tell
 * a first win from a replay.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Data.Behavior;

public sealed class LevelData : IArchiveInfo
{
    /// <summary>
    /// Only loaded and saved by this type, which has no method to raise it.
    /// </summary>
    public Dictionary<int, int> LevelEnterTimeDic { get; set; } = [];
    public Dictionary<int, int> LevelCompleteTimeDic { get; set; } = [];

    /// <summary>
    /// A level that was never completed gives 0, and 1 right after its first completion is counted.
    /// </summary>
    public int GetLevelCompleteTime(int levelId) => LevelCompleteTimeDic.GetValueOrDefault(levelId);

    public void IncrementLevelCompleteTime(int levelId, int value) => LevelCompleteTimeDic.Increment(levelId, value);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteDictionary("LevelEnterTimeDic", LevelEnterTimeDic);
        encoder.WriteDictionary("LevelCompleteTimeDic", LevelCompleteTimeDic);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        LevelEnterTimeDic = decoder.ReadDictionary("LevelEnterTimeDic", LevelEnterTimeDic);
        LevelCompleteTimeDic = decoder.ReadDictionary("LevelCompleteTimeDic", LevelCompleteTimeDic);
    }
}
