/*
 * Tests each key by itself and runs its cheat at once, so keys that go down in the same frame take
 * effect from top to bottom.
 */
using OrvoGame.Quib;

namespace OrvoGame;

/// <summary>The hot keys of the cheat panel. Letters typed into a text field never arrive here.</summary>
internal static class HackerKeys
{
    public static void Check()
    {
        var input = Host.Input;
        if (input.WentDown(Key.F10))
            MissionCheats.OnCompleteMission();
        if (input.WentDown(Key.M))
            AutoMergeSystem.AutoMerge();
        if (input.WentDown(Key.Z))
            GuideCheats.SkipTutorial();
        if (input.WentDown(Key.X))
            PlayerCheats.OnAddKey10();
        // Completes slots 1 to MISSION_COUNT, since the callee adds one to the index; outside a
        // level it does nothing.
        if (input.WentDown(Key.C))
            for (var index = 0; index < Configure.Level.MISSION_COUNT; index++)
                MissionCheats.OnCompleteLevelSubMission(index);
        if (input.WentDown(Key.A))
            OrbCheats.ChangeElementToOrb();
        if (input.WentDown(Key.D))
            WorldCheats.PopSelectItem();
    }
}
