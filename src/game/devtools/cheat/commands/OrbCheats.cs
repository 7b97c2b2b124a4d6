using OrvoFramework.Core.Log;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame;

/// <summary>New orbs go to the camp, wherever the player is; the other cheats act on the loaded world.</summary>
internal static class OrbCheats
{
    public static void OnAddOrb(int id, int count)
    {
        if (id == ElementCheats.AllWithEffect)
            foreach (var element in ElementCheats.EffectElements)
                Push([element, 1]);
        else if (WorldHelper.IsNpc(id) || WorldHelper.IsElement(id))
            Push([id, count]);
    }

    public static void OnAddOrbList(string list)
    {
        if (MiscHelper.ParseArray(list) is { } pairs)
            Push(pairs);
    }

    public static void OnDeleteAllOrb() =>
        WorldManager.GetWorld()?.GetLootOrbLayer().GetLootOrbList().ForEach(static orb => orb.PopSelf());

    public static void ChangeElementToOrb()
    {
        if (WorldManager.GetWorld() is not { } world || world.GetElementLayer().GetFocusElement() is not { } element)
            return;
        world.GetLootOrbLayer().PushOrb(element);
        element.PopSelf();
    }

    /// <summary>A typing error must not leave something in the save that can never be shown or taken out.</summary>
    private static void Push(int[] pairs)
    {
        if (pairs.Length > 0 && pairs.Length % 2 == 0)
        {
            pairs = [.. pairs.Chunk(2).Where(static pair => CanHold(pair[0], pair[1])).SelectMany(static pair => pair)];
            if (pairs is [])
                return;
        }

        HomeManager.PushOrb(pairs, 0, LootOrbQuality.Normal, false);
    }

    private static bool CanHold(int id, int count)
    {
        if (WorldHelper.IsKnownElementOrNpc(id) && count is > 0 and <= LootOrbInfo.MostPieces)
            return true;
        OLogger.OWarning($"An orb can't hold {count} of {id}");
        return false;
    }
}
