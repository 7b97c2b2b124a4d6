using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler;

/// <summary>Orders a day of the calendar from the store, and delivers it with the gifts that it earns.</summary>
public static class DailyChargeDataHandler
{
    private const int Days = Configure.Home.DAILY_CHARGE_CYCLE_DAYS;

    private static DailyChargeSystem Calendar => HomeManager.DailyChargeSys;

    private static DailyChargeInfo Info => HomeManager.GetDailyChargeInfo();

    /// <summary>Orders the selected day, unless it is bought or out of reach.</summary>
    /// <param name="today">From 1, for the report.</param>
    public static void Buy(int today, string dailyChargeList)
    {
        var day = Calendar.SelectedDay;
        if (Calendar.IsDailyChargePurchase(day) || !Calendar.IsInReach(day))
            return;
        Info.OrderedDay = Info.Turn * Days + day;
        Analyzer.DlgDailyBundle.ClickCharge(Info.Turn + 1, today, dailyChargeList);
        Analyzer.ActCharge.DailyBundle("start", day + 1);
        PlayerManager.IAPSys.BuyProduct(Configure.IAP.DAILY_CHARGE_ID);
    }

    /// <summary>A day of a turn that is over brings its goods, but no mark in the new turn.</summary>
    /// <param name="gameDay">Counted from the first day of play.</param>
    public static void DetachReward(int gameDay)
    {
        var day = gameDay % Days;
        var row = ConfigManager.DailyCharge[day + 1]!;
        Info.OrderedDay = -1;
        DeliverGoods(row);
        HomeManager.AddUserPowerAbsolute(row.Energy);
        if (gameDay / Days == Info.Turn)
            Info.SetPurchase(day);
        for (var level = 0; level < Configure.Home.DAILY_CHARGE_SUM_DAY.Length; level++)
            DispatchSumReward(level);
        EventManager.SendGuarded<DailyChargeFlyEnergyEvent>();
        EventManager.SendGuarded(new DailyChargeStateChangedEvent(day));
        Analyzer.ActCharge.DailyBundle("success", day + 1);
    }

    /// <summary>The orb and the gems of a day.</summary>
    public static void DeliverGoods(DailyChargeCfgLine row)
    {
        HomeManager.PushOrb(row.RewardList, TextId.CalendarGift, LootOrbQuality.Level3, true);
        PlayerManager.AddCurrency(CurrencySourceType.DailyCharge, CurrencyType.Gem, row.Gem);
    }

    /// <summary>Once a turn, when enough days are bought.</summary>
    private static void DispatchSumReward(int level)
    {
        if (Calendar.GetSumDay() < Configure.Home.DAILY_CHARGE_SUM_DAY[level] || Calendar.IsSumRewardGet(level))
            return;
        Info.SumState |= 1 << level;
        HomeManager.PushOrb(Calendar.GetSumRewards()[level], 1, TextId.StarGift, LootOrbQuality.Level3, true);
    }
}
