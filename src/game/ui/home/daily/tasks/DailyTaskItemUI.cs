/*
 * Fills one row of the daily task list and handles its two buttons: one jumps to where the task
 * can be done, the other claims the reward. The constructor wires the buttons once, and
 * RefreshInfo paints the row from its MissionInfo. A claim runs in two halves under the same
 * index: BeginClaim at the press, and FinishClaim when the row has shrunk away.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World.Mission;
using Resource;

namespace OrvoGame.UI.Home.DailyTask;

/// <summary>A task's row: "Locked" while it is under way, "Lock" when it waits to be claimed.</summary>
internal sealed class DailyTaskItemUI : WidgetRoot
{
    private const string Bar = "Locked/Left/Bg/Slider";
    private const string GuideButton = "Locked/Left/GuideButton";
    private const string ClaimButton = "Lock/ClaimButton";
    private const float MinProgress = 0.13f;
    private const float CheerTime = 0.5f;
    private const float ShrinkTime = 0.25f;

    private static readonly string[] Looks = ["Locked", "Lock"];

    private readonly MissionInfo _info;
    private readonly int _index;
    private readonly DailyTaskUI _parent;

    public DailyTaskItemUI(SceneObject root, MissionInfo info, int index, DailyTaskUI parent)
    {
        (UITransform, _info, _index, _parent) = (root, info, index, parent);
        root.Name = $"DailyTaskItem{index}";
        this.AddButton(GuideButton, OnTaskGuide);
        this.AddButton(ClaimButton, CompleteMission);
        foreach (var look in Looks)
            ElementDetailHelper.AddClickEvent(FindChild(look + "/ItemImgs/Image1"), info.Reward);
    }

    public void RefreshInfo()
    {
        SetActive("Locked", !_info.IsDone());
        SetActive("Lock", _info.IsDone());
        foreach (var look in Looks)
        {
            this.SetText(look + "/Text", Lang.Get(_info.Desc));
            this.ShowIcon(look + "/ItemImgs/Image1/Image", _info.Reward);
        }
        SetActive(GuideButton, _info.GuideArray is not null);
        this.SetSprite("Locked/Left/Bg/Image", WorldHelper.FormatIconMissionUri(_info.Res));
        this.SetText(Bar + "/Fill Area/Text", _info.FormatProgress());
        // A started task fills at least 0.13 of the bar, so a progress of 0.01 can still be seen;
        // with nothing collected the bar stays at 0.
        this.SetBar(Bar, _info.CollectCurCount == 0 ? 0 : Math.Max(_info.Progress, MinProgress));
    }

    private void OnTaskGuide()
    {
        Analyzer.DlgDailyTask.ClickTask(_info.ID, _info.Reward);
        // The window stays open when the jump reports that it led nowhere.
        if (MissionGuideHelper.JumpToAny(_info, "dailytask"))
            UIManager.CloseUI(_parent);
    }

    private void CompleteMission()
    {
        var tasks = HomeManager.DailyTaskSys;
        // Taken off before the claim begins, because the row stays on screen for another 0.75
        // seconds and a second press would begin the same claim again.
        UIHelper.RemoveAllEvent(FindChild(ClaimButton), false);
        tasks.BeginClaim(_index);
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
        SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxHome.EffDailytaskCompleted);
        // Height and scale wait and shrink for the same times, so they end together; only the
        // scale tween carries the callback that finishes the claim.
        Tween.On(UITransform).Wait(CheerTime).Resize(UIRectTransform.SizeDelta with { Y = 0 }, ShrinkTime);
        Tween.On(UITransform).Wait(CheerTime).Scale(0, ShrinkTime).Call(() =>
        {
            SetActive(false);
            tasks.FinishClaim(_index);
        });
    }
}
