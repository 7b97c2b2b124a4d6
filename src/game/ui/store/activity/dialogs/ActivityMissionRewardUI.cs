/*
 * Shows the gift for an event's missions and lets the player claim it. OnOpen takes an
 * ActivityData, fills the reward cards from its config row and picks the button's label by whether
 * a claim is possible now. Claim leaves the decision to ActivityDataHandler and, only when that
 * succeeds, reports it, plays the sound and redraws the progress window behind.
 */
using Http.Data;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.DataHandler;
using OrvoGame.Player;
using OrvoGame.UI.Home.Mission;

namespace OrvoGame.UI.Activity;

/// <summary>The gift for the missions of an event, and how many it still takes.</summary>
public sealed class ActivityMissionRewardUI() : DialogUI(UIDepthMode.Top, 1)
{
    private int[] _rewards = [];

    protected override void OnOpen(object?[] paramsList)
    {
        var activities = PlayerManager.ActivitySys;
        var row = activities.GetActivityCfg(((ActivityData)paramsList[0]!).ID)!;
        _rewards = row.MissionRewardList!;
        // The list is flat, id then count: [101, 2, 205, 1] puts two of 101 on RewardItem1 and one
        // of 205 on RewardItem2.
        foreach (var (i, pair) in _rewards.Chunk(2).Index())
        {
            var card = FindChild($"Dialog/Content/Reward/RewardItem{i + 1}")!;
            card.ShowCard("IconImage", pair[0], pair[1]);
            UIHelper.SetActive(card, "Tick", activities.Info.IsMissRewardClaimed);
        }

        this.SetText("Dialog/ClaimButton/Text", Lang.Get(
            ActivityDataHandler.CanClaimMissionReward() ? TextId.ClaimMissionReward : TextId.GotIt));
        this.AddButton("Dialog/ClaimButton", Claim);
        this.AddButton("Dialog/CloseButton", OnBack);
        var bar = FindChild("Dialog/Content/ProgressBar")!;
        Analyzer.EventDlgMissionReward.Show(bar.ShowProgress("Text", activities.Info.MissionProgress, row.MissionTier));
    }

    protected override void OnClose() => Analyzer.EventDlgMissionReward.ClickClose();

    private void Claim()
    {
        // A refused claim skips all feedback; the dialog closes either way, so the same button
        // serves as a plain confirmation.
        if (ActivityDataHandler.ClaimMissionReward())
        {
            Analyzer.EventDlgMissionReward.ClickClaim(ActivityWidgets.Describe(_rewards));
            AudioManager.PlaySound(Configure.Audio.Home.DailyChestRewardUri);
            ToastHelper.Show(Lang.Get(TextId.EventPresentWaits));
            UIManager.FindUI<ActivityMissionProgressUI>()?.Refresh();
        }

        OnBack();
    }
}
