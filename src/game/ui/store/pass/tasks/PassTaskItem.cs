/*
 * Draws one battle-pass mission, or a locked or empty placeholder, in a cell that the task page
 * makes once and fills again on every refresh. Show keeps the mission in _info, and the click, the
 * light under the mouse and both buttons read it from there when they are used. Claim hands the
 * mission to the pass system and, once that succeeds, plays the effects and sends the reports.
 * Guide leads to where the task can be done and closes the window behind it.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.World.Mission;
using Resource;

namespace OrvoGame.UI.Pass;

/// <summary>A task's card, or the place for one. A tap on a finished task claims it.</summary>
internal sealed class PassTaskItem : WidgetRoot
{
    private const string GuideButton = "NormalGraphic/GuideButton";
    private const int FlyingPoints = 10;

    private readonly PassUITaskPage _taskPage;
    private readonly LoopEffect _glow;
    private MissionInfo? _info;

    public PassTaskItem(PassUITaskPage taskPage, SceneObject root)
    {
        (UITransform, _taskPage) = (root, taskPage);
        _glow = new LoopEffect(root, ResDefine.SfxPass.EffPassReward2);
        AddClickEvent(Claim, Configure.Audio.ClickUri, EventSystemType.ClickTap);
        // Reads _info at the moment of asking, so the answer follows the task now shown; without a
        // task, null == true gives false.
        root.GetOrAdd<MouseLight>().Answers = () => _info?.IsDone() == true;
        this.AddButton("NormalGraphic/Claim", Claim);
        this.AddButton(GuideButton, Guide);
    }

    /// <param name="isLocked">What it looks like without a task: it needs a ticket.</param>
    public void Show(MissionInfo? info, bool isLocked)
    {
        _info = info;
        // Exactly one of the three graphics is on: a task shows Normal, no task shows Locked or
        // Empty, depending on isLocked.
        SetActive("NormalGraphic", info is not null);
        SetActive("LockedGraphic", info is null && isLocked);
        SetActive("EmptyGraphic", info is null && !isLocked);
        _glow.Show(info?.IsDone() == true);
        if (info is null)
            return;
        this.SetSprite("NormalGraphic/Icon", WorldHelper.FormatIconMissionUri(info.Res));
        this.SetText("NormalGraphic/Text", Lang.Get(info.Desc));
        this.SetText("NormalGraphic/Points/Text", $"{info.Reward}");
        this.SetText("NormalGraphic/Progress/Text", info.FormatProgress());
        GetComponent<MaskedProgress>("NormalGraphic/Progress")!.Progress = info.Progress;
        SetActive("NormalGraphic/Progress", !info.IsDone());
        SetActive("NormalGraphic/Claim", info.IsDone());
        SetActive(GuideButton, !info.IsDone() && info.GuideArray is not null);
    }

    private void Guide()
    {
        // The window closes only when the jump succeeded; otherwise the player stays on the page.
        if (_info is { } task && MissionGuideHelper.JumpToAny(task, "pass"))
            UIManager.CloseUI(_taskPage.Window);
    }

    private void Claim()
    {
        // The claim gives this cell another task.
        if (_info is not { } task)
            return;
        var pass = PlayerManager.PassSys;
        // Asked before ClaimMission, while the task still has its place in the lists; the reports
        // below use these saved answers.
        var (isDaily, round) = (pass.Tasks.IsDailyMission(task), pass.Reports.GetLogAnaTaskRound(task));
        var from = FindChild("NormalGraphic/Points/Icon")!.Position.AsVector2();
        if (!pass.Tasks.ClaimMission(task))
            return;
        _taskPage.SwallowDoubleClick();
        Analyzer.DlgBattlePass.ClickTask(pass.GetPassID(), isDaily, task.ID, task.Reward);
        AudioManager.PlaySound(Configure.Audio.Pass.ClaimMission);
        SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxPass.EffPassClaim);
        MiscHelper.PlayFlyItems(
            _taskPage.Transform, ResDefine.UiPass.PointItem, from, _taskPage.Window.SliderPos, 1, FlyingPoints, null);
        if (!isDaily)
            pass.Reports.LogAnaSeasonTaskStatusByRound(round);
    }
}
