/*
 * Each command fetches the current world anew and acts on its layers or systems, so no reference
 * to a world outlives a call.
 */
using OrvoGame.World;

namespace OrvoGame;

/// <summary>Cheats on the land of whichever world is loaded; without one they do nothing.</summary>
internal static class WorldCheats
{
    public static void OnUnlockAllFog() => WorldManager.GetWorld()?.GetFogLayer().UnlockAllChunkDebug();

    public static void OnUnlockAllStone()
    {
        if (WorldManager.GetWorld() is { } world)
            foreach (var tile in world.Tiles)
                world.UnlockSys.UnlockPositionDebug(tile);
    }

    public static void OnBlessingValue1111()
    {
        // Tile index and world position both come from BeginPos, so they name the same place.
        if (WorldManager.GetWorld() is { } world)
            world.UnlockSys.DeliverBlessing(world.BeginPos, world.GetTileWorldPosWithIndex(world.BeginPos), 1111);
    }

    public static void OnTriggerFloating() => WorldManager.GetWorld()?.FloatingSys.DeliverAtOnce();

    public static void PopSelectItem()
    {
        if (WorldManager.GetWorld() is not { } world)
            return;
        // Each layer has a focus of its own, so up to three things can pop in one call; a layer
        // without focus is passed over.
        world.GetElementLayer().GetFocusElement()?.PopSelf();
        world.GetNpcLayer().GetFocusNpc()?.PopSelf();
        world.GetLootOrbLayer().GetFocusOrb()?.PopSelf();
    }
}
