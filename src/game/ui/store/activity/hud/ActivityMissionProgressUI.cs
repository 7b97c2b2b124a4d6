/*
 * Shows how many missions count towards the event's gift and opens the gift's dialog. MissionUI
 * calls OnMissionClaimed through the listener set in SetMissionUI; that counts the mission, then
 * redraws the bar. ActivityMissionRewardUI calls Refresh after a claim, so the dot and the tick
 * follow.
 */
using Http.Data;
using OrvoFramework.Game;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.UI.Activity;

namespace OrvoGame.UI.Home.Mission;

/// <summary>Counts the missions that are claimed on the event's island, up to their gift.</summary>
public sealed class ActivityMissionProgressUI() : BaseUI(UIDepthMode.Normal, 1)
{
    private ActivityData _activityData = null!;
    /// <summary>
    /// The number of missions that earns the gift, taken from the event's config row.
    /// </summary>
    private int _target;

    private static ActivityInfo Info => PlayerManager.ActivitySys.Info;

    /// <summary>
    /// Without a mission window no listener is set, and the bar then changes only through Refresh.
    /// </summary>
    public void SetMissionUI(MissionUI? missionUi) => missionUi?.SetMissCompleteListener(OnMissionClaimed);

    protected override void OnOpen(object?[] paramsList)
    {
        _activityData = (ActivityData)paramsList[0]!;
        _target = PlayerManager.ActivitySys.GetActivityCfg(_activityData.ID)!.MissionTier;
        this.AddButton("ProgressBar/BoxButton", OpenReward);
        Refresh();
        Analyzer.EventActMission.StatusReward(Info.MissionProgress, _target);
    }

    public void Refresh()
    {
        // ShowProgress caps the value, so 12 of 10 reads as 10/10.
        FindChild("ProgressBar")!.ShowProgress("NumText", Info.MissionProgress, _target);
        SetActive("ProgressBar/BoxButton/RedDot", ActivityDataHandler.CanClaimMissionReward());
        SetActive("ProgressBar/BoxButton/Tick", Info.IsMissRewardClaimed);
    }

    private void OnMissionClaimed()
    {
        // The count must rise before Refresh reads it. When CountMission returns true, the gift's
        // dialog is queued without a tap.
        if (ActivityDataHandler.CountMission())
            OpenReward();
        Refresh();
        MiscHelper.PlayButtonClickActor(FindChild("ProgressBar/BoxButton")!);
        Analyzer.EventActMission.ProgressReward(Info.MissionProgress, _target);
    }

    private void OpenReward()
    {
        UIQueueHelper.Enqueue<ActivityMissionRewardUI>(_activityData);
        Analyzer.ScrEvent.ClickReward(Info.MissionProgress, _target);
    }
}
