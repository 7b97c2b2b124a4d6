using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler.Level;

/// <summary>All that costs or gives something in and around levels. Too few gems change nothing.</summary>
public static class LevelDataHandler
{
    private const int ChestOrbName = 359;
    private const int StarOrbName = 360;
    private const int LuggageOrbName = 46862;
    private const int LostLuggage = 3500001;

    public static bool AddChallengeTime(ChallengeLevel challengeLevel, int price)
    {
        if (challengeLevel.IsOver || !PlayerManager.CostCurrency(CurrencyType.Gem, price))
            return false;
        var seconds = ConfigManager.CoreData.addLevelTime;
        challengeLevel.Record.AddBuyTimeCount();
        challengeLevel.AddTime(seconds);
        Analyzer.ActGemCost.PurchaseChallengeTime(price, seconds);
        EventManager.Send<ChallengeAddTimeEvent>();
        return true;
    }

    /// <summary>Up to the limit; false when nothing is missing.</summary>
    public static bool BuyUserPowersByGem()
    {
        var missing = TalentHelper.CalculateUserPowerLimit() - HomeManager.GetUserPower();
        var cost = missing * ConfigManager.CoreData.gemCostPerUserPower;
        if (missing <= 0 || !PlayerManager.CostCurrency(CurrencyType.Gem, cost))
            return false;
        HomeManager.AddUserPower(missing);
        Analyzer.ActGemCost.Restore_User(cost, missing);
        return true;
    }

    /// <summary>Gives a star mission's reward, once in a run.</summary>
    public static void CheckSubMissionComplete(int levelIndex, int missionIndex)
    {
        if (FindRecord(levelIndex) is not { } record || record.IsMissionCompleted(missionIndex - 1)
            || WorldManager.GetWorld() is not { } world || world.MissionSys.GetMission(missionIndex) is not { } mission)
            return;
        // First, since the reward itself may be what wins the level.
        record.CompleteMission(missionIndex - 1);
        world.GetElementLayer().PushElement(
            mission.Reward, world.GetScreenCenterTileIndex(), true, true, null, StarOrbName);
        world.GetMap().StartShake(-Vector2.UnitX, 0.15f, 0.03f);
    }

    public static void PassNormalLevel(int levelIndex)
    {
        var record = FindRecord(levelIndex)!;
        var hasReward = LevelManager.GetLevelCfgByID(record.ID) is CommonALevelCfgLine { IsReward: true };
        UnlockNewLevel();
        Analyzer.ActLevel.FinishLevel(record.PassCount + 1, record.PlayCount, -1);
        LevelManager.SetDueReward(hasReward ? new DueReward((int)record.ElapsedTime) : null);
        LevelManager.OnCommonLevelPass(record.ID);
        FinishRun(record.ID);
    }

    public static void PassChallengeLevel(int levelIndex)
    {
        var record = FindRecord(levelIndex)!;
        UnlockNewLevel();
        Analyzer.ActLevel.FinishLevel(record.PassCount + 1, record.PlayCount, record.ElapsedTime);
        Analyzer.ScrChallengeLevelFinish.ShowStar(record.PassCount + 1);
        LevelManager.SetDueReward(new DueReward((int)record.ElapsedTime));
        LevelManager.OnChallengeLevelPass(record.ID);
        FinishRun(record.ID);
    }

    /// <summary>An older level opens nothing.</summary>
    public static void UnlockNewLevel()
    {
        if (LevelManager.Info.CurrentLevelIsLastest())
            LevelManager.Info.LatestLevelIndex++;
    }

    public static void FailChallengeLevel(int levelIndex)
    {
        var record = FindRecord(levelIndex)!;
        Analyzer.ActLevel.FailLevel(record.PassCount, record.PlayCount, record.ElapsedTime);
        record.ResetLevel();
        LevelManager.Info.ResetCurrent();
        HomeManager.PushOrb(LostLuggage, 1, LuggageOrbName, LootOrbQuality.Normal, true);
    }

    public static void UnlockLevelChestByGem(LevelChestItemInfo chest)
    {
        if (chest.Status is LevelChestStatus.UnLock or LevelChestStatus.Idle
            || !PlayerManager.CostCurrency(CurrencyType.Gem, chest.GetUnLockChestPrice()))
            return;
        chest.UnLock();
        chest.Status = LevelChestStatus.UnLock;
    }

    public static void CollectLevelChest(LevelChestItemInfo chest)
    {
        if (chest.Status != LevelChestStatus.UnLock)
            return;
        chest.Status = LevelChestStatus.Idle;
        if (ConfigManager.LevelChest[chest.BoxID] is { } row)
            HomeManager.PushOrb(row.ElementID, 1, ChestOrbName, LootOrbQuality.Level2, true);
    }

    /// <summary>Puts the chest of the level just won into a slot, and answers with that or -1.</summary>
    public static int AddLevelChest(int levelId)
    {
        if (LevelManager.Info.DueReward is not { } due)
            return -1;
        if (due.ChestIndex < 0)
            due.ChestIndex = LevelManager.Info.GetLevelChestUnlockInfo().AddLevelChestOnLevelPass(levelId);
        return due.ChestIndex;
    }

    /// <summary>Draws what a won level offers: its chest, the free things, those for gems.</summary>
    public static void SetRandomLevelPassRewards(
        int levelId, CommonALevelCfgLine cfg, int idleChestCount, List<LevelRewardItem> rewardItems) =>
        rewardItems.AddRange(LevelRewardOffer.Draw(levelId, cfg, idleChestCount > 0));

    /// <summary>False, and nothing changes, when the gems are too few or this win has had its reward.</summary>
    /// <param name="selectItems">Its keys are the places of the chosen ones.</param>
    /// <param name="addChestIndex">The slot that the chest is in already, or -1.</param>
    public static bool ClaimCommonLevelRewards(
        List<LevelRewardItem> rewardItems, Dictionary<int, bool> selectItems, int addChestIndex)
    {
        List<LevelRewardItem> chosen = [.. rewardItems.Where((_, place) => selectItems.ContainsKey(place))];
        var total = chosen.Sum(static item => item.SpendPrice);
        if (LevelManager.Info.DueReward is null || (total > 0 && !PlayerManager.CostCurrency(CurrencyType.Gem, total)))
            return false;
        LevelManager.SetDueReward(null);
        LevelRewardOffer.Deliver(chosen, addChestIndex >= 0, total);
        return true;
    }

    private static LevelMapItemInfo? FindRecord(int levelIndex) =>
        LevelManager.GetMapItemInfoByLevelID(LevelInfo.Index2ID(levelIndex));

    private static void FinishRun(int levelId)
    {
        LevelManager.Info.ResetCurrent();
        EventManager.Send(new LevelCompleteEvent(levelId));
        Analyzer.AEO.PassLevel(levelId);
    }
}
