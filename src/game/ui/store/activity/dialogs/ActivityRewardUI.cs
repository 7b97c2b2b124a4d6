/*
 * Shows the gifts for an event's points, in one of two modes set by the second parameter. As a
 * start dialog, its button ferries the player to the island; otherwise it just closes. OnOpen
 * draws each tier, selects the next one to win and starts the countdown, which OnTick keeps
 * current. Tapping a tier runs Select, which moves the marker and fills the info panel.
 */
using Http.Data;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player;

namespace OrvoGame.UI.Activity;

/// <summary>The gifts for an event's points. When the event starts, its button leads to the island.</summary>
public sealed class ActivityRewardUI() : DialogUI(UIDepthMode.Top, 5)
{
    private ActivityData _activityData = null!;
    private bool _isStart;
    private int[][] _rewards = [];
    private SceneObject[] _rewardList = [];

    public override void OnBack()
    {
        // The two modes report closing in different places: the start dialog here, because leaving
        // by Confirm has its own report, and the collection dialog in OnClose.
        if (_isStart)
            Analyzer.EventDlgStart.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        (_activityData, _isStart) = ((ActivityData)paramsList[0]!, (bool)paramsList[1]!);
        var activities = PlayerManager.ActivitySys;
        var reached = activities.Info.CollectTierIndex;
        var row = activities.GetActivityCfg(_activityData.ID)!;
        _rewards = [.. row.CollectRewardList!.Chunk(2)];
        // ShowTier reads _rewards and Select walks _rewardList, so these steps must keep their
        // order. Tiers below the reached index get a tick.
        _rewardList = [.. _rewards.Select((_, tier) => ShowTier(tier, tier < reached))];
        // With five gifts, a reached index of 2 selects the third, the next to win. An index of 5
        // is held at 4, so the last stays selected when all are won.
        Select(Math.Min(reached, _rewards.Length - 1));

        // Fills the countdown at once instead of leaving it until the first tick.
        OnTick(0);
        this.SetText("Dialog/EventName", Lang.Get(row.NameID));
        this.SetText("Dialog/Button/Text", Lang.Get(_isStart ? TextId.LetsGo : TextId.GotIt));
        this.AddButton("Dialog/Button", Confirm);
        this.AddButton("Dialog/CloseButton", OnBack);
        var progress = FindChild("Dialog/Content/ProgressBar")!
            .ShowProgress("Text", activities.Info.CollectProgress, activities.Island.GetCollectTarget());
        activities.Info.IsGreeted = true;
        if (_isStart)
            Analyzer.EventDlgStart.Show(_activityData.GetEndDeltaTime());
        else
            Analyzer.EventDlgCollection.Show(reached, progress);
    }

    protected override void OnClose()
    {
        if (!_isStart)
            Analyzer.EventDlgCollection.ClickClose();
    }

    protected override void OnTick(float deltaTime) =>
        this.SetCountdown("Dialog/Content/Time/Text", _activityData.GetEndDeltaTime());

    private SceneObject ShowTier(int tier, bool isReached)
    {
        var item = FindChild($"Dialog/Content/Reward/Item{tier + 1}")!;
        item.ShowReward(_rewards[tier][0], _rewards[tier][1]);
        UIHelper.SetActive(item, "Tick", isReached);
        item.AddButton(() => Select(tier));
        return item;
    }

    private void Select(int tier)
    {
        foreach (var (i, item) in _rewardList.Index())
            UIHelper.SetActive(item, "Indicate", i == tier);
        var id = _rewards[tier][0];
        var info = FindChild("Dialog/Content/Info")!;
        info.ShowThing("IconImage", id);
        info.SetText("TitleText", WorldHelper.GetElementOrNpcName(id));
        // Exactly one of the two texts is visible: WorkerText for an NPC, Text for the rest.
        UIHelper.SetActive(info, "Text", !WorldHelper.IsNpc(id));
        UIHelper.SetActive(info, "WorkerText", WorldHelper.IsNpc(id));
        // An id without an Element row writes no description; for an NPC that text is hidden
        // anyway.
        if (ConfigManager.Element[id] is { } element)
            info.SetText("Text", Lang.Get(element.DescribeID));
    }

    private void Confirm()
    {
        // The dialog is closed before the trip begins. The reports travel in the callback, so
        // Ferry decides when they are sent.
        UIQueueHelper.Close(this);
        if (_isStart)
            Ferry.ToIsland(_activityData, () =>
            {
                Analyzer.ScrEvent.ShowFrom("start");
                Analyzer.EventDlgStart.ClickStart(_activityData.GetEndDeltaTime());
            });
    }
}
