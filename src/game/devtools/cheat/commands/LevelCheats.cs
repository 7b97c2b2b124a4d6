/*
 * Changes the level records first and then redraws the map, so that an open map is rebuilt from
 * the new state. Both level cheats rest on UnlockAll, which also hands back the records to fill
 * with stars.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI.Level;

namespace OrvoGame;

/// <summary>Cheats on the progress through the levels. An open level map shows their effect at once.</summary>
internal static class LevelCheats
{
    public static void OnUnlockAllLevel()
    {
        UnlockAll();
        Redraw();
    }

    public static void OnAllLevelFullStar()
    {
        foreach (var record in UnlockAll())
            for (var index = 0; index < Configure.Level.MISSION_COUNT; index++)
                record.ForceCompleteMission(index);
        Redraw();
    }

    public static void OnAddStarCount(int count)
    {
        PlayerManager.StarChestSys.AddStar(count);
        Redraw();
    }

    private static List<LevelMapItemInfo> UnlockAll()
    {
        // The index counts from 0, so with 30 levels the latest is 29.
        LevelManager.Info.LatestLevelIndex = LevelManager.LevelCount - 1;
        // The list makes Select run here. A lazy sequence would create no records for
        // OnUnlockAllLevel, which drops the result.
        return [.. ConfigManager.Level.GetKeyList().Select(LevelManager.MapInfo.GetOrAddItemInfo)];
    }

    private static void Redraw()
    {
        if (!UIManager.IsOpened<LevelMapUI>())
            return;
        // Leaving and entering again is what rebuilds the map; when it is closed there is nothing
        // to do.
        LevelManager.LeaveLevelMap();
        LevelManager.EnterLevelMap();
    }
}
