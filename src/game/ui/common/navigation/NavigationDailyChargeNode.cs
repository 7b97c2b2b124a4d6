/*
 * Sets up the calendar's entry of the bar: a tap queues DailyChargeUI, and the red dot counts 1 or
 * 0. ShowSparkles runs again at each of its two events and decides from the entry's state and
 * today's purchase.
 */
using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.UI.Home;
using OrvoGame.World;
using Resource;

namespace OrvoGame.UI;

/// <summary>The entry of the calendar, which sparkles while today's bundle is to be had. It is kept hidden.</summary>
public sealed class NavigationDailyChargeNode : NavigationNormalNode
{
    private ParticleSfx? _sparkles;

    public NavigationDailyChargeNode(SceneObject master)
        : base(master, static () => UIQueueHelper.Enqueue<DailyChargeUI>())
    {
        IsInFolderAndHasRedDot = true;
        ShowWhen(static () => false);
        Add(new NavigationSpecialChecker(ShowSparkles)).On<WorldStateChangedEvent>().On<DailyChargeStateChangedEvent>();
        CountWith(static () => HomeManager.DailyChargeSys.IsRedDotShow() ? 1 : 0)
            .On<DailyChargeUIOpen>().On<DailyChargeStateChangedEvent>();
    }

    private void ShowSparkles()
    {
        var calendar = HomeManager.DailyChargeSys;
        // The old effect is stopped first, or looped ones would pile up with each event. A hidden
        // entry gets none.
        SfxManager.StopSfx(_sparkles, false);
        _sparkles = Master.ActiveSelf && !calendar.IsDailyChargePurchase(calendar.GetDailyChargeCurrentDay())
            ? SfxManager.PlayParticleSfx(Master, ResDefine.SfxHome.EffMonthlyReward, true)
            : null;
    }
}
