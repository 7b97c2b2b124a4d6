/*
 * Fills the star rows of the goal dialog: ShowTerms takes the mission texts from the current world
 * and the earned stars from the level's own record.
 */
using OrvoGame.Level;
using OrvoGame.World;

namespace OrvoGame.UI.Level;

/// <summary>With the star missions, and the stars that earlier runs have earned.</summary>
public sealed class LevelGoalUI : GoalDialogUI
{
    protected override void ShowTerms(int seconds, int levelIndex)
    {
        var missions = WorldManager.GetWorld()!.MissionSys;
        var record = LevelManager.GetMapItemInfoByLevelID(LevelInfo.Index2ID(levelIndex));
        SetActive("Dialog/SubMission", missions.GetMission(Configure.Level.MISSION_COUNT) is not null);
        // Rows count from 0 and star missions from 1, as mission 0 is the goal: row 0 tells of
        // mission 1. Without a record the stars stay dark.
        for (var i = 0; i < Configure.Level.MISSION_COUNT; i++)
        {
            var row = $"Dialog/SubMission/Mission{i}";
            SetActive(row + "/StarBg/Star", record?.IsMissionCompletedOnce(i) == true);
            if (missions.GetMission(i + 1) is { } mission)
                this.SetText(row + "/Des", Lang.Get(mission.Desc));
        }
    }
}
