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

    /// <summary>Going on with that run is free: the player hasn't left it, or it can't be won any more.</summary>
    public bool IsRunPaid { get; set; }

    public LevelChestUnlockInfo LevelChestUnlockInfo { get; set; } = new();
    public StarChestInfo StarChestInfo { get; set; } = new();
    public DueReward? DueReward { get; set; }

    public static int Index2ID(int index) => index + 1;

    public static int ID2Index(int id) => id - 1;

    public int GetCurrentLevelID() => Index2ID(CurrentLevelIndex);

    public int GetLastestLevelID() => Index2ID(LatestLevelIndex);

    public bool CurrentLevelIsLastest() => CurrentLevelIndex == LatestLevelIndex;

    public LevelChestUnlockInfo GetLevelChestUnlockInfo() => LevelChestUnlockInfo;

    /// <summary>A world that is still loaded goes on in the old record, which is no longer saved.</summary>
    public void ResetCurrent() => (CurrentWordInfo, IsRunPaid) = (new WorldInfo(), false);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("CurrentLevelIndex", CurrentLevelIndex);
        encoder.Write("LatestLevelIndex", LatestLevelIndex);
        encoder.WriteSub("MapInfo", MapInfo);
        encoder.WriteSub("CurrentWordInfo", CurrentWordInfo);
        encoder.Write("IsRunPaid", IsRunPaid);
        encoder.WriteSub("_levelChestUnlockInfo", LevelChestUnlockInfo);
        encoder.WriteSub("_starChestInfo", StarChestInfo);
        DueReward?.Encode(encoder);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        CurrentLevelIndex = decoder.Read("CurrentLevelIndex", CurrentLevelIndex);
        LatestLevelIndex = decoder.Read("LatestLevelIndex", LatestLevelIndex);
        MapInfo = decoder.ReadSub<LevelMapInfo>("MapInfo");
        CurrentWordInfo = decoder.ReadSub<WorldInfo>("CurrentWordInfo");
        IsRunPaid = decoder.Read("IsRunPaid", false);
        LevelChestUnlockInfo = decoder.ReadSub<LevelChestUnlockInfo>("_levelChestUnlockInfo");
        StarChestInfo = decoder.ReadSub<StarChestInfo>("_starChestInfo");
        DueReward = DueReward.Decode(decoder);
    }
}
