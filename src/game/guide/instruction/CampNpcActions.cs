/*
 * Tires or wakes the camp's workers at the tutorial's bidding. Each method first asks for the camp
 * and returns if there is none, then goes through the worker list, and for waking through the
 * houses too.
 */
using OrvoGame.World;
using OrvoGame.World.Npc;

namespace OrvoGame.Data.Instruction;

/// <summary>What the tutorial does to the camp's workers. Elsewhere nothing happens.</summary>
internal static class CampNpcActions
{
    /// <summary>They hurry to bed.</summary>
    private const float TiredMoveSpeed = 3;

    public static void CleanNpcPower()
    {
        if (WorldManager.GetCamp() is not { } camp)
            return;
        // No worker stays in focus while all are being sent off.
        camp.GetNpcLayer().SetFocusNpc(null);
        foreach (var npc in camp.GetNpcLayer().GetNpcList())
        {
            npc.Work.StopWork();
            npc.Work.SetEndurance(0);
            npc.Data.Attr.SetValue(NpcAttrIndex.MoveSpeed, TiredMoveSpeed, notify: true);
        }
    }

    /// <summary>So that one worker is fit; a sleeper only when nobody is up.</summary>
    public static void AwakenNpc()
    {
        if (WorldManager.GetCamp() is not { } camp)
            return;
        // The first worker who isn't tired ends the search with nothing changed; the first tired
        // one who is awake is restored instead. Sleepers who are tired are passed over.
        foreach (var npc in camp.GetNpcLayer().GetNpcList())
        {
            if (!npc.Work.IsTired())
                return;
            if (npc.Work.IsSleeping)
                continue;
            npc.Work.StopWork();
            npc.Work.ResetEndurance();
            return;
        }
        // Reached only if the list held nobody but tired sleepers, or was empty. It stops at the
        // first house that wakes someone.
        foreach (var house in camp.BuildSys.HouseContainer.GetBuildList())
            if (house.AwakenFirst())
                return;
    }

    public static void AwakenAllNpc()
    {
        if (WorldManager.GetCamp() is not { } camp)
            return;
        // The houses are dealt with first, then each worker gets the starting endurance, whether
        // asleep before or not.
        camp.BuildSys.HouseContainer.QuickSpeedAll();
        foreach (var npc in camp.GetNpcLayer().GetNpcList())
        {
            npc.Work.StopWork();
            NpcDataHandler.SetInitNpcEndurance(npc);
        }
    }
}
