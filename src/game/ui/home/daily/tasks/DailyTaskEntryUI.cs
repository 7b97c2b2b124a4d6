/*
 * Keeps the boat and its bubble in step with DailyTaskSystem. RefreshState draws the bubble on
 * opening and after task or mission changes, while ShowBoat runs on opening and on a new day. A
 * tap on the boat or bubble opens DailyTaskUI.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.UI.Home.DailyTask;
using OrvoGame.World;
using Resource;

namespace OrvoGame.UI.Home.Daily;

/// <summary>The boat that brings the tasks of the day. Its bubble tells whether there is work, or pay.</summary>
public sealed class DailyTaskEntryUI : SceneUI
{
    private const string Bubble = "Bg/Image";
    private static readonly Vector2 Waterline = new(-10, -95);

    private readonly DailyTaskSystem _sys = HomeManager.DailyTaskSys;
    /// <summary>
    /// The status last seen, so that only changes are reported. It is set before the first
    /// RefreshState, so opening alone does not count as one.
    /// </summary>
    private DailyTaskSystem.Status _status;
    private SkeletonSfx? _boat;

    protected override void OnOpen(object?[] paramsList)
    {
        _status = _sys.GetDailyStatus();
        UIHelper.AddCanvasLayer(FindChild(Bubble), UIManager.WorldOrder);
        this.AddButton("Click", OpenTasks);
        this.AddButton(Bubble, OpenTasks);
        Listen<DailyTaskStateChangedEvent>(RefreshState);
        Listen<MissionStateChangedEvent>(RefreshState);
        Listen<DailyTaskNewDayEvent>(ShowBoat);
        ShowBoat();
        RefreshState();
    }

    private static void OpenTasks() => UIManager.OpenUI<DailyTaskUI>();

    private void ShowBoat()
    {
        // Made once and kept, so a new day replays the arrival on the same boat and does not add a
        // second.
        _boat ??= SfxManager.PlaySkeletonSfx(
            FindChild("Bg"), ResDefine.SfxHome.EffDailytradeIdle, true, Waterline, "idle");
        // The flag lives in the system and is cleared at the first showing, so opening this again
        // does not repeat the arrival.
        if (!_sys.IsShowStarSfx)
            return;
        _sys.IsShowStarSfx = false;
        AudioManager.PlaySound(Configure.Audio.Home.DailyTradeShowUri);
        _boat?.Play("appear", false, () => _boat.Play("idle", true));
    }

    private void RefreshState()
    {
        var status = _sys.GetDailyStatus();
        // A status other than none, done or tip leaves the bubble bare, with neither mark.
        SetActive(Bubble, status != DailyTaskSystem.Status.none);
        SetActive(Bubble + "/Check", status == DailyTaskSystem.Status.done);
        SetActive(Bubble + "/Exclaim", status == DailyTaskSystem.Status.tip);
        if (status != _status)
            Analyzer.ScrCamp.ShowDailytask($"{status}");
        _status = status;
    }
}
