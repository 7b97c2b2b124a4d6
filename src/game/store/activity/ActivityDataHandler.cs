using Http.Data;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.Activity;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler;

/// <summary>What an event gives and sells. Gifts go to the camp, purchases to the island.</summary>
public static class ActivityDataHandler
{
    private static ActivitySystem Activities => PlayerManager.ActivitySys;

    private static ActivityCfgLine? Row => Activities.GetActivityCfg(Activities.Info.ActivityID);

    /// <summary>Returns the gift of each tier that the points have reached.</summary>
    public static (int ID, int Count)[] Collect(int points)
    {
        var before = Activities.Info.CollectTierIndex;
        if (!Activities.Island.Collect(points))
            return [];
        var won = Row!.CollectRewardList!.Chunk(2).Take(before..Activities.Info.CollectTierIndex)
            .Select(static pair => (pair[0], pair[1])).ToArray();
        foreach (var (id, count) in won)
            HomeManager.PushOrb(id, count, TextId.EventReward, LootOrbQuality.Level2, true);
        return won;
    }

    /// <summary>Counts a claimed mission. True for the one that wins the missions' gift.</summary>
    public static bool CountMission()
    {
        Activities.Info.MissionProgress++;
        EventManager.SendGuarded<ActivityMissionStateChangeEvent>();
        return Activities.Info.MissionProgress == Row?.MissionTier;
    }

    public static bool CanClaimMissionReward() => IsMissionRewardDue(Activities.Info.MissionProgress);

    public static bool ClaimMissionReward() => ClaimMissionReward(Activities.Info.MissionProgress);

    /// <summary>For an island that is given up: missions that are done there, but not claimed, count, too.</summary>
    public static void ClaimLastMissionReward() => ClaimMissionReward(
        Activities.Info.MissionProgress
        + Activities.Info.WorldInfo.MissionSysInfo.MissionList.Count(static mission => mission?.IsDone() == true));

    /// <summary>What was bought for an island that is given up, and still waits there.</summary>
    public static void BringPurchasesHome()
    {
        var orbs = Activities.Info.WorldInfo.LootOrbInfo;
        foreach (var orb in orbs.LootOrbInfoList.FindAll(IsBought))
        {
            orbs.RemoveLootOrb(orb);
            // What only islands have could never be got rid of at home.
            orb.ItemList.RemoveAll(static item => ConfigManager.Element[item.ID] is { ChainID: 0 });
            if (orb.ItemList.Count > 0)
                HomeManager.PushOrb(orb.ItemList, orb.NameID, orb.Quality);
        }

        static bool IsBought(LootOrbInfo orb) => orb.NameID == TextId.EventShop
            || ConfigManager.Bundle.GetLineList().Values.Any(bundle => bundle.NameID == orb.NameID);
    }

    private static bool IsMissionRewardDue(int missions) =>
        !Activities.Info.IsMissRewardClaimed && missions >= Row?.MissionTier;

    private static bool ClaimMissionReward(int missions)
    {
        if (!IsMissionRewardDue(missions))
            return false;
        Activities.Info.IsMissRewardClaimed = true;
        HomeManager.PushOrb(Row!.MissionRewardList, TextId.EventMissions, LootOrbQuality.Normal, true);
        return true;
    }

    /// <summary>Pays when the server agrees, which it does once.</summary>
    public static void ClaimRankReward(ActivityData data, ActivityRankRewardCfgLine tier) => ActivityHelper.Claim(
        data.ID,
        () =>
        {
            Activities.Calendar.MarkClaimed(data.ID);
            HomeManager.PushOrb(tier.RewardList, TextId.EventReward, LootOrbQuality.Level1, true);
            PlayerManager.ArchiveSys.SaveDuringPlay();
            AudioManager.PlaySound(Configure.Audio.Home.DailyChestRewardUri);
        },
        static _ => ToastHelper.Show(Lang.Get(TextId.TryAgain)));

    /// <summary>Nothing is sold for an island that is about to be left for good.</summary>
    public static bool BuyActivity(int index, ActivityShopCfgLine cfg, int activityId)
    {
        if (activityId != Activities.Info.ActivityID || WorldManager.GetWorld() is null
            || Activities.Info.ShopItemInfoList?.ElementAtOrDefault(index) is not { Balance: not 0 } stock)
            return false;
        if (!Activities.Island.IsRunning())
        {
            ActivitySystem.TellOfEnd();
            return false;
        }

        var item = cfg.ItemList[index];
        if (!PlayerManager.CostCurrency(CurrencyType.Gem, item.Cost))
        {
            Analyzer.EventDlgShop.ClickItem(stock.ID, false);
            return false;
        }
        if (stock.Balance > 0)
            stock.Balance--;
        int[] pairs = [item.DetailID, 1, .. (item.ContainIDList ?? []).SelectMany(static id => new[] { id, 1 })];
        Activities.Island.PushOrb(pairs, TextId.EventShop, LootOrbQuality.Level3, false);
        EventManager.SendGuarded<ActivityShopBuyEvent>();
        Analyzer.EventDlgShop.ClickItem(stock.ID, true);
        Analyzer.ActGemCost.PurchaseEventItem(item.Cost, activityId, stock.ID);
        return true;
    }
}
