/*
 * Links the tutorial's steps to the goal banner. A step that starts may queue a goal through
 * HeadUpDataHandler, whose event, like the loading or unloading of a world, leads to Refresh. That
 * gives the current world's goals to the mission handler and shows the first one. When the shown
 * mission completes, its goal leaves the queue, the banner plays its finish, and ShowNext looks at
 * the queue again. Startup must run before Instance is used, and Shutdown ends the subscriptions.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Data.Behavior;
using OrvoGame.DataHandler.Guide;
using OrvoGame.DataHandler.Guide.HeadUp;
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Mission;

namespace OrvoGame.Guide;

/// <summary>Puts the goals that steps of the tutorial set on the banner, and counts for them.</summary>
public sealed class HeadUpGuideManager : IDisposable
{
    private readonly Subscriptions _events = new();
    private readonly MissionHandler _missionHandler = new(null);
    private GuideHeadUpUI? _curHeadUpUI;
    private MissionInfo? _curDisplayedMission;

    private HeadUpGuideManager()
    {
        _events.On<GuideStepStartEvent>(OnGuideStepStart);
        _events.On<LoadWorldEvent>(Refresh);
        _events.On<UnloadWorldEvent>(Refresh);
        _events.On<AppendHeadUpEvent>(Refresh);
        _events.On<MissionCompleteEvent>(OnMissionComplete);
    }

    public static HeadUpGuideManager Instance { get; private set; } = null!;

    public static void Startup() => Instance = new HeadUpGuideManager();

    public static void Shutdown()
    {
        Instance.Dispose();
        Instance = null!;
    }

    /// <summary>Its goal stays in the save.</summary>
    public void CloseHeadUp()
    {
        // The fields are emptied before the UI closes, so code that runs during the closing finds
        // no current banner.
        var banner = _curHeadUpUI;
        (_curHeadUpUI, _curDisplayedMission) = (null, null);
        UIManager.CloseUI(banner);
    }

    public void Dispose()
    {
        _events.Dispose();
        _missionHandler.Dispose();
    }

    private static void OnGuideStepStart(GuideStepStartEvent evt)
    {
        // Rows without a positive MissionID set no goal, and neither do those whose goal is
        // reached already.
        if (ConfigManager.Guide[evt.GuideID] is { MissionID: > 0 } step && !IsReached(step.MissionID))
            HeadUpDataHandler.Enqueue(step.TitleName, step.TitlePraise, step.TitleEffect, step.MissionID);
    }

    /// <summary>A player who is ahead of the tutorial may have nothing left to do it with a second time.</summary>
    private static bool IsReached(int missionId)
    {
        // This goal has no count to compare; it holds as soon as the Missions lesson has been
        // started, finished or not.
        if (missionId == Configure.Guide.DO_MISSION_GOAL)
            return !GuideManager.IsGuideGroupNotStart(Lesson.Missions);
        var mission = new MissionInfo(Configure.Mission.HEAD_UP_GUIDE_MISSION_INDEX, missionId);
        // Merges are counted from the player's recorded behaviour, other types by their start
        // count. With a needed count of 3, a player who has 3 or more gets no banner.
        var count = mission.Type == MissionType.MergeElement
            ? BehaviorDataManager.Instance.GetItemMergeTime(mission.ParamID)
            : MissionRules.GetStartCount(mission);
        return count >= mission.CollectMaxCount;
    }

    private void Refresh(BaseEvent evt)
    {
        UpdateMissionHandler();
        UpdateDisplayedHeadUp();
    }

    /// <summary>
    /// Where the world has no queue, the handler gets null instead of a list.
    /// </summary>
    private void UpdateMissionHandler() => _missionHandler.SetMissionList(
        HeadUpDataHandler.GetCurrentContextHeadUpQueue()?.Select(static goal => goal.Mission).ToArray());

    private void UpdateDisplayedHeadUp()
    {
        var head = HeadUpDataHandler.Peek();
        // The same goal keeps its banner untouched. Two nulls also match, so nothing happens when
        // no goal is shown and none is queued.
        if (head?.Mission.ID == _curDisplayedMission?.ID)
            return;
        CloseHeadUp();
        if (head is null)
            return;
        _curDisplayedMission = head.Mission;
        _curHeadUpUI = UIManager.OpenUI<GuideHeadUpUI>(
            head.TitleEffect, head.TitleName, head.TitlePraise, head.Mission);
        // A goal that is already done when it appears is completed here, without waiting for an
        // event.
        if (head.Mission.IsDone())
            DisplayedMissionComplete(head.Mission.ID);
    }

    private void OnMissionComplete(MissionCompleteEvent evt)
    {
        if (evt.MissionID == _curDisplayedMission?.ID)
            DisplayedMissionComplete(evt.MissionID);
    }

    private void DisplayedMissionComplete(int missionId)
    {
        // Taken out before ShowNext peeks, or the finished goal would be shown again.
        HeadUpDataHandler.Dequeue(missionId);
        UpdateMissionHandler();
        // A banner that is gone or closed can't play its finish, so the next goal follows at once.
        if (_curHeadUpUI is { IsClosed: false } banner)
            banner.Finish(ShowNext);
        else
            ShowNext();
    }

    private void ShowNext()
    {
        // Also forgets the shown mission, so the comparison by ID starts afresh.
        CloseHeadUp();
        UpdateDisplayedHeadUp();
    }
}
