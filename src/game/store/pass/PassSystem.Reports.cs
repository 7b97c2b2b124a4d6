/*
 * Sends analytics a snapshot of the daily tasks, or of the season's tasks round by round. The
 * season's report goes through LogAnaSeasonTaskStatusByRound, which can also be called alone and
 * then sends even if the pass is inactive.
 */
using OrvoGame.World.Mission;

namespace OrvoGame.Player.Pass;

// A round is the season's tasks of one week.
public sealed partial class PassSystem
{
    private const int RoundLength = Configure.Pass.SEASONTASK_UNLOCK_PER_ROUND;

    private int SeasonTaskCount => Season.SeasonTasks?.Length ?? 0;

    public int GetLogAnaTaskRound(MissionInfo mission) => Array.IndexOf(GetSeasonTasks(), mission) / RoundLength;

    public void LogAnaDailyTaskStatus()
    {
        int Id(int index) => GetDailyTasks().ElementAtOrDefault(index)?.ID ?? 0;

        if (_isActivated)
            Analyzer.DlgBattlePass.StatusTaskDaily(_passId, Id(0), Id(1), Id(2));
    }

    public void LogAnaSeasonTaskStatus()
    {
        if (!_isActivated)
            return;
        // A last round that is only partly filled is reported too.
        for (var round = 0; round * RoundLength < SeasonTaskCount; round++)
            LogAnaSeasonTaskStatusByRound(round);
    }

    public void LogAnaSeasonTaskStatusByRound(int round)
    {
        var tasks = GetSeasonTasks();
        // Counts over the season's full list, not just the opened slots: an unopened task gives
        // '0', a null slot, which means claimed, gives '1'.
        var claimed = Enumerable.Range(0, SeasonTaskCount).Skip(round * RoundLength).Take(RoundLength)
            .Select(index => index < tasks.Length && tasks[index] is null ? '1' : '0');
        Analyzer.DlgBattlePass.StatusTaskSeason(_passId, round, string.Concat(claimed));
    }
}
