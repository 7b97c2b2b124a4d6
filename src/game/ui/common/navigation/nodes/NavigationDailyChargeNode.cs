/*
 * Sets up the calendar button with a visibility rule that is constantly false, so the first check
 * hides it. Sparkles and count still follow their events, but a hidden button gets no effect and
 * does not light the folder's dot.
 */
using OrvoGame.Home;
using OrvoGame.UI.Home;
using OrvoGame.World;
using Resource;

namespace OrvoGame.UI;

/// <summary>The entry of the calendar, which sparkles while today's bundle is to be had. It is kept hidden.</summary>
public sealed class NavigationDailyChargeNode : NavigationNormalNode
{
    public NavigationDailyChargeNode(SceneObject master)
        : base(master, static () => UIQueueHelper.Enqueue<DailyChargeUI>())
    {
        IsInFolderAndHasRedDot = true;
        // Added before the sparkles, because checks run in order and ShowSparkles reads the
        // ActiveSelf that this one sets.
        ShowWhen(static () => false);
        Add(new NavigationSpecialChecker(ShowSparkles)).On<WorldStateChangedEvent>().On<DailyChargeStateChangedEvent>();
        CountWith(static () => HomeManager.DailyChargeSys.IsRedDotShow() ? 1 : 0)
            .On<DailyChargeUIOpen>().On<DailyChargeStateChangedEvent>();
    }

    private void ShowSparkles()
    {
        var calendar = HomeManager.DailyChargeSys;
        var isOnOffer = Master.ActiveSelf && !calendar.IsDailyChargePurchase(calendar.GetDailyChargeCurrentDay());
        ShowEffect(isOnOffer ? ResDefine.SfxHome.EffMonthlyReward : null);
    }
}
