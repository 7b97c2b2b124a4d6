/*
 * Reports daily and season tasks to the analytics, reading task slots from pass.Tasks and the
 * season's length from info. LogAnaSeasonTaskStatus walks the rounds and hands each to
 * LogAnaSeasonTaskStatusByRound, which doesn't check by itself whether the pass is active.
 */
using OrvoGame.World.Mission;

namespace OrvoGame.Player.Pass;

/// <summary>Tells the analytics how the tasks stand. A round is the season's tasks of one week.</summary>
public sealed class PassReports(PassInfo info, PassSystem pass)
{
    private const int RoundLength = Configure.Pass.SEASONTASK_UNLOCK_PER_ROUND;

    private int SeasonTaskCount => info.Season?.SeasonTasks?.Length ?? 0;

    public int GetLogAnaTaskRound(MissionInfo mission) =>
        Array.IndexOf(pass.Tasks.GetSeasonTasks(), mission) / RoundLength;

    public void LogAnaDailyTaskStatus()
    {
        // A slot with no task, or an index past the end, is reported as 0.
        int Id(int index) => pass.Tasks.GetDailyTasks().ElementAtOrDefault(index)?.ID ?? 0;

        if (pass.IsActivated)
            Analyzer.DlgBattlePass.StatusTaskDaily(info.PassID, Id(0), Id(1), Id(2));
    }

    public void LogAnaSeasonTaskStatus()
    {
        if (!pass.IsActivated)
            return;
        for (var round = 0; round * RoundLength < SeasonTaskCount; round++)
            LogAnaSeasonTaskStatusByRound(round);
    }

    public void LogAnaSeasonTaskStatusByRound(int round)
    {
        var tasks = pass.Tasks.GetSeasonTasks();
        // A '1' needs a slot that was opened and is now null; a task not opened yet gives '0'.
        // With rounds of 7 and 10 tasks, round 1 covers indexes 7 to 9 and sends three marks.
        var claimed = Enumerable.Range(0, SeasonTaskCount).Skip(round * RoundLength).Take(RoundLength)
            .Select(index => index < tasks.Length && tasks[index] is null ? '1' : '0');
        Analyzer.DlgBattlePass.StatusTaskSeason(info.PassID, round, string.Concat(claimed));
    }
}
