/*
 * Passes daily resets and completions on to the home systems, and delivers the next day of the
 * purchase calendar without a payment.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Home;

namespace OrvoGame;

internal static class DailyCheats
{
    public static void OnRestDailyReward() => HomeManager.DailySys.ResetDailyReward();

    public static void OnCompleteDailyTasks() => HomeManager.DailyTaskSys.CompleteAllDailyTask();

    /// <summary>The first day of the calendar that isn't bought, or else its first.</summary>
    public static void OnDailyChargeAddOne()
    {
        var day = Enumerable.Range(0, Configure.Home.DAILY_CHARGE_CYCLE_DAYS)
            .FirstOrDefault(static day => !HomeManager.DailyChargeSys.IsDailyChargePurchase(day));
        // Days count from 0 but rows from 1, so day 0 takes row 1. Without a row nothing is
        // delivered or marked.
        if (ConfigManager.DailyCharge[day + 1] is not { } row)
            return;
        DailyChargeDataHandler.DeliverGoods(row);
        // Marked before the event goes out, so that its listeners find the day already bought.
        HomeManager.GetDailyChargeInfo().SetPurchase(day);
        EventManager.SendGuarded(new DailyChargeStateChangedEvent(day));
    }
}
