/*
 * Checks the things of the loaded world from both sides. Faults takes one list of them from the
 * Witness, matches it with the scene, then asks one FaultOf about each thing on its tiles and the
 * other about each tile, so that a lost thing and a leftover cell are both found. Each FaultOf
 * returns the first fault it meets, or null. Things lifted or in flight are off the grid, and
 * several checks make exceptions for them.
 */
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace Tolvan.Play.Rough;

/// <summary>Each thing is on its tiles, in the record and in the scene, and nothing else is.</summary>
internal static class ThingAudit
{
    public static IEnumerable<string> Faults(GameWorld world, Witness witness)
    {
        var things = witness.Things;
        var lifted = things.FindAll(static thing => !thing.IsAttachLayer);
        var (held, living) = (lifted.FindAll(static thing => !thing.IsMerging), things.ToHashSet());
        var faults = new List<string>(Audit.SceneFaults(WorldLayerType.Element, "Element<", things));
        // One thing may be off the grid without merging, and only while a finger is down; a second
        // is a fault even then.
        if (held.Count > (Witness.IsTouched ? 1 : 0))
            faults.Add($"{held[0].Name} is on no tile and in no hand");
        foreach (var thing in things)
            if (thing.IsAttachLayer && FaultOf(thing, world) is { } fault)
                faults.Add($"{thing.Name} on {thing.Location} {fault}");
        foreach (var tile in world.Tiles)
            if (FaultOf(tile, world, living, lifted) is { } fault)
                faults.Add($"tile {tile} {fault}");
        return faults;
    }

    private static string? FaultOf(ElementMainEntity thing, GameWorld world)
    {
        var (layer, anchor) = (world.GetElementLayer(), thing.Location.Position);
        var isClear = true;
        foreach (var tile in thing.Location)
        {
            if (CellAt(world, tile) != thing)
                return "isn't in the grid";
            // Mist on any one tile leaves the thing's waking unjudged below.
            isClear &= world.GetFogLayer().GetFog(tile) is null;
        }

        if (world.GetElementLayerInfo().ElementInfoList.At(anchor) != thing.Info)
            return "isn't in the record";
        if (thing.Actor.CanDrag() && Vector2.Distance(thing.Position, layer.GetWorldPosition(anchor)) > 0.01f)
            return $"rests at {thing.Position}, away from its tile";
        // While any worker merges, a hidden thing is excused.
        if (!thing.IsActive() && !Stage.Workers.Exists(static worker => worker.IsMerging))
            return "is hidden";
        if (isClear && thing.IsUnlocked != world.UnlockSys.IsAwakeLocation(thing.Location))
            return thing.IsUnlocked ? "is awake on dead land" : "sleeps on living land";
        return null;
    }

    private static string? FaultOf(
        Vector2Int tile, GameWorld world, HashSet<ElementMainEntity> living, List<ElementMainEntity> lifted)
    {
        var cell = CellAt(world, tile);
        // The cell's thing must live, rest on the grid and cover this very tile, so an entry left
        // behind by a move is caught.
        if (cell is not null && !(living.Contains(cell) && cell.IsAttachLayer && cell.Location.Contains(tile)))
            return $"is taken by {cell.Name}, which isn't there";

        // What the mist hides is only a record, and a save writes down what is lifted.
        if (world.GetElementLayerInfo().ElementInfoList.At(tile) is { } record && record != cell?.Info
            && world.GetFogLayer().GetFog(tile) is null && !IsOfAny(lifted, record))
            return $"has a record of {record.ElementID}, which isn't there";

        var layer = world.GetElementLayer();
        // An empty cell may count as occupied only while something is lifted, or where a sealed
        // area has its base.
        if (cell is null && lifted.Count == 0 && layer.IsUsablePosition(tile) && !layer.IsEmptyPosition(tile)
            && !HasSeal(world, tile))
            return "is kept free for nothing";
        return null;
    }

    private static bool IsOfAny(List<ElementMainEntity> things, ElementInfo record) =>
        things.Exists(thing => thing.Info == record);

    private static bool HasSeal(GameWorld world, Vector2Int tile) => world.GetFogLayer().GetChunkList()
        .Exists(area => area.IsSealed && area.BasePosition == tile);

    /// <summary>
    /// A slave answers with its master, so each tile of a large thing compares equal to the one
    /// entity. Null means an empty cell or an entity of another kind.
    /// </summary>
    private static ElementMainEntity? CellAt(GameWorld world, Vector2Int tile) =>
        world.GetElementLayer().GetElementList().At(tile) switch
        {
            ElementSlaveEntity part => part.Master,
            var cell => cell as ElementMainEntity,
        };
}
