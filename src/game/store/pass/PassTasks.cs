/*
 * Holds the daily and season tasks in info, takes finished ones out for points, and opens new ones
 * by the clock. PassSystem calls the CheckUpdate methods at the start of a season and then
 * regularly; they return at once if nothing is due. Points reach the total through pass.AddPoint,
 * except in TakeDoneTasks, which returns them because the season is no longer active by then.
 * After each change the handler must get the new lists through UpdateMissionHandler.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Helper;
using OrvoGame.Config.Pass;
using OrvoGame.World.Mission;
using static OrvoGame.Configure.Pass;

namespace OrvoGame.Player.Pass;

/// <summary>Tasks give the points: some are drawn each day (UTC), the others open week by week.</summary>
public sealed class PassTasks(PassInfo info, PassSystem pass) : IDisposable
{
    private const int SecondsPerDay = 86400;

    private readonly MissionHandler _missionHandler = new(null);

    /// <summary>
    /// Only for code that runs with a known season; drawing and opening tasks both rely on it.
    /// </summary>
    private PassCfgLine Season => info.Season!;

    public void Dispose() => _missionHandler.Dispose();

    /// <summary>A claimed one leaves the list.</summary>
    public MissionInfo?[] GetDailyTasks() => info.DailyTasks ?? [];

    /// <summary>A claimed one leaves its slot empty.</summary>
    public MissionInfo?[] GetSeasonTasks() => info.SeasonTasks ?? [];

    public bool IsDailyMission(MissionInfo mission) => GetDailyTasks().Contains(mission);

    public bool IsSeasonMission(MissionInfo mission) => GetSeasonTasks().Contains(mission);

    public int CanClaimTaskCount() => GetTaskDoneCount(GetDailyTasks()) + GetTaskDoneCount(GetSeasonTasks());

    public DateTime NextDailyTaskRefreshDate() =>
        TimeHelper.TimeStampToDateTime(info.LastDailyTasksUpdateTimeStamp).Date.AddDays(1);

    public DateTime NextSeasonTaskRefreshDate()
    {
        // Rounds opened beyond the first batch. With 7 tasks at first and 7 per round, 14 unlocked
        // give round 1, so the next opens two intervals after the start.
        var round = (info.SeasonTaskUnlockCount - SEASONTASK_DEFAULT_COUNT) / SEASONTASK_UNLOCK_PER_ROUND;
        return TimeHelper.TimeStampToDateTime(info.StartTime)
            .AddDays((round + 1) * SEASONTASK_UNLOCK_DAY_INTERVAL);
    }

    /// <summary>False when it isn't done, is claimed already, or the season would take no points.</summary>
    public bool ClaimMission(MissionInfo mission)
    {
        if (!pass.IsActivated || !mission.IsDone())
            return false;
        // Claimed daily tasks are cut out, but a season task leaves a null, because reports match
        // slots to the season's ids by position.
        if (IsDailyMission(mission))
            info.DailyTasks = Array.FindAll(GetDailyTasks(), task => task != mission);
        else if (IsSeasonMission(mission))
            GetSeasonTasks()[Array.IndexOf(GetSeasonTasks(), mission)] = null;
        else
            return false;
        // After the removal, so that a listener to the point event can't claim the same task
        // twice.
        pass.AddPoint(mission.Reward);
        UpdateMissionHandler();
        EventManager.SendGuarded<PassMissionClaimEvent>();
        return true;
    }

    /// <summary>Those that are done pay before the new ones are drawn.</summary>
    public void UpdateDailyTasks()
    {
        // One payment for the whole day, and no point event when nothing was finished.
        if (TakeDoneDailyTasks() is > 0 and var points)
            pass.AddPoint(points);
        // The old stamp is kept here first, as it names the day that is being left.
        var (last, now) = (info.LastDailyTasksUpdateTimeStamp, TimeHelper.CurrentTimeStamp());
        info.LastDailyTasksUpdateTimeStamp = now;
        // Day numbers name the terms, so a return to an earlier day, as after a clock change, can
        // bring back that day's tasks.
        var isKnown = PlayerManager.GetEarlierTerms().Change(
            "pass day", last / SecondsPerDay, now / SecondsPerDay, info.Encode, info.DecodeDailyTasks);
        if (!isKnown)
            info.DailyTasks = [];
        var count = info.HasTicket ? DAILYTASK_MAX_COUNT : DAILYTASK_UNBUY_COUNT;
        // A known day draws 0 tasks, but the call is still needed: it updates the handler and
        // sends the event for the restored list.
        DrawDailyTasks(isKnown ? 0 : count);
    }

    /// <summary>For developers.</summary>
    public void CompleteAllDailyTasks() => Array.ForEach(GetDailyTasks(), static task => task?.FillCollectCount());

    /// <summary>For developers.</summary>
    public void CompleteAllSeasonTasks() => Array.ForEach(GetSeasonTasks(), static task => task?.FillCollectCount());

    private static int GetTaskDoneCount(MissionInfo?[] tasks) => tasks.Count(static task => task?.IsDone() == true);

    /// <summary>
    /// Unfinished tasks and empty slots add 0.
    /// </summary>
    private static int SumPoints(MissionInfo?[] tasks) =>
        tasks.Sum(static task => task?.IsDone() == true ? task.Reward : 0);

    private static MissionInfo CreateMission(int missionID)
    {
        var mission = new MissionInfo(Configure.Mission.PASS_MISSION_INDEX, missionID);
        MissionHandler.HandleHaveTypeMission(mission);
        return mission;
    }

    /// <summary>Their points, and those of the season's tasks that are done. For a season that is over.</summary>
    internal int TakeDoneTasks()
    {
        // Daily tasks leave their list in the call, while season tasks are only summed here and
        // set to null on the next step. The sum must come first, or they would pay nothing.
        var points = TakeDoneDailyTasks() + SumPoints(GetSeasonTasks());
        info.SeasonTasks = Array.ConvertAll(GetSeasonTasks(), static task => task?.IsDone() == true ? null : task);
        return points;
    }

    private int TakeDoneDailyTasks()
    {
        var points = SumPoints(GetDailyTasks());
        // Keeps the unfinished ones. A null slot is dropped too, as null compared with false isn't
        // equal.
        info.DailyTasks = Array.FindAll(GetDailyTasks(), static task => task?.IsDone() == false);
        return points;
    }

    internal void CheckUpdateDailyTasks()
    {
        // Compares whole days, so one second across midnight is enough, and 23 hours within a day
        // are not.
        if (TimeHelper.CurrentTimeStamp() / SecondsPerDay != info.LastDailyTasksUpdateTimeStamp / SecondsPerDay)
            UpdateDailyTasks();
    }

    internal void Add1DailyTask()
    {
        if (GetDailyTasks().Length < DAILYTASK_MAX_COUNT)
            DrawDailyTasks(1);
    }

    private void DrawDailyTasks(int count)
    {
        // A mission is built for each possible daily task just to ask FindsNoRoom; those that
        // answer true are passed to the draw along with the tasks already held.
        var unfit = Season.DailyTasks.Select(static task => task.TaskID)
            .Where(static id => new MissionInfo(Configure.Mission.PASS_MISSION_INDEX, id).FindsNoRoom()).ToArray();
        // The held ids are read again on each turn, so they include the last draw. If nothing
        // fits, the turn is skipped and fewer tasks come.
        for (var i = 0; i < count; i++)
            if (Season.GetRandomDailyTask([.. unfit, .. GetDailyTasks().Select(static task => task?.ID ?? 0)]) is { } drawn)
                info.DailyTasks = [.. GetDailyTasks(), CreateMission(drawn.TaskID)];
        UpdateMissionHandler();
        EventManager.SendGuarded<UpdatePassDailyMissionsEvent>();
    }

    internal void CheckUpdateSeasonTasks()
    {
        // A start that lies ahead counts as day 0, which leaves the default count open.
        var days = Math.Max(TimeHelper.CurrentTimeStamp() - info.StartTime, 0) / SecondsPerDay;
        var allowed = SEASONTASK_DEFAULT_COUNT + days / SEASONTASK_UNLOCK_DAY_INTERVAL * SEASONTASK_UNLOCK_PER_ROUND;
        var ids = Season.SeasonTasks ?? [];
        // Never more than the season has: with 30 allowed and 28 ids, open is 28.
        var (had, open) = (info.SeasonTaskUnlockCount, (int)Math.Min(allowed, ids.Length));
        if (open <= had)
            return;
        // Takes just the ids from had up to open, so earlier slots, claimed ones included, keep
        // their places.
        info.SeasonTasks = [.. GetSeasonTasks(), .. ids[had..open].Select(CreateMission)];
        info.SeasonTaskUnlockCount = open;
        UpdateMissionHandler();
        EventManager.SendGuarded<UpdatePassSeasonMissionsEvent>();
    }

    internal void UpdateMissionHandler()
    {
        // Daily tasks come first, then the season's with their empty slots; the handler works on
        // this joined copy.
        MissionInfo?[] tasks = [.. GetDailyTasks(), .. GetSeasonTasks()];
        foreach (var task in tasks)
            task?.Index = Configure.Mission.PASS_MISSION_INDEX;
        _missionHandler.SetMissionList(tasks);
    }
}
