/*
 * Turns rewards into loot orbs and files them in the world record of the camp. The overloads
 * differ in how place and content are given: ids with counts go through
 * WorldHelper.CreateLootOrbInfo, finished items straight into a LootOrbInfo, and all end in
 * PushOrbInfo. Without a place, FindOrbPlace looks for one.
 */
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Home;

/// <summary>Rewards reach the camp as loot orbs, whether it is shown or not.</summary>
public static partial class HomeManager
{
    /// <summary>
    /// Id 7 with count 3 becomes the list [7, 3].
    /// </summary>
    public static void PushOrb(int elementID, int count, int nameID, LootOrbQuality quality, bool needShowSfx) =>
        PushOrb([elementID, count], nameID, quality, needShowSfx);

    public static void PushOrb(
        Vector2 worldPos, int elementID, int count, int nameID, LootOrbQuality quality, bool needShowSfx) =>
        PushOrb(worldPos, [elementID, count], nameID, quality, needShowSfx);

    /// <summary>With ids and counts in turn.</summary>
    public static void PushOrb(Vector2 worldPos, int[]? param, int nameID, LootOrbQuality quality, bool needShowSfx)
    {
        // On null nothing is pushed, and the caller does not hear of it.
        if (WorldHelper.CreateLootOrbInfo(worldPos, param, nameID, quality, needShowSfx) is { } info)
            PushOrbInfo(info);
    }

    public static void PushOrb(int[]? param, int nameID, LootOrbQuality quality, bool needShowSfx) =>
        PushOrb(FindOrbPlace(), param, nameID, quality, needShowSfx);

    /// <summary>With things that keep their state.</summary>
    public static void PushOrb(List<LootOrbItemInfo> items, int nameID, LootOrbQuality quality) =>
        PushOrbInfo(new LootOrbInfo(FindOrbPlace(), items, nameID, quality, needShowSfx: true));

    public static void PushOrbInfo(LootOrbInfo info) => WorldManager.PushOrb(GetWorldInfo(), info);

    /// <summary>
    /// Read from the saved map position, so it also answers while the camp is not loaded.
    /// </summary>
    public static Vector2 GetLastCampScreenCenterPosition() => GetWorldInfo().MapInfo.Position.AsVector2();

    private static Vector2 FindOrbPlace() => LootOrbPlacement.FindRoom(
        GetLastCampScreenCenterPosition(), GetWorldInfo().LootOrbInfo.GetTaken(null));
}
