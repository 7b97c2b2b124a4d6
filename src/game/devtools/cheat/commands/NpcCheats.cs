/*
 * Adds and removes NPCs and sets their endurance, reading the list through Npcs, which is empty
 * without a world, so the loops need no test of their own.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Npc;

namespace OrvoGame;

/// <summary>Cheats on the workers and enemies of the loaded world.</summary>
internal static class NpcCheats
{
    private static List<BaseNpc> Npcs => WorldManager.GetWorld()?.GetNpcLayer().GetNpcList() ?? [];

    public static void SwitchNpcStatesShow() => WorldManager.GetWorld()?.GetNpcLayer().SwitchAllNpcStatesIsShow();

    public static void OnAddNpc(int npcID, int count)
    {
        if (!WorldHelper.IsNpc(npcID) || WorldManager.GetWorld() is not { } world)
            return;
        // The first NPC that is refused ends the loop, as the rest would go to the same place.
        for (var i = 0; i < count; i++)
            if (world.GetNpcLayer().PushNpc(npcID, world.GetScreenCenterToWorldPosition(), isNew: true) is null)
                return;
    }

    public static void OnAddAllNpc()
    {
        foreach (var id in ConfigManager.Npc.GetKeyList())
            OnAddNpc(id, 1);
    }

    public static void OnDeleteAllNpc()
    {
        // Enumerable.Reverse copies the list before the first step, so PopSelf may shrink the
        // original meanwhile. The call is written out because the list's own Reverse turns it in
        // place and returns nothing.
        foreach (var npc in Enumerable.Reverse(Npcs))
            npc.PopSelf();
    }

    /// <summary>
    /// The highest value of a byte, 255, is set whatever the NPC had before.
    /// </summary>
    public static void OnAddNpcEndurance1000() => Npcs.ForEach(static npc => npc.Work.SetEndurance(byte.MaxValue));

    public static void OnClearAllNpcEndurance() => Npcs.ForEach(static npc => npc.Work.SetEndurance(0));
}
