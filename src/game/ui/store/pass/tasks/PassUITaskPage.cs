/*
 * Fills a daily and a season grid with PassTaskItem cells and keeps their two countdowns running.
 * Enter sets the countdowns through Tick(0) before it fills the cells, so no old time is seen.
 * Refresh goes through both grids by index, and GetCell makes a cell the first time its index is
 * asked for and reuses it afterwards.
 */
using OrvoGame.World.Mission;
using Resource;

namespace OrvoGame.UI.Pass;

/// <summary>The tasks of the day, and below them those of the season, the finished ones first.</summary>
internal sealed class PassUITaskPage : PassUIPage
{
    private const int EMPTY_ITEM_APPEND_COUNT = 3;

    private readonly SceneObject _list;
    private readonly List<PassTaskItem> _dailyTaskItems = [];
    private readonly List<PassTaskItem> _seasonTaskItems = [];

    public PassUITaskPage(PassUI window, SceneObject root)
        : base(root)
    {
        Window = window;
        _list = root.Find("Content/TaskView/ViewPort/Content")!;
    }

    public PassUI Window { get; }

    public override void Enter()
    {
        base.Enter();
        Tick(0);
        Refresh();
        Analyzer.DlgBattlePass.ShowTask(
            Pass.GetPassID(), Pass.Levels.GetCurrentLevel() + 1, Pass.GetPoint(), Pass.GetRemainSeconds(),
            RedDotCount());
    }

    public override void Refresh()
    {
        // Each daily place gets a cell even without a task, as ElementAtOrDefault then gives null.
        // Without a ticket, the places from DAILYTASK_UNBUY_COUNT on look locked when they are
        // empty.
        for (var i = 0; i < Configure.Pass.DAILYTASK_MAX_COUNT; i++)
            GetCell(_dailyTaskItems, "DailyTasks", i).Show(
                Pass.Tasks.GetDailyTasks().ElementAtOrDefault(i),
                isLocked: !Pass.HasTicket() && i >= Configure.Pass.DAILYTASK_UNBUY_COUNT);
        // False sorts before true, so finished tasks come first; the sort is stable and keeps the
        // order within both groups.
        var tasks = Pass.Tasks.GetSeasonTasks().OfType<MissionInfo>().OrderBy(static task => !task.IsDone()).ToList();
        // Four tasks make seven cells, the last three of them empty.
        for (var i = 0; i < tasks.Count + EMPTY_ITEM_APPEND_COUNT; i++)
            GetCell(_seasonTaskItems, "SeasonTasks", i).Show(tasks.ElementAtOrDefault(i), isLocked: false);
    }

    public override int RedDotCount() => Pass.Tasks.CanClaimTaskCount();

    public override void Tick(float deltaTime)
    {
        _list.SetCountdown("DailyTaskHint/RefreshTime/TimeText", SecondsUntil(Pass.Tasks.NextDailyTaskRefreshDate()));
        _list.SetCountdown("SeasonTaskHint/RefreshTime/TimeText", SecondsUntil(Pass.Tasks.NextSeasonTaskRefreshDate()));
    }

    /// <summary>A claim moves another task under the pointer, whose button would lead out of the window.</summary>
    public void SwallowDoubleClick() => _list.Parent!.SwallowDoubleClick();

    private static int SecondsUntil(DateTime time) =>
        (int)Math.Round((time - Host.Clock.UtcNow).TotalSeconds);

    /// <summary>
    /// Adds at most one cell, so indices must be asked for in rising order from 0, as both loops
    /// do.
    /// </summary>
    private PassTaskItem GetCell(List<PassTaskItem> cells, string grid, int index)
    {
        if (index < cells.Count)
            return cells[index];
        var cell = _list.Find(grid).AddCell(ResDefine.UiPass.PassTaskItem, $"PassTaskItem{index}");
        cells.Add(new PassTaskItem(this, cell));
        return cells[index];
    }
}
