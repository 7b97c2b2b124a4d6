using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config.Level;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.Level;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Level;

/// <summary>
/// What a win brings. The level's controller books it when the goal is reached. From then on its reward is due, also
/// after a quit: a window offers it, and the player takes it.
/// </summary>
public static class LevelWin
{
    private static LevelInfo Info => LevelManager.Info;

    public static void BookNormalLevel(LevelMapItemInfo record)
    {
        var row = (CommonALevelCfgLine)LevelManager.GetLevelCfgByID(record.ID)!;
        var plays = record.PlayCount;
        OpenNextLevel();
        SetDueReward(row.IsReward
            ? new DueReward((int)record.ElapsedTime) { Things = LevelRewardOffer.Draw(row) }
            : null);
        AddStars(record.NewStars);
        record.OnCommonLevelPass();
        if (row.IsReward)
            GiveForRepeatedWins(record, row);
        Info.ResetCurrent();
        Analyzer.ActLevel.FinishLevel(record.PassCount, plays, -1);
        Announce(record.ID);
    }

    public static void BookChallenge(LevelMapItemInfo record)
    {
        var (plays, seconds) = (record.PlayCount, record.ElapsedTime);
        OpenNextLevel();
        SetDueReward(new DueReward((int)seconds));
        record.OnChallengeLevelPass();
        AddStars((byte)(1 << (record.PassCount - 1)));
        Info.ResetCurrent();
        Analyzer.ActLevel.FinishLevel(record.PassCount, plays, seconds);
        Analyzer.ScrChallengeLevelFinish.ShowStar(record.PassCount);
        Announce(record.ID);
    }

    /// <summary>Opens the window in which the reward of the current level is taken, as long as one is due.</summary>
    public static void OfferReward()
    {
        if (Info.DueReward is not { } due || LevelManager.GetCurrentMapItemInfo() is not { } record)
            return;
        switch (LevelManager.GetCurrentLevelCfg())
        {
            case ChallengeALevelCfgLine:
                var (prize, doublePrice) = record.GetChallengePrize();
                UIQueueHelper.Enqueue<ChallengeVictoryUI>(
                    due.Seconds, prize, doublePrice, LevelManager.GetLevelStarCount(record.ID));
                break;
            case CommonALevelCfgLine row:
                due.Things ??= LevelRewardOffer.Draw(row);
                TakeBackChest(due);
                if (row.ID <= Configure.Level.NO_STAR_LEVEL_COUNT)
                    UIManager.OpenUI<GuideLevelRewardUI>(record.ID);
                else
                    UIManager.OpenUI<CommonLevelRewardUI>(record.ID);
                break;
        }
    }

    /// <summary>Puts the chest of the level just won into a slot, and answers with that or -1.</summary>
    public static int AddLevelChest(int levelId)
    {
        if (Info.DueReward is not { } due)
            return -1;
        if (due.ChestIndex < 0)
            due.ChestIndex = Info.GetLevelChestUnlockInfo().AddLevelChestOnLevelPass(levelId);
        return due.ChestIndex;
    }

    /// <summary>False, and nothing changes, when the gems are too few or this win has had its reward.</summary>
    /// <param name="isChestInSlot">Else a chosen chest goes to the camp.</param>
    public static bool TakeRewards(List<LevelRewardItem> chosen, bool isChestInSlot)
    {
        var price = chosen.Sum(static item => item.SpendPrice);
        if (Info.DueReward is null || (price > 0 && !PlayerManager.CostCurrency(CurrencyType.Gem, price)))
            return false;
        SetDueReward(null);
        LevelRewardOffer.Deliver(chosen, isChestInSlot, price);
        return true;
    }

    /// <summary>Once for a win. Without the gems for two it is one.</summary>
    public static bool TakeChallengePrize(bool isDouble)
    {
        if (Info.DueReward is null || LevelManager.GetCurrentMapItemInfo() is not { } record)
            return false;
        SetDueReward(null);
        var (prize, doublePrice) = record.GetChallengePrize();
        if (prize == 0)
            return false;
        var isDoubled = isDouble && (doublePrice <= 0 || PlayerManager.CostCurrency(CurrencyType.Gem, doublePrice));
        HomeManager.PushOrb(prize, isDoubled ? 2 : 1, TextId.ChallengeReward, LootOrbQuality.Level2, true);
        return true;
    }

    /// <summary>An older level opens nothing.</summary>
    private static void OpenNextLevel()
    {
        if (Info.CurrentLevelIsLastest())
            Info.LatestLevelIndex++;
    }

    /// <summary>Both a win and the taking of its reward are saved at once.</summary>
    private static void SetDueReward(DueReward? reward)
    {
        Info.DueReward = reward;
        PlayerManager.ArchiveSys.OnAutoSaveArchive();
    }

    private static void AddStars(byte bits)
    {
        var count = byte.PopCount(bits);
        HomeManager.AddStarCount(count, Configure.Key.From.level);
        PlayerManager.StarChestSys.AddStar(count);
        PlayerManager.StarChestSys.SetAddStarStatus(bits);
    }

    /// <summary>Goes to the camp by itself; the level map tells of it.</summary>
    private static void GiveForRepeatedWins(LevelMapItemInfo record, CommonALevelCfgLine row)
    {
        var place = SweepRewardHelper.GetSweepRewardInfo(
            row.SweepReward, record.PassCount, record.SweepClaimIndex, out var gift, out var wins, out var needed);
        if (gift == 0 || wins < needed)
            return;
        HomeManager.PushOrb(gift, 1, TextId.LevelTreasure, LootOrbQuality.Level1, true);
        record.ClaimeSweepReward();
        LevelManager.SetDisplaySweepReward(record.ID, place + 1, gift);
    }

    private static void Announce(int levelId)
    {
        EventManager.SendGuarded(new LevelCompleteEvent(levelId));
        Analyzer.AEO.PassLevel(levelId);
    }

    /// <summary>The window hands it out as it opens, and is about to open a second time.</summary>
    private static void TakeBackChest(DueReward due)
    {
        Info.GetLevelChestUnlockInfo().GetLevelChestItem(due.ChestIndex)?.Status = LevelChestStatus.Idle;
        due.ChestIndex = -1;
    }
}
