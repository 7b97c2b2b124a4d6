using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Quib;

/// <summary>Tidies the loaded world: equal elements gather around the first of them and merge as in play.</summary>
public static class AutoMergeSystem
{
    private static readonly Vector2Int[] Directions = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    public static void AutoMerge()
    {
        if (WorldManager.GetWorld() is not { } world)
            return;
        // What already lies in its place arrives at once, and must not merge before the others have moved.
        var wasOverlay = SettingSystem.IsOn(PlayerPrefsKey.KeyOverlay);
        PlayerManager.SettingSys.SetOverlayMerge(true);
        try
        {
            Tidy(world);
        }
        finally
        {
            PlayerManager.SettingSys.SetOverlayMerge(wasOverlay);
        }
    }

    private static void Tidy(GameWorld world)
    {
        var layer = world.GetElementLayer();
        var elements = ElementCheats.OnGrid(layer).FindAll(static element => element.IsUnlocked);
        var usable = new HashSet<Vector2Int>();
        foreach (var element in elements)
        {
            var tile = element.Location.Position;
            Log.Info($"{element.ElementID}({tile.X},{tile.Y})");
            usable.Add(tile);
        }

        foreach (var tile in world.Tiles)
            if (layer.IsEmptyPosition(tile))
                usable.Add(tile);
        var groups = elements.Where(static element => element.IsState(ElementState.Merge))
            .GroupBy(static element => element.ElementID);
        foreach (var group in groups.Where(static group => group.Count() > 1))
            Gather(layer, [.. group], usable);
    }

    /// <summary>The targets grow outwards from the first element; a tile once used is left to its group.</summary>
    private static void Gather(ElementLayer layer, List<ElementMainEntity> group, HashSet<Vector2Int> usable)
    {
        var targets = new List<Vector2Int>();
        var (taken, searched) = (0, 0);
        FindPos(group[0].Location.Position);
        usable.Remove(group[0].Location.Position);
        for (var i = 1; i < group.Count && taken < targets.Count; i++)
        {
            if (targets.Count - taken < group.Count - i)
                FindPos(targets[searched++]);
            usable.Remove(targets[taken]);
            layer.MoveElement(group[i], targets[taken++]);
        }

        void FindPos(Vector2Int tile)
        {
            foreach (var direction in Directions)
                if (usable.Contains(tile + direction) && !targets.Contains(tile + direction))
                    targets.Add(tile + direction);
        }
    }
}
