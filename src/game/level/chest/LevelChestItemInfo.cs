/*
 * Holds one chest won in a level, together with the countdown that opens it. UnLock turns a locked
 * chest into one that is UnLocking and loads its seconds from the config row, and TickSec counts
 * them down until the status is UnLock. LevelChestUnlockInfo keeps the chests in slots and passes
 * the tick on to the one that is UnLocking.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Config;
using OrvoGame.Config.Level;

namespace OrvoGame.Level;

public sealed class LevelChestItemInfo : IArchiveInfo
{
    public LevelChestStatus Status { get; set; }
    public int RemainTime { get; set; }
    public int LevelID { get; set; } = -1;
    public int BoxID { get; set; }

    public LevelChestCfgLine? GetCfg() => ConfigManager.LevelChest[BoxID];

    /// <summary>Starts the timer of a locked chest.</summary>
    public void UnLock()
    {
        if (Status != LevelChestStatus.Lock)
            return;
        Status = LevelChestStatus.UnLocking;
        // Without a config row the time is 0, so the next tick opens the chest.
        RemainTime = GetCfg()?.UnLockTime ?? 0;
    }

    /// <summary>
    /// The status isn't checked here: call it for a chest that is UnLocking, since RemainTime is 0
    /// in a new locked one.
    /// </summary>
    public void TickSec(int seconds)
    {
        RemainTime -= seconds;
        if (RemainTime < 1)
            Status = LevelChestStatus.UnLock;
    }

    /// <summary>The share of the time that has passed.</summary>
    public float GetProgress() => Status switch
    {
        LevelChestStatus.UnLock => 1,
        LevelChestStatus.Lock => 0,
        _ => GetCfg() is { UnLockTime: > 0 } cfg ? 1 - (float)RemainTime / cfg.UnLockTime : 0,
    };

    /// <summary>
    /// A locked chest answers with its full time from the config, because RemainTime is only filled
    /// by UnLock.
    /// </summary>
    public int GetRemainTime() => Status switch
    {
        LevelChestStatus.UnLock => 0,
        LevelChestStatus.Lock => GetCfg()?.UnLockTime ?? 0,
        _ => RemainTime,
    };

    public int GetUnLockChestPrice() => GetCfg()?.UnLockPrice ?? 0;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("Status", (byte)Status);
        encoder.WriteMinor("RemainTime", RemainTime);
        encoder.Write("LevelID", LevelID);
        encoder.Write("BoxID", BoxID);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Status = (LevelChestStatus)decoder.Read("Status", (byte)Status);
        RemainTime = decoder.Read("RemainTime", RemainTime);
        LevelID = decoder.Read("LevelID", LevelID);
        BoxID = decoder.Read("BoxID", BoxID);
    }
}
