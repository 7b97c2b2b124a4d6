using OrvoFramework.Core.Archive;
using OrvoGame.World;

namespace OrvoGame.Level;

/// <summary>Indexes count from 0, ids from 1.</summary>
public sealed class LevelInfo : IArchiveInfo
{
    public int CurrentLevelIndex { get; set; }

    /// <summary>The highest that is open.</summary>
    public int LatestLevelIndex { get; set; }
    public LevelMapInfo MapInfo { get; set; } = new();

    /// <summary>The world of the level that is being played.</summary>
    public WorldInfo CurrentWordInfo { get; set; } = new();
    public LevelChestUnlockInfo LevelChestUnlockInfo { get; set; } = new();
    public StarChestInfo StarChestInfo { get; set; } = new();

    public static int Index2ID(int index) => index + 1;

    public static int ID2Index(int id) => id - 1;

    public int GetCurrentLevelID() => Index2ID(CurrentLevelIndex);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("CurrentLevelIndex", CurrentLevelIndex);
        encoder.Write("LatestLevelIndex", LatestLevelIndex);
        encoder.WriteSub("MapInfo", MapInfo);
        encoder.WriteSub("CurrentWordInfo", CurrentWordInfo);
        encoder.WriteSub("_levelChestUnlockInfo", LevelChestUnlockInfo);
        encoder.WriteSub("_starChestInfo", StarChestInfo);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        CurrentLevelIndex = decoder.Read("CurrentLevelIndex", CurrentLevelIndex);
        LatestLevelIndex = decoder.Read("LatestLevelIndex", LatestLevelIndex);
        MapInfo = decoder.ReadSub<LevelMapInfo>("MapInfo");
        CurrentWordInfo = decoder.ReadSub<WorldInfo>("CurrentWordInfo");
        LevelChestUnlockInfo = decoder.ReadSub<LevelChestUnlockInfo>("_levelChestUnlockInfo");
        StarChestInfo = decoder.ReadSub<StarChestInfo>("_starChestInfo");
    }
}
