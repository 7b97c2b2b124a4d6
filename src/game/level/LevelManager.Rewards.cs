/*
 * Books wins in the level's record and pays out what they earn. The two pass methods update the
 * record and count stars. OfferDueReward opens a window while Info.DueReward is set, and
 * ClaimChallengeLevelReward clears it before paying. A sweep reward needs no window: its orb is
 * pushed at once, and _displaySweepReward keeps the news for the level map.
 */
using OrvoFramework.Game;
using OrvoGame.Config.Level;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.Level;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Level;

/// <summary>What a win brings.</summary>
public static partial class LevelManager
{
    private const int ChallengeOrbName = 356;
    private const int SweepOrbName = 359;

    public static void OnCommonLevelPass(int levelID)
    {
        var record = GetMapItemInfoByLevelID(levelID)!;
        // The new stars must be taken before record.OnCommonLevelPass, which merges MissionStatus
        // into MissionHistory and then clears it.
        record.NewMissionCompleteStatus(out var newStars);
        AddStars(newStars);
        record.OnCommonLevelPass();
        if (GetLevelCfgByID(levelID) is not CommonALevelCfgLine { IsReward: true })
            return;
        var place = SweepRewardHelper.GetSweepRewardInfo(levelID, out var rewardID, out var wins, out var needed);
        if (rewardID == 0 || wins < needed)
            return;
        ClaimSweepReward(rewardID);
        SetDisplaySweepReward(levelID, place + 1, rewardID);
    }

    public static void OnChallengeLevelPass(int levelID)
    {
        var record = GetMapItemInfoByLevelID(levelID)!;
        record.OnChallengeLevelPass();
        // PassCount already includes this pass: the second pass gives 2, so the bit is 1 << 1 and
        // AddStars counts one star. After the last pass the record is wiped, but PassCount is put
        // back to the maximum, so the shift still fits.
        AddStars((byte)(1 << (record.PassCount - 1)));
    }

    /// <summary>Once for a win. Without the gems for two it is one.</summary>
    public static bool ClaimChallengeLevelReward(bool bDouble)
    {
        if (Info.DueReward is null || GetCurrentMapItemInfo() is not { } record)
            return false;
        // Cleared and saved before paying, so a second call returns false above. The due reward is
        // gone even when rewardID turns out to be 0.
        SetDueReward(null);
        record.GetChallengePassInfo(out _, out var rewardID, out var doublePrice);
        if (rewardID == 0)
            return false;
        // A price of 0 or less doubles for free. CostCurrency is reached only when doubling was
        // asked for and has a price.
        var isDoubled = bDouble && (doublePrice <= 0 || PlayerManager.CostCurrency(CurrencyType.Gem, doublePrice));
        HomeManager.PushOrb(rewardID, isDoubled ? 2 : 1, ChallengeOrbName, LootOrbQuality.Level2, true);
        return true;
    }

    public static void ClaimSweepReward(int rewardItemID)
    {
        if (rewardItemID == 0)
            return;
        HomeManager.PushOrb(rewardItemID, 1, SweepOrbName, LootOrbQuality.Level1, true);
        // The claim is counted on the current level's record, so CurrentLevelIndex must still
        // point at the level that was won.
        GetCurrentMapItemInfo()?.ClaimeSweepReward();
    }

    /// <summary>For the level map to tell of, the next time it opens.</summary>
    public static void SetDisplaySweepReward(int level, int winCount, int rewardItemID) =>
        _displaySweepReward = new SweepRewardInfo(level, winCount, rewardItemID);

    /// <summary>Both a win and the taking of its reward are saved at once.</summary>
    internal static void SetDueReward(DueReward? reward)
    {
        Info.DueReward = reward;
        PlayerManager.ArchiveSys.OnAutoSaveArchive();
    }

    /// <summary>The window in which the reward of the current level is taken, as long as one is due.</summary>
    internal static void OfferDueReward()
    {
        if (Info.DueReward is not { } due || GetCurrentMapItemInfo() is not { } record)
            return;
        switch (GetCurrentLevelCfg())
        {
            case ChallengeALevelCfgLine:
                record.GetChallengePassInfo(out _, out var rewardID, out var doublePrice);
                var stars = GetLevelStarCount(record.ID);
                UIQueueHelper.Enqueue<ChallengeVictoryUI>(due.Seconds, rewardID, doublePrice, record, stars);
                break;
            case CommonALevelCfgLine row:
                TakeBackChest(due);
                if (row.ID <= Configure.Level.NO_STAR_LEVEL_COUNT)
                    UIManager.OpenUI<GuideLevelRewardUI>(record.ID);
                else
                    UIManager.OpenUI<CommonLevelRewardUI>(record.ID);
                break;
        }
    }

    /// <summary>The picker hands it out as it opens, and is about to open a second time.</summary>
    private static void TakeBackChest(DueReward due)
    {
        Info.GetLevelChestUnlockInfo().GetLevelChestItem(due.ChestIndex)?.Status = LevelChestStatus.Idle;
        // LevelWin.AddLevelChest fills a slot only while this is below 0, so -1 lets the chest be
        // handed out again.
        due.ChestIndex = -1;
    }

    /// <summary>
    /// One bit stands for one star: bits 0b101 add 2 stars, while SetAddStarStatus gets the bits
    /// themselves.
    /// </summary>
    private static void AddStars(byte bits)
    {
        var count = byte.PopCount(bits);
        HomeManager.AddStarCount(count, Configure.Key.From.level);
        PlayerManager.LevelChestSys.AddStar(count);
        PlayerManager.LevelChestSys.SetAddStarStatus(bits);
    }
}
