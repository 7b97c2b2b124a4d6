/*
 * Writes one log entry that lists the NPCs under each state they pass the test for, and tells the
 * player with a toast. Groups pairs a heading with a test, and GetNpcStatesLog turns each pair
 * into a block of text.
 */
using OrvoFramework.Core.Log;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Npc;

namespace OrvoGame;

/// <summary>Logs the NPCs of the loaded world by what they do. One may stand in several groups, or in none.</summary>
internal static class NpcStatesReport
{
    /// <summary>
    /// The order here is the order in the log. A new state needs only one more pair.
    /// </summary>
    private static readonly (string Name, Predicate<BaseNpc> Test)[] Groups =
    [
        ("Carrying", NpcHelper.CheckCarry),
        ("Attacking", NpcHelper.CheckAttacking),
        ("Ready To Attack", NpcHelper.CheckReadyToAttack),
        ("Sleeping", NpcHelper.CheckSleeping),
        ("Ready To Sleep", NpcHelper.CheckReadyToSleep),
        ("Resting", NpcHelper.CheckResting),
        ("Ready To Rest", NpcHelper.CheckReadyToRest),
        ("Building", NpcHelper.CheckBuilding),
        ("Ready To Build", NpcHelper.CheckReadyToBuild),
        ("Collecting", NpcHelper.CheckCollecting),
        ("Ready To Collect", NpcHelper.CheckReadyToCollect),
        ("Idle", NpcHelper.CheckIdle),
        ("Wandering", NpcHelper.CheckWandering),
    ];

    public static void OnCheckNpcStates()
    {
        // Null means that there is no world. A world with an empty list still gets its report,
        // with a count of 0 and None in each group.
        if (WorldManager.GetWorld()?.GetNpcLayer().GetNpcList() is not { } list)
        {
            OLogger.OInfo("Can't find any npc.");
            return;
        }

        OLogger.OInfo(
            "All the Npc status has been printed as follows:\n-----   Npc States:   ------\n"
            + $"Npc Count: {list.Count}\n\n"
            + string.Concat(Groups.Select(group => GetNpcStatesLog(group.Name, list, group.Test))));
        ToastHelper.Show("Npc status has been printed to the console.");
    }

    private static string GetNpcStatesLog(string states, List<BaseNpc> list, Predicate<BaseNpc> checkFun)
    {
        // Numbers start again in each group and have at least two digits: the third match reads
        // 03.
        var lines = list.FindAll(checkFun)
            .Select(static (npc, index) => $"{index + 1:00}. NpcId: {npc.NpcID} ==> NpcName: {npc.NpcName}");
        // DefaultIfEmpty puts in a single line for a group without matches, so its heading never
        // stands alone.
        return $"-----   {states}:   -----\n{string.Join('\n', lines.DefaultIfEmpty("None."))}\n\n";
    }
}
