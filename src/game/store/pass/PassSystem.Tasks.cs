/*
 * Keeps the two task lists, pays points for finished tasks and opens new ones as time passes. The
 * CheckUpdate methods compare the clock with the saved state and do nothing if no task is due.
 * Every change of a list ends in UpdateMissionHandler, so that the handler follows the current
 * tasks. Payment goes through AddPoint, which ignores points unless the season is active.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Helper;
using OrvoGame.World.Mission;
using static OrvoGame.Configure.Pass;

namespace OrvoGame.Player.Pass;

// Tasks give the points: some are drawn each day (UTC), the others open week by week.
public sealed partial class PassSystem
{
    private const int SecondsPerDay = 86400;

    /// <summary>A claimed one leaves the list.</summary>
    public MissionInfo?[] GetDailyTasks() => _passInfo.DailyTasks ?? [];

    /// <summary>A claimed one leaves its slot empty.</summary>
    public MissionInfo?[] GetSeasonTasks() => _passInfo.SeasonTasks ?? [];

    public bool IsDailyMission(MissionInfo mission) => GetDailyTasks().Contains(mission);

    public bool IsSeasonMission(MissionInfo mission) => GetSeasonTasks().Contains(mission);

    public int CanClaimTaskCount() => GetTaskDoneCount(GetDailyTasks()) + GetTaskDoneCount(GetSeasonTasks());

    public DateTime NextDailyTaskRefreshDate() =>
        TimeHelper.TimeStampToDateTime(_passInfo.LastDailyTasksUpdateTimeStamp).Date.AddDays(1);

    public DateTime NextSeasonTaskRefreshDate()
    {
        // The rounds opened after the first batch. If 14 tasks start open, 7 come per round and a
        // round takes 7 days, then 21 unlocked tasks give round 1, and the next opens 14 days
        // after the start.
        var round = (_passInfo.SeasonTaskUnlockCount - SEASONTASK_DEFAULT_COUNT) / SEASONTASK_UNLOCK_PER_ROUND;
        return TimeHelper.TimeStampToDateTime(_passInfo.StartTime)
            .AddDays((round + 1) * SEASONTASK_UNLOCK_DAY_INTERVAL);
    }

    /// <summary>False when it isn't done, is claimed already, or the season would take no points.</summary>
    public bool ClaimMission(MissionInfo mission)
    {
        if (!_isActivated || !mission.IsDone())
            return false;
        // A daily task is filtered out into a new array. A season task is set to null in place,
        // because its position must keep matching the season's list of ids.
        if (IsDailyMission(mission))
            _passInfo.DailyTasks = Array.FindAll(GetDailyTasks(), task => task != mission);
        else if (IsSeasonMission(mission))
            GetSeasonTasks()[Array.IndexOf(GetSeasonTasks(), mission)] = null;
        else
            return false;
        // Paid only after the task has left its list, so a listener to the point event can't claim
        // it again.
        AddPoint(mission.Reward);
        UpdateMissionHandler();
        EventManager.Send<PassMissionClaimEvent>();
        return true;
    }

    /// <summary>Those that are done pay before the new ones are drawn.</summary>
    public void UpdateDailyTasks()
    {
        // Needs an active season to pay, since the list is emptied right after.
        foreach (var task in GetDailyTasks())
            if (task?.IsDone() == true)
                AddPoint(task.Reward);
        _passInfo.DailyTasks = [];
        // Set before the draw, so a check made later the same day finds nothing to do.
        _passInfo.LastDailyTasksUpdateTimeStamp = TimeHelper.CurrentTimeStamp();
        DrawDailyTasks(HasTicket() ? DAILYTASK_MAX_COUNT : DAILYTASK_UNBUY_COUNT);
    }

    /// <summary>For developers.</summary>
    public void CompleteAllDailyTasks() => Array.ForEach(GetDailyTasks(), static task => task?.FillCollectCount());

    /// <summary>For developers.</summary>
    public void CompleteAllSeasonTasks() => Array.ForEach(GetSeasonTasks(), static task => task?.FillCollectCount());

    private static int GetTaskDoneCount(MissionInfo?[] tasks) => tasks.Count(static task => task?.IsDone() == true);

    private static MissionInfo CreateMission(int missionID)
    {
        var mission = new MissionInfo(Configure.Mission.PASS_MISSION_INDEX, missionID);
        MissionHandler.HandleHaveTypeMission(mission);
        return mission;
    }

    private void CheckUpdateDailyTasks()
    {
        // Whole days are compared, not elapsed time: stamps 86399 and 86400 are one second apart
        // but fall on days 0 and 1, so new tasks are due.
        if (TimeHelper.CurrentTimeStamp() / SecondsPerDay != _passInfo.LastDailyTasksUpdateTimeStamp / SecondsPerDay)
            UpdateDailyTasks();
    }

    private void Add1DailyTask()
    {
        // Keeps the list within its maximum when one more is granted.
        if (GetDailyTasks().Length < DAILYTASK_MAX_COUNT)
            DrawDailyTasks(1);
    }

    private void DrawDailyTasks(int count)
    {
        // The ids are collected anew on each turn, so the task just drawn is among them. When no
        // task comes back the turn adds nothing, and the list may end up shorter than asked for.
        for (var i = 0; i < count; i++)
            if (Season.GetRandomDailyTask(Array.ConvertAll(GetDailyTasks(), static task => task?.ID ?? 0)) is { } drawn)
                _passInfo.DailyTasks = [.. GetDailyTasks(), CreateMission(drawn.TaskID)];
        UpdateMissionHandler();
        EventManager.Send<UpdatePassDailyMissionsEvent>();
    }

    private void CheckUpdateSeasonTasks()
    {
        // Before the start the difference is negative and counts as 0 days.
        var days = Math.Max(TimeHelper.CurrentTimeStamp() - _passInfo.StartTime, 0) / SecondsPerDay;
        // The division comes first and drops the remainder, so tasks open in whole rounds: with 7
        // days and 7 tasks per round, day 13 gives one extra round and day 14 two.
        var allowed = SEASONTASK_DEFAULT_COUNT + days / SEASONTASK_UNLOCK_DAY_INTERVAL * SEASONTASK_UNLOCK_PER_ROUND;
        var ids = Season.SeasonTasks ?? [];
        // Capped by the number of ids, which also makes the cast to int fit.
        var (had, open) = (_passInfo.SeasonTaskUnlockCount, (int)Math.Min(allowed, ids.Length));
        if (open <= had)
            return;
        // Only the newly opened ids are added, at the end. Claimed slots stay null and the
        // positions hold.
        _passInfo.SeasonTasks = [.. GetSeasonTasks(), .. ids[had..open].Select(CreateMission)];
        _passInfo.SeasonTaskUnlockCount = open;
        UpdateMissionHandler();
        EventManager.Send<UpdatePassSeasonMissionsEvent>();
    }

    private void UpdateMissionHandler()
    {
        // Null slots are passed on as well. Call this after either list changes, as the handler is
        // given a new array each time.
        MissionInfo?[] tasks = [.. GetDailyTasks(), .. GetSeasonTasks()];
        foreach (var task in tasks)
            task?.Index = Configure.Mission.PASS_MISSION_INDEX;
        _missionHandler.SetMissionList(tasks);
    }
}
