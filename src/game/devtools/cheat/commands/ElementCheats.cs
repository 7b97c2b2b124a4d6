/*
 * Adds, removes and converts to lists the elements of the loaded world, and switches their state
 * display. Each cheat asks WorldManager for the world anew and does nothing when there is none.
 * Ids are tested before anything is pushed, so a mistyped one is passed over in silence.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame;

/// <summary>Cheats on the elements of the loaded world. New ones appear around the middle of the view.</summary>
internal static class ElementCheats
{
    /// <summary>In place of an id: one of every element that has an effect.</summary>
    public const int AllWithEffect = -233;

    /// <summary>
    /// Eleven elements in all, three of the first kind and two of each other.
    /// </summary>
    private static readonly (int ID, int Count)[] FiveMerge =
        [(1001101, 3), (1001201, 2), (1001301, 2), (1001401, 2), (1001501, 2)];

    /// <summary>
    /// Filtered from the effect table each time it is enumerated, because that table also holds
    /// keys that are no elements.
    /// </summary>
    public static IEnumerable<int> EffectElements => ConfigManager.Effect.GetKeyList().Where(WorldHelper.IsElement);

    public static void ChangeElementStatesShow()
    {
        if (WorldManager.GetWorld()?.GetElementLayer() is not { } layer)
            return;
        // The layer's own switch is flipped along with that of each element now on the grid, so
        // both have to be called together.
        layer.SwitchAllElementStatesIsShow();
        OnGrid(layer).ForEach(static element => element.Actor.SwitchElementStatesShow());
    }

    public static void Add5MergeElements()
    {
        foreach (var (id, count) in FiveMerge)
            OnAddElement(id, count);
    }

    public static void OnAddElement(int elementId, int count)
    {
        if (WorldManager.GetWorld() is not { } world)
            return;
        var (layer, middle) = (world.GetElementLayer(), world.GetScreenCenterTileIndex());
        // This must be asked first, since -233 is a marker and not an id to look up. The count is
        // ignored here.
        if (elementId == AllWithEffect)
            foreach (var id in EffectElements)
                layer.PushElementList(id, 1, middle, isNew: true, canOrb: true);
        else if (WorldHelper.IsElement(elementId))
            layer.PushElementList(elementId, count, middle, isNew: true, canOrb: true);
    }

    public static void OnAddElementByChainId(int chainId)
    {
        if (WorldManager.GetWorld() is not { } world)
            return;
        // An unknown chain gives an empty list. What is no element goes to OnAddNpc, which makes
        // its own test of the id.
        foreach (var id in ConfigManager.ChainDetail[chainId]?.DetailList ?? [])
            if (WorldHelper.IsElement(id))
                world.GetElementLayer().PushElement(id, world.GetScreenCenterTileIndex(), isNew: true, canOrb: true);
            else
                NpcCheats.OnAddNpc(id, 1);
    }

    public static void OnDeleteAllElement()
    {
        if (WorldManager.GetWorld()?.GetElementLayer() is { } layer)
            OnGrid(layer).ForEach(static element => element.PopSelf());
    }

    /// <summary>Column by column.</summary>
    public static List<ElementMainEntity> OnGrid(ElementLayer layer) =>
        [.. layer.GetElementList().OfType<ElementMainEntity>()];
}
