/*
 * Moves an element to a tile and finds new places for what lies there. Move and MoveNear call each
 * other: Move sends each displaced element to MoveNear, which looks for room and calls Move again,
 * or makes an orb of the element if there is none. HasRoomFor tries this out beforehand on a set
 * of tiles, without touching the grid.
 */
namespace OrvoGame.World.Element;

/// <summary>Moves elements from tile to tile, and others out of their way.</summary>
internal sealed class ElementMover(ElementLayer layer, ElementGrid grid)
{
    public bool CanMove(ElementMainEntity entity, WorldLocation location) =>
        entity.IsAlive && entity.IsState(ElementState.Moved) && layer.IsUsableLocation(location)
        && Footprint.Of(location).All(grid, static (cells, tile) => cells[tile]?.IsState(ElementState.Moved) ?? true);

    public bool Move(ElementMainEntity entity, Vector2Int position, Action? finished)
    {
        var location = entity.Location.NewPos(position);
        if (!CanMove(entity, location))
            return false;
        // Null for an element without Fission, which equals neither true nor false, so only one
        // that was away before and is home on landing plays the homecoming.
        var wasAtHome = entity.Fission?.IsAtHome;
        layer.TouchController.EndPress(entity);
        layer.DetachElement(entity);
        // The target stays promised while the displaced elements look for room.
        grid.Reserve(location);
        foreach (var other in layer.Matcher.WithLocation(location, entity))
        {
            layer.DetachElement(other);
            MoveNear(other, other.Location.Position, null);
        }

        grid.Release(location);
        entity.Actor.MoveToTilePos(position, () =>
        {
            if (wasAtHome == false && entity.Fission?.IsAtHome == true)
                ElementFeedback.PlayHomecoming(entity);
            layer.MergeController.CheckMerge(entity, position, 1);
            finished?.Invoke();
        });
        layer.AttachElement(entity, location);
        return true;
    }

    public bool MoveNear(ElementMainEntity entity, Vector2Int basePosition, Action? finished)
    {
        if (layer.Locater.FindRoom(basePosition, entity.Location.Size) is { } target)
        {
            Move(entity, target, finished);
            return true;
        }

        // The orb is filled from the element, so this comes before the pop. On this path finished
        // is not called.
        layer.GetWorld().GetLootOrbLayer().PushOrb(entity);
        layer.PopElement(entity);
        return false;
    }

    public void Return(ElementMainEntity entity)
    {
        if (entity.IsAttachLayer || layer.AttachElement(entity, entity.Location))
            entity.Actor.MoveToTilePos(entity.Location.Position);
        else if (entity.IsAlive)
            MoveNear(entity, entity.Location.Position, null);
    }

    /// <summary>Whether all that the move pushes aside fits somewhere on the map.</summary>
    public bool HasRoomFor(ElementMainEntity entity, Vector2Int position)
    {
        var target = entity.Location.NewPos(position);
        var displaced = layer.Matcher.WithLocation(target, entity);
        if (displaced.Count == 0)
            return true;

        var map = layer.GetWorld().Tiles;
        var free = new HashSet<Vector2Int>();
        foreach (var tile in map)
        {
            // The mover's old tiles count as free: if it goes from (0,0) to (2,0), what lay on
            // (2,0) may use (0,0), but not (2,0).
            var isLeft = grid[tile] is not { } element || element == entity || displaced.Contains(element);
            if (isLeft && layer.IsUsablePosition(tile) && !target.Contains(tile))
                free.Add(tile);
        }

        return displaced.TrueForAll(element => TakeFirstFit(map, free, element.Location.Size));
    }

    /// <summary>
    /// Uses up the tiles it finds, so that two displaced elements can't both count on the same
    /// room.
    /// </summary>
    private static bool TakeFirstFit(TileWalk map, HashSet<Vector2Int> free, Vector2Int size)
    {
        foreach (var anchor in map)
        {
            var area = new Footprint(anchor, size);
            if (!area.All(free, static (tiles, tile) => tiles.Contains(tile)))
                continue;
            foreach (var tile in area)
                free.Remove(tile);
            return true;
        }

        return false;
    }
}
