using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.World.Mission;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>One star of a level: it tells of every step, and shines once its mission is done.</summary>
internal sealed class StarMissionRow
{
    private readonly SceneObject _fill;
    private readonly SceneObject _toast;
    private BaseSfx? _shine;

    public StarMissionRow(SceneObject row, MissionInfo mission, StarMissionDetail detail)
    {
        Mission = mission;
        _fill = row.Find("Star/Fill")!;
        _toast = row.Find("Star/Toast")!;
        row.AddButton(() =>
        {
            Analyzer.ScrLevel.ClickMission(mission.ID);
            detail.Show(mission, row);
        });
        Refresh();
    }

    public MissionInfo Mission { get; }

    public void Refresh()
    {
        _fill.SetActive(Mission.IsDone());
        if (Mission.IsDone() && _shine is null)
            Shine();
        if (Mission.CollectCurCount != 0)
            ShowProgress();
    }

    private void Shine()
    {
        UIHelper.AddCanvasLayer(_fill, EngineHelper.GetSortingOrderUpper(_fill) + 5);
        _shine = SfxManager.PlayParticleSfx(_fill, ResDefine.SfxLevel.EffStarShining, true);
        EngineHelper.AddSortingOrder(_shine?.GetTransform(), -2);
        _fill.LocalScale = new Vector3(2.2f);
        Tween.On(_fill).Scale(1, 0.35f, Ease.OutBack);
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
    }

    private void ShowProgress()
    {
        UIHelper.SetActive(_toast, "Complete", Mission.IsDone());
        UIHelper.SetActive(_toast, "Progress", !Mission.IsDone());
        _toast.SetText("Count", Mission.FormatProgress());
        Tween.StopAll(_toast);
        _toast.SetActive(true);
        Tween.On(_toast).Fade(1, 0.2f).Wait(0.6f).Fade(0, 0.2f).Call(() => _toast.SetActive(false));
    }
}
