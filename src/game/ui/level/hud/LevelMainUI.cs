/*
 * Shows a running level's goal and star missions and keeps the stars up to date. OnOpen reads the
 * missions from the world, builds a StarMissionRow for each star around a single shared
 * StarMissionDetail, and then listens for mission changes and for the victory. The cover doubles
 * as the sign that the level is over: while it is active, mission changes no longer reach the
 * rows.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.World;
using OrvoGame.World.Mission;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>The goal and the three stars, over a level.</summary>
public sealed class LevelMainUI() : BaseUI(UIDepthMode.Top, 1)
{
    private const string GoalContent = "Goal/Content";
    private const string Cover = "RayCastMask";

    private readonly List<StarMissionRow> _rows = [];
    private MissionInfo? _goal;

    public void ShowGoal() => SetActive(GoalContent, true);

    /// <summary>Covers the whole screen, for a level that is over.</summary>
    public void SetRayCastMask(bool active) => SetActive(Cover, active);

    /// <summary>Makes room for the victory's stars. The cover stays.</summary>
    public void HideMissions()
    {
        // The cover is switched on here, not just left alone, which also ends the refreshing of
        // the stars.
        foreach (var part in UITransform)
            part.SetActive(part.Name == Cover);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        var missions = WorldManager.GetWorld()!.MissionSys;
        _goal = missions.GetMission(0);
        RefreshGoalUI();
        this.AddButton("Goal", OnBtnGoalClick);

        // Mission 0 is the goal and the stars are 1 to MISSION_COUNT, so if the last one is
        // missing, the level is shown without stars and no row is built.
        var hasStars = missions.GetMission(Configure.Level.MISSION_COUNT) is not null;
        SetActive("Missions", hasStars);
        var detail = new StarMissionDetail(FindChild("MissionDetail")!);
        for (var i = 0; hasStars && i < Configure.Level.MISSION_COUNT; i++)
            if (missions.GetMission(i + 1) is { } mission)
                _rows.Add(new StarMissionRow(FindChild($"Missions/Mission{i}")!, mission, detail));
        Listen<MissionStateChangedEvent>(OnMissionStateChange);
        Listen<LevelVictoryEvent>(OnVictory);
    }

    private void OnVictory()
    {
        SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxLevel.EffLevelWon);
        AudioManager.PlaySound(Configure.Audio.Home.MissionCompleteUri);
    }

    private void RefreshGoalUI()
    {
        SetActive("Goal", _goal is not null);
        if (_goal is null)
            return;
        this.SetSprite("Goal/IconImage", WorldHelper.FormatIconMissionUri(_goal.Res));
        this.SetText(GoalContent + "/NameText", Lang.Get(_goal.Name));
        this.SetText(GoalContent + "/DescText", Lang.Get(_goal.Desc));
    }

    private void OnBtnGoalClick()
    {
        // Without a goal, 0 is reported.
        Analyzer.ScrLevel.ClickMission(_goal?.ID ?? 0);
        SetActive(GoalContent, !IsActive(GoalContent));
    }

    /// <summary>A mission done after the goal earns no star, so none is shown.</summary>
    private void OnMissionStateChange(MissionStateChangedEvent evt)
    {
        if (IsActive(Cover))
            return;
        // The goal has no row, so a change of mission 0 refreshes nothing here.
        foreach (var row in _rows)
            if (row.Mission.Index == evt.Index)
                row.Refresh();
    }
}
