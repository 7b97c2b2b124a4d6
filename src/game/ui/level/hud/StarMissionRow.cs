/*
 * Binds one star's objects to its mission. The constructor wires the tap to the shared detail
 * panel and calls Refresh for the state at the start; after that LevelMainUI calls Refresh when
 * the mission changes.
 */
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
        // A kept effect marks that the star shines already, so later refreshes of a done mission
        // don't repeat the burst and its sound.
        if (Mission.IsDone() && _shine is null)
            Shine();
        // A count of 0 brings no toast, so a mission not yet begun stays quiet when its row is
        // built.
        if (Mission.CollectCurCount != 0)
            MissionWidgets.ShowToast(_toast, Mission);
    }

    private void Shine()
    {
        UIHelper.AddCanvasLayer(_fill, EngineHelper.GetSortingOrderUpper(_fill) + 5);
        _shine = SfxManager.PlayParticleSfx(_fill, ResDefine.SfxLevel.EffStarShining, true);
        EngineHelper.AddSortingOrder(_shine?.GetTransform(), -2);
        _fill.PopIn(from: 2.2f);
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
    }
}
