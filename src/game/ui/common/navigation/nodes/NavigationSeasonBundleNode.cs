/*
 * Shows the season bundle's button in the camp while the offer can be shown, and ticks its
 * countdown. The rule acts on the button's parent, so that object, not Master, tells whether the
 * entry is visible. Each change goes to OnVisibleChange, which logs an appearance or closes the
 * offer's window.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.Player.Bundle;
using OrvoGame.Player.IAP;
using OrvoGame.UI.IAP;
using Resource;

namespace OrvoGame.UI;

/// <summary>The bundle of the running event, with the time that is left.</summary>
public sealed class NavigationSeasonBundleNode : NavigationNormalNode
{
    public NavigationSeasonBundleNode(SceneObject master)
        : base(master, static () => Activities.Offer.OpenSeasonBundle(isClick: true))
    {
        ShowWhen(
                static () => WorldHelper.IsCampWorld() && Activities.Offer.SeasonBundleCanShow(),
                master.Parent,
                OnVisibleChange)
            .On<ActivityMissionStateChangeEvent>().On<ActivityStateChangedEvent>().On<ActivityLoadEvent>()
            .On<IAPPurchasesEvent>();
        ShowEffect(ResDefine.SfxHome.EffSeasonBundle);
    }

    private static ActivitySystem Activities => PlayerManager.ActivitySys;

    public override void OnTick(float deltaTime)
    {
        if (Master.Parent!.ActiveSelf)
            Master.SetCountdown("Time/NumText", Activities.Calendar.GetSecondsLeft());
    }

    private static void OnVisibleChange(bool isVisible)
    {
        // When the entry goes, a BundleUI that is still open is closed only if it shows the season
        // bundle; one with another bundle stays.
        if (isVisible)
            Analyzer.ScrCamp.ShowChargeBundle(
                Activities.Offer.GetSeasonBundleID(), Activities.Calendar.GetSecondsLeft());
        else if (UIManager.FindUI<BundleUI>() is { IsClosed: false } offer
            && offer.GetBundleType() == BundleType.SeasonBundle)
            UIQueueHelper.Close(offer);
    }
}
