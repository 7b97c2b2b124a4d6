using OrvoFramework.Core.Archive;
using OrvoGame.Config.Level;

namespace OrvoGame.Level;

/// <summary>The slots in which chests from levels wait. A collected one stays until it is replaced.</summary>
public sealed class LevelChestUnlockInfo : IArchiveInfo
{
    /// <summary>One for each slot that was ever filled.</summary>
    public List<LevelChestItemInfo> Items { get; } = [];

    /// <summary>Chests that aren't collected yet.</summary>
    public int GetLevelChestValidCount() => Items.Count - CountOf(LevelChestStatus.Idle);

    /// <summary>Room for new chests.</summary>
    public int GetIdleChestCount() => Configure.Level.MAX_CHEST_COUNT - GetLevelChestValidCount();

    public int GetUnlockedCount() => CountOf(LevelChestStatus.UnLock);

    public LevelChestItemInfo? GetLevelChestItem(int index) => index >= 0 && index < Items.Count ? Items[index] : null;

    public LevelChestItemInfo? GetUnLockingItem() =>
        Items.Find(static chest => chest.Status == LevelChestStatus.UnLocking);

    /// <returns>The slot, or -1 when there is no room or the level is a challenge.</returns>
    public int AddLevelChestOnLevelPass(int levelID) =>
        LevelManager.GetLevelCfgByID(levelID) is CommonALevelCfgLine cfg
            ? AddLevelChestItem(new LevelChestItemInfo { LevelID = levelID, BoxID = cfg.BoxReward })
            : -1;

    /// <returns>The slot, or -1 when there is no room.</returns>
    public int AddLevelChestItem(LevelChestItemInfo chest)
    {
        if (GetIdleChestCount() < 1)
            return -1;
        var slot = Items.FindIndex(static item => item.Status == LevelChestStatus.Idle);
        if (slot < 0)
            Items.Add(chest);
        else
            Items[slot] = chest;
        return Items.IndexOf(chest);
    }

    /// <summary>True when the chest's time is up.</summary>
    public bool TickSec(int seconds)
    {
        var chest = GetUnLockingItem();
        chest?.TickSec(seconds);
        return chest?.Status == LevelChestStatus.UnLock;
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("_useCount", Items.Count);
        if (Items.Count > 0)
            encoder.WriteSubArray("_items", Items.ToArray());
    }

    public void Decode(ArchiveDecoder decoder)
    {
        var useCount = Math.Min(decoder.Read("_useCount", 0), Configure.Level.MAX_CHEST_COUNT);
        Items.Clear();
        if (useCount > 0)
            Items.AddRange(decoder.ReadSubList<LevelChestItemInfo>("_items").Take(useCount));
    }

    private int CountOf(LevelChestStatus status)
    {
        var count = 0;
        foreach (var chest in Items)
            if (chest.Status == status)
                count++;
        return count;
    }
}
