/*
 * Shows the day's open tasks with the chests of the day and the week, and counts down to the end
 * of both. OnOpen builds the chests and rows, which Refresh and the event handlers rely on, and
 * only then starts to listen. A claimed task repaints the totals but not the rows, as each row
 * hides itself after its claim; a new day closes the window. OnClose calls FinishClaims, because a
 * row finishes its own claim only at the end of its animation.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Home.DailyTask;

/// <summary>Today's tasks, between the gifts of the day and those of the week. The camp lives on behind it.</summary>
public sealed class DailyTaskUI() : BaseUI(UIDepthMode.Top, 5)
{
    private const string Day = "Content/Up/StarItem";
    private const string Week = "Content/Bottom/Bg1";
    private const string AllDone = "Content/AllTaskCompleted";
    private const int ShortestCountdown = 60;

    private readonly DailyTaskSystem _sys = HomeManager.DailyTaskSys;
    private DailyTaskChest[] _chests = [];
    private DateTime _dayEnd;
    private DateTime _weekEnd;
    private Tween? _opening;

    public override void OnBack()
    {
        Analyzer.DlgDailyTask.ClickClose();
        UIManager.CloseUI(this);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("CloseButton", OnBack);
        this.CloseBeside();
        string[] chests = [Day + "/Item0", Day + "/Item1", Day + "/Item2", Week + "/Item3", Week + "/Item4"];
        _chests = [.. chests.Select((path, tier) => new DailyTaskChest(FindChild(path)!, tier))];
        AddRows();
        StartCountdowns();
        Refresh();
        Listen<DailyTaskCompleteEvent>(OnTaskClaimed);
        Listen<DailyTaskNewDayEvent>(OnNewDay);
        Analyzer.DlgDailyTask.Show(_sys.GetWeeklyActivity(), _sys.GetCountOfCompletedMission());
        Analyzer.ScrCamp.ClickDailytask($"{_sys.GetDailyStatus()}");
    }

    protected override void OnClose() => _sys.FinishClaims();

    /// <summary>
    /// The tween is kept because the window can be closed while it still runs, and the closing
    /// animation is handed it.
    /// </summary>
    protected override void OnPlayOpenAnimation(Action callback) =>
        _opening = DialogMotion.PopUp(UITransform, callback);

    protected override void OnPlayCloseAnimation(Action callback) =>
        DialogMotion.ShrinkAway(this, UITransform, _opening, callback);

    protected override void OnTick(float deltaTime)
    {
        this.SetCountdown("Content/Up/Time/Text", SecondsUntil(_dayEnd));
        this.SetCountdown(AllDone + "/Time", SecondsUntil(_dayEnd));
        this.SetCountdown(Week + "/TimeBg/TimeText", SecondsUntil(_weekEnd));
    }

    /// <summary>
    /// Gives whole seconds, but never fewer than 60: with 12.7 seconds left, or with the end
    /// already past, the result is 60.
    /// </summary>
    private static int SecondsUntil(DateTime end) =>
        Math.Max((int)(end - MiscHelper.GetTimeNow()).TotalSeconds, ShortestCountdown);

    /// <summary>
    /// Yields positions in the system's mission array, leaving out empty entries and completed
    /// tasks. The query runs anew each time it is used, so Refresh sees what has been completed
    /// since the rows were built.
    /// </summary>
    private IEnumerable<int> UnclaimedTasks() => Enumerable.Range(0, _sys.GetMissions().Length)
        .Where(index => _sys.GetMissions()[index] is not null && !_sys.IsDailyTaskCompleted(index));

    private void AddRows()
    {
        foreach (var index in UnclaimedTasks())
        {
            var row = FindChild("Content/Content/Viewport/Content").AddCell(ResDefine.UiHomeDailytask.DailyTaskItemUI);
            // The row gets the position in the system's array, not its place in the list, because
            // claims are made by that position.
            new DailyTaskItemUI(row, _sys.GetMissions()[index]!, index, this).RefreshInfo();
        }
    }

    private void StartCountdowns()
    {
        const int Days = DailyTaskSystem.DaysPerWeek;
        var today = VersionInfo.GetCurrentDay();
        _dayEnd = today.AddDays(1);
        // The remainder is the number of days of this week already gone. With 7 days to a week,
        // game day 9 leaves 2, so the week ends 5 days after today; a multiple of 7 gives a full 7
        // days.
        _weekEnd = today.AddDays(Days - PlayerManager.GetVersionInfo().GetGameDay() % Days);
        // Fills the countdown texts at once instead of leaving them until the first tick.
        OnTick(0);
    }

    private void Refresh()
    {
        var (stars, needs) = (_sys.GetCountOfCompletedMission(), Configure.Home.DAILY_TASK_REQUEST_STAR);
        // Entry 2 is the full length of the day's bar, and entries 3 and 4 end the two stretches
        // of the week's bar, so the table needs at least five entries in this order.
        this.SetBar(Day + "/Slider", (float)stars / needs[2]);
        this.SetText(Day + "/Star/Bg/Text", $"{stars}");
        this.SetText(Week + "/StarBg/NowStar", $"{_sys.GetWeeklyActivity()}");
        ShowStretch(Week + "/Bg3", 0, needs[3]);
        ShowStretch(Week + "/Bg4", needs[3], needs[4]);
        SetActive(AllDone, !UnclaimedTasks().Any());
        foreach (var chest in _chests)
            chest.Refresh();
    }

    /// <summary>
    /// Fills one part of the week's bar. From 20 to 50, an activity of 35 gives (35 - 20) / 30 =
    /// 0.5, and anything below 20 is clamped to 0. The two bounds must differ, as the difference is
    /// the divisor.
    /// </summary>
    private void ShowStretch(string bar, int from, int to)
    {
        this.SetBar(bar, Math.Clamp((float)(_sys.GetWeeklyActivity() - from) / (to - from), 0, 1));
        SetActive(bar + "/Fill", _sys.GetWeeklyActivity() >= to);
    }

    private void OnTaskClaimed()
    {
        Refresh();
        MiscHelper.PlayButtonClickActor(FindChild(Day + "/Star")!);
        MiscHelper.PlayButtonClickActor(FindChild(Week + "/StarBg")!);
    }

    private void OnNewDay() => UIManager.CloseUI(this);
}
