using OrvoFramework.Core.Log;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Mission;

namespace OrvoGame;

/// <summary>Cheats on the missions of the loaded world. In a level, slot 0 is the goal and the stars follow.</summary>
internal static class MissionCheats
{
    /// <summary>Slot 0 comes last: a level is booked at its goal, with the stars that it has then.</summary>
    public static void OnCompleteMission()
    {
        for (var slot = 1; slot < MissionSystemInfo.MissionCount; slot++)
            Complete(slot);
        Complete(0);
    }

    public static void OnSetMission(int index, int id)
    {
        if (ConfigManager.Mission[id] is null)
            OLogger.OWarning($"mission id {id} not existed");
        else if (WorldManager.GetWorld()?.MissionSys.SetMission(index, id) == false)
            OLogger.OWarning($"mission {index} not existed");
    }

    public static void OnCompleteLevelMission()
    {
        if (WorldHelper.IsLevelWorld())
            Complete(0);
    }

    public static void OnCompleteLevelSubMission(int index)
    {
        if (WorldHelper.IsLevelWorld())
            Complete(index + 1);
    }

    private static void Complete(int slot) =>
        WorldManager.GetWorld()?.MissionSys.GetMission(slot)?.AddCollectCount(1000);
}
