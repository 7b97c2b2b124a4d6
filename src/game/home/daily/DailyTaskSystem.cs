using OrvoFramework.Core.Event;
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.Mission;

namespace OrvoGame.Home.Daily;

/// <summary>
/// The tasks of the day. Each claimed one is a star; stars open three chests of the day and two of the week. Weeks
/// are counted from the first day of play.
/// </summary>
public sealed class DailyTaskSystem : IDisposable
{
    public const int DaysPerWeek = 7;
    private const int DayChestCount = 3;

    private readonly MissionHandler _missionHandler = new(null);
    private readonly DailyTaskInfo _info = HomeManager.GetDailyTaskInfo();
    private readonly List<int> _pendingClaims = [];
    private readonly Subscriptions _events = new();

    public DailyTaskSystem()
    {
        _events.On<MissionStateChangedEvent>(ReportProgress);
        UpdateMissionHandler();
    }

    /// <summary>Reports use these names.</summary>
    public enum Status
    {
        done,
        tip,
        none,
    }

    /// <summary>The boat has yet to sail in with today's tasks.</summary>
    public bool IsShowStarSfx { get; set; } = true;

    public void Dispose()
    {
        _events.Dispose();
        _missionHandler.Dispose();
        _pendingClaims.Clear();
    }

    /// <summary>
    /// Pays for the day that ends, and draws the tasks of the new one. If the clock was set back, a day that was here
    /// before has its own again, and any other none.
    /// </summary>
    public void CheckDay()
    {
        var day = PlayerManager.GetVersionInfo().GetGameDay();
        if (day == _info.LastDay
            || !InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenDailyTask))
            return;
        ClaimDay();
        var last = _info.LastDay;
        _info.LastDay = day;
        if (!PlayerManager.GetEarlierTerms().Change("day", last, day, _info.Encode, _info.DecodeDay))
        {
            var wasClockAhead = day > 0 && day < last - MiscHelper.MostDaysAhead;
            if (day < last && !wasClockAhead)
                _info.RefreshOldDay();
            else
                DrawTasks();
        }
        CheckWeek(day / DaysPerWeek);
        UpdateMissionHandler();
        EventManager.SendGuarded<DailyTaskNewDayEvent>();
    }

    /// <summary>A slot without a task is null.</summary>
    public MissionInfo?[] GetMissions() => _info.Missions ?? [];

    public int GetCountOfCompletedMission() => int.PopCount(_info.MissionState);

    public int GetWeeklyActivity() => _info.WeeklyActivity;

    /// <summary>Claimed, not merely done.</summary>
    public bool IsDailyTaskCompleted(int index) => _info.IsCompleted(index);

    public bool CanClaimTask(int index) => GetMissions()[index]?.IsDone() == true && !_info.IsCompleted(index);

    /// <summary>The claim is booked by <see cref="FinishClaim"/>, at the latest before its day ends.</summary>
    public void BeginClaim(int index) => _pendingClaims.Add(index);

    public void FinishClaim(int index)
    {
        if (_pendingClaims.Remove(index))
            DailyTaskDataHandler.ClaimMission(index);
    }

    public void FinishClaims()
    {
        while (_pendingClaims is [var index, ..])
            FinishClaim(index);
    }

    /// <summary>The stars that count for a chest.</summary>
    public int CountOfStar(int tier) => tier < DayChestCount ? GetCountOfCompletedMission() : GetWeeklyActivity();

    public bool IsRewardGot(int tier) => _info.IsRewardGot(tier);

    public bool CanClaimTier(int tier) =>
        CountOfStar(tier) >= Configure.Home.DAILY_TASK_REQUEST_STAR[tier] && !IsRewardGot(tier);

    public Status GetDailyStatus() =>
        IsCanGetAnyReward() ? Status.done
        : Array.Exists(GetMissions(), static mission => mission?.IsDone() == false) ? Status.tip
        : Status.none;

    /// <summary>For developers.</summary>
    public void CompleteAllDailyTask()
    {
        foreach (var mission in GetMissions())
            mission?.FillCollectCount();
        EventManager.SendGuarded<DailyTaskStateChangedEvent>();
    }

    public string GetMissionInfoForAnalyzer() => GetMissions() is []
        ? "NoMissionsOrNotRefresh"
        : string.Join(',', GetMissions().Select(static task => task?.FormatReport() ?? "0_0/0"));

    private bool IsCanGetAnyReward()
    {
        for (var index = 0; index < GetMissions().Length; index++)
            if (CanClaimTask(index))
                return true;
        for (var tier = 0; tier < Configure.Home.DAILY_TASK_REQUEST_STAR.Length; tier++)
            if (CanClaimTier(tier))
                return true;
        return false;
    }

    private void ClaimDay()
    {
        FinishClaims();
        for (var index = 0; index < GetMissions().Length; index++)
            DailyTaskDataHandler.ClaimMission(index);
        ClaimTiers(..DayChestCount);
    }

    private static void ClaimTiers(Range tiers)
    {
        foreach (var tier in Enumerable.Range(0, Configure.Home.DAILY_TASK_REQUEST_STAR.Length).Take(tiers))
            DailyTaskDataHandler.ClaimTier(tier);
    }

    private void DrawTasks()
    {
        DailyTaskDataHandler.GetNewMissions(_info);
        IsShowStarSfx = true;
    }

    private void CheckWeek(int week)
    {
        if (week == _info.LastTurn)
            return;
        ClaimTiers(DayChestCount..);
        if (!PlayerManager.GetEarlierTerms().Change("week", _info.LastTurn, week, _info.Encode, _info.DecodeWeek))
            _info.RefreshNewWeek();
        _info.LastTurn = week;
    }

    private void UpdateMissionHandler()
    {
        foreach (var mission in GetMissions())
            mission?.Index = Configure.Mission.DAILYTASK_MISSION_INDEX;
        _missionHandler.SetMissionList(_info.Missions);
        EventManager.SendGuarded<DailyTaskStateChangedEvent>();
    }

    private void ReportProgress(MissionStateChangedEvent evt)
    {
        if (evt.Index != Configure.Mission.DAILYTASK_MISSION_INDEX)
            return;
        foreach (var mission in GetMissions())
            if (mission?.ID == evt.MissionID)
                Analyzer.ActDailyTask.ProgressDailyTask(mission);
    }
}
