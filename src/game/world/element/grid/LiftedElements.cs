using OrvoGame.World.LootOrb;

namespace OrvoGame.World.Element;

/// <summary>
/// The elements that are on no tile for the moment: in the player's hand or flying into a merge. A save must hold them
/// all the same, so they are written into the world's record for it, and struck out before the grid changes again.
/// </summary>
internal sealed class LiftedElements(GameWorld world, ElementGrid grid, ElementLayerInfo info)
{
    private readonly LootOrbLayerInfo _orbInfo = world.GetLootOrbInfo();
    private readonly List<ElementMainEntity> _elements = [];
    private readonly List<Vector2Int> _writtenAnchors = [];
    private readonly HashSet<Vector2Int> _writtenTiles = [];
    private readonly List<LootOrbInfo> _writtenOrbs = [];

    public void Add(ElementMainEntity entity) => _elements.Add(entity);

    /// <summary>Called before any change of the grid.</summary>
    public void Remove(ElementMainEntity entity)
    {
        StrikeOut();
        _elements.Remove(entity);
    }

    /// <summary>Each where it came from; if that is taken by now, as near as can be, or else in an orb.</summary>
    public void WriteToRecord()
    {
        StrikeOut();
        var homeless = new List<ElementMainEntity>();
        foreach (var entity in _elements)
        {
            if (IsFree(Footprint.Of(entity.Location)))
                Write(entity, entity.Location.Position);
            else
                homeless.Add(entity);
        }

        foreach (var entity in homeless)
        {
            if (FindNearest(entity) is { } tile)
                Write(entity, tile);
            else
                WriteOrb(entity);
        }
    }

    private bool IsFree(Footprint area) =>
        grid.IsFree(area) && area.All(_writtenTiles, static (written, tile) => !written.Contains(tile));

    /// <summary>Without chance: a save must not change how the game goes on.</summary>
    private Vector2Int? FindNearest(ElementMainEntity entity)
    {
        Vector2Int? nearest = null;
        var best = float.MaxValue;
        foreach (var tile in world.Tiles)
        {
            var area = new Footprint(tile, entity.Location.Size);
            var distance = Vector2.DistanceSquared(tile, entity.Location.Position);
            if (distance < best && IsFree(area) && area.All(entity.GetLayer(), static (l, t) => l.IsUsablePosition(t)))
                (nearest, best) = (tile, distance);
        }

        return nearest;
    }

    private void Write(ElementMainEntity entity, Vector2Int anchor)
    {
        info.SetElementInfo(anchor, entity.Info);
        _writtenAnchors.Add(anchor);
        foreach (var tile in new Footprint(anchor, entity.Location.Size))
            _writtenTiles.Add(tile);
    }

    private void WriteOrb(ElementMainEntity entity)
    {
        var orb = new LootOrbInfo(entity.Position, [new LootOrbItemInfo(entity.Info)]);
        _orbInfo.AddLootOrb(orb);
        _writtenOrbs.Add(orb);
    }

    private void StrikeOut()
    {
        foreach (var anchor in _writtenAnchors)
            info.SetElementInfo(anchor, null);
        foreach (var orb in _writtenOrbs)
            _orbInfo.RemoveLootOrb(orb);
        _writtenAnchors.Clear();
        _writtenTiles.Clear();
        _writtenOrbs.Clear();
    }
}
