/*
 * Runs the screen over the event's island. OnOpen also opens the mission windows, builds the
 * collect bar and listens for the events that change the shop's red dot or the bundle offer;
 * OnClose takes the mission windows down again. OnTick renews the countdowns and, at intervals,
 * syncs the score or sends the player home when the network is gone or the event is over.
 */
using Http.Data;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.UI.Home.Mission;
using OrvoGame.World;

namespace OrvoGame.UI.Activity;

/// <summary>What lies over the event's island. Now and then it reports the score, or takes the player home.</summary>
public sealed class ActivityMainUI() : BaseUI(UIDepthMode.Top, 0)
{
    private ActivityData _activityData = null!;
    /// <summary>
    /// Seconds since the last periodic check; it keeps growing while the world is paused.
    /// </summary>
    private float _scoreElapseTime;

    private static ActivitySystem Activities => PlayerManager.ActivitySys;

    /// <summary>
    /// Counts as 0 when there is no world.
    /// </summary>
    private static int Score => WorldManager.GetWorld()?.GetPoint() ?? 0;

    protected override void OnOpen(object?[] paramsList)
    {
        _activityData = (ActivityData)paramsList[0]!;
        CurrencyHelper.ShowCurrencyMode(CurrencyUI.CurrencyBarMode.All);
        var missions = UIManager.OpenUI<MissionUI>();
        // MissionUI is opened first because the progress window needs it to hear of claimed
        // missions. Either may be null; then the link is simply not made.
        UIManager.OpenUI<ActivityMissionProgressUI>(_activityData)?.SetMissionUI(missions);

        var collectBar = new ActivityCollectBar(FindChild("Content/Collect/Collect")!, _activityData);
        // The bar is kept in no field; the listener's delegate is what holds on to it.
        Listen<ActivityCollectEvent>(collectBar.OnCollect);
        this.AddButton("Content/Rank/Rank", OpenLeaderBoard);
        this.AddButton("Shop", OpenShop);
        this.AddButton("Back", Leave);
        this.AddButton(
            "Content/SeasonBundle/SeasonBundle", static () => Activities.Offer.OpenSeasonBundle(isClick: true));
        // The listeners below answer only to changes, so both displays are filled once by hand.
        CountOffers();
        ShowOffer();
        Activities.Island.SyncScore(_activityData.ID);
        Analyzer.EventActRank.StatusRank(Score);

        Listen<ActivityShopBuyEvent>(CountOffers);
        Listen<PlayerCurrencyChangedEvent>(CountOffers);
        Listen<IAPPurchasesEvent>(ShowOffer);
        Listen<ActivityMissionStateChangeEvent>(ShowOffer);
    }

    protected override void OnClose()
    {
        // Sends the score once more on the way out, so points won since the last periodic sync are
        // not left waiting.
        Activities.Island.SyncScore(_activityData.ID);
        UIManager.CloseUI<ActivityMissionProgressUI>();
        UIManager.CloseUI<MissionUI>();
    }

    protected override void OnTick(float deltaTime)
    {
        var left = _activityData.GetEndDeltaTime();
        this.SetCountdown("Content/Collect/Time/Text", left);
        this.SetCountdown("Content/SeasonBundle/SeasonBundle/Time/NumText", left);

        // The island stands still behind a dialog, which is left in peace, and behind the curtain of a leave.
        _scoreElapseTime += deltaTime;
        // A missing world gives null, which differs from false and so counts as paused. The timer
        // is not reset on this path, so an overdue check runs on the first tick after the pause.
        if (_scoreElapseTime <= Configure.Activity.UPDATE_SCORE_TIME || WorldManager.GetWorld()?.IsPause() != false)
            return;
        _scoreElapseTime = 0;
        // The network is tested first, since a sync needs it. With a network, a running event
        // syncs its score, and an event no longer enabled sends the player home without the
        // notice.
        if (!ActivitySystem.IsNetWorkEnable())
            Ferry.LeaveIsland(ActivitySystem.TellOfNoNetwork);
        else if (_activityData.IsEnable())
            Activities.Island.SyncScore(_activityData.ID);
        else
            Ferry.LeaveIsland();
    }

    private void CountOffers() => FindChild("Shop").SetRedDot(Activities.Island.GetShopEnableCount());

    private void ShowOffer() => SetActive("Content/SeasonBundle", Activities.Offer.SeasonBundleCanShow());

    private void OpenLeaderBoard()
    {
        UIQueueHelper.Enqueue<ActivityLeaderBoardUI>(_activityData.ID);
        Analyzer.ScrEvent.ClickRank();
    }

    private void OpenShop()
    {
        UIQueueHelper.Enqueue<ActivityShopUI>(_activityData.ID);
        Analyzer.ScrEvent.ClickShop(Activities.Island.GetShopEnableCount());
    }

    private void Leave()
    {
        // Reported before the leave, because Score reads the world that the player is about to
        // quit.
        Analyzer.ScrEvent.ClickCamp(
            Score, Activities.Info.MissionProgress, Activities.GetActivityCfg(_activityData.ID)!.MissionTier,
            Activities.Info.CollectTierIndex, HomeManager.GetUserPower());
        Analyzer.ScrCamp.ShowFrom($"active_{_activityData.ID}");
        Ferry.LeaveIsland();
    }
}
