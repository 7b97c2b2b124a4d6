/*
 * Creates elements from saved records, single requests, counts or ID and count pairs, and takes
 * them off again. Every way in ends at Place, which picks the tile, creates the entity and hands
 * it to Settle for the list, the events, the grid and the unlocking. What finds no room goes into
 * a loot orb, for the pushes only if the caller allows it. Pop undoes all this step by step and
 * deletes the entity last.
 */
using OrvoFramework.Core.Base;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.LootOrb;

namespace OrvoGame.World.Element;

/// <summary>Brings elements onto the map and takes them off it.</summary>
internal sealed class ElementPlacer(ElementLayer layer, ElementGrid grid, ListEx<WorldBaseEntity> entityList)
{
    private LootOrbLayer Orbs => layer.GetWorld().GetLootOrbLayer();

    /// <summary>
    /// What lies under fog stays a record until the fog opens. What can't be made stays one, too, and keeps nothing
    /// else from coming: another version may know it.
    /// </summary>
    public void Generate()
    {
        var records = layer.GetWorld().GetElementLayerInfo();
        // TakeRecords has emptied these tiles, so a failed record must be written back. It is not
        // if the tile holds a record again by then, since an element placed earlier in the loop
        // may have moved onto it.
        foreach (var (info, tile) in grid.TakeRecords())
            if (!TryPlace(info, tile) && records.ElementInfoList.At(tile) is null)
                records.SetElementInfo(tile, info);
    }

    /// <summary>
    /// Null means an unknown ID or no room; in the second case the element may wait in an orb
    /// instead.
    /// </summary>
    public ElementMainEntity? PushOne(
        int elementID, Arrival arrival, bool canOrb, int orbNameID, LootOrbQuality quality)
    {
        if (FindCfg(elementID, "PushElement") is not { } cfg)
            return null;
        if (FindRoom(cfg, arrival.Position) is { } tile)
            return Place(new ElementInfo(elementID), arrival with { Position = tile });
        if (canOrb)
            Orbs.PushOrb(arrival.Position, elementID, 1, orbNameID, quality);
        return null;
    }

    public void PushMany(int elementID, int count, Arrival arrival, bool canOrb, int orbNameID)
    {
        if (FindCfg(elementID, "PushElementList") is not { } cfg)
            return;
        var rest = PlaceWhileRoom(cfg, count, arrival, []);
        if (rest > 0 && canOrb)
            Orbs.PushOrb(arrival.Position, elementID, rest, orbNameID);
    }

    public List<ElementMainEntity> PushPairs(int[]? pairs, Arrival arrival, bool canOrb, int orbNameID)
    {
        var placed = new List<ElementMainEntity>();
        // The array reads ID, count, ID, count: [7, 3, 9, 2] asks for three of 7 and two of 9. An
        // odd length is refused as a whole, while an unknown ID later on skips only its own pair.
        if (pairs is null or [] || pairs.Length % 2 != 0)
        {
            OLogger.OError("PushElementList Params Invalid");
            return placed;
        }

        var leftOver = new List<int>();
        for (var i = 0; i < pairs.Length; i += 2)
            if (FindCfg(pairs[i], "PushElement") is { } cfg
                && PlaceWhileRoom(cfg, pairs[i + 1], arrival, placed) is > 0 and var rest)
                leftOver.AddRange(cfg.ID, rest);
        if (leftOver.Count > 0 && canOrb)
            Orbs.PushOrb(arrival.Position, leftOver.ToArray(), orbNameID);
        return placed;
    }

    public ElementMainEntity? Place(ElementInfo info, Arrival arrival)
    {
        if (FindCfg(info.ElementID, "PushElement") is not { } cfg)
            return null;
        // A saved element keeps its exact tile if no other element is there; only otherwise does
        // the search, which involves chance, move it.
        var tile = grid.IsFree(new Footprint(arrival.Position, cfg.Size))
            ? arrival.Position
            : FindRoom(cfg, arrival.Position);
        if (tile is null)
        {
            // The orb gets the info itself and not just the ID, so what the record holds about
            // this element goes along.
            Orbs.PushOrb(new LootOrbInfo(layer.GetWorldPosition(arrival.Position), [new LootOrbItemInfo(info)]));
            return null;
        }

        var entity = WorldFactory.CreateElementMain(layer, info, new WorldLocation(tile.Value, cfg.Size));
        // An element of size zero covers no tile, so it skips Settle: it enters neither the list
        // nor the grid, and no push event is sent.
        if (cfg.Size == Vector2Int.Zero)
            entity?.SetUnlockState(true, arrival.IsNew, arrival.FromMerge);
        else if (entity is not null)
            Settle(entity, arrival);
        return entity;
    }

    public void Pop(ElementMainEntity? entity, bool isMerged)
    {
        // Makes a second pop of the same element, or a pop of null, do nothing.
        if (entity is not { IsAlive: true })
            return;
        entity.SetUnlockState(false, false, false);
        layer.TouchController.UnRegister(entity);
        if (isMerged)
            entity.OnMergePopLayer();
        else
            entity.OnPopLayer();
        if (layer.GetFocusElement() == entity)
            layer.SetFocusElement(null);
        layer.DetachElement(entity);
        // Also takes it off the lifted elements, or the next save would still write it. The event
        // follows once the grid is clear, but before the deletion, so its handlers still get the
        // entity.
        grid.Remove(entity);
        EventManager.SendGuarded(new PopElementEvent(entity));
        WorldFactory.DeleteEntity(entity);
    }

    private bool TryPlace(ElementInfo info, Vector2Int tile)
    {
        try
        {
            // Checked here because Place returns null both for an unknown ID and for an element it
            // put in an orb. The latter must count as placed: if its record were written back, the
            // element would exist twice.
            if (FindCfg(info.ElementID, "PushElement") is null)
                return false;
            Place(info, new Arrival(tile, false, false, null));
            return true;
        }
        catch (Exception exception)
        {
            OLogger.OException(exception);
            return false;
        }
    }

    private static ElementCfgLine? FindCfg(int elementID, string caller)
    {
        var cfg = ConfigManager.Element[elementID];
        if (cfg is null)
            OLogger.OError($"{caller} : {elementID} Null");
        return cfg;
    }

    private Vector2Int? FindRoom(ElementCfgLine cfg, Vector2Int position) => layer.Locater.FindRoom(position, cfg.Size);

    /// <returns>How many found no room.</returns>
    private int PlaceWhileRoom(ElementCfgLine cfg, int count, Arrival arrival, List<ElementMainEntity> placed)
    {
        // Searches anew each round, as each placed element takes up room. With a count of 5 and
        // room for 3, it returns 2.
        for (; count > 0 && FindRoom(cfg, arrival.Position) is { } tile; count--)
            if (Place(new ElementInfo(cfg.ID), arrival with { Position = tile }) is { } entity)
                placed.Add(entity);
        return count;
    }

    private void Settle(ElementMainEntity entity, Arrival arrival)
    {
        var location = entity.Location;
        var isUnlock = layer.GetWorld().UnlockSys.IsAwakeLocation(location);

        // Read before the event goes out and the element unlocks, so it tells how things stood
        // before this arrival. Chain 0 never counts as a find.
        var isFirstFind = isUnlock && entity.ChainID != 0 && !HomeManager.ChainSys.IsUnlock(entity.ElementID);
        grid.Reserve(location);
        entity.SetState((ElementState)entity.Cfg.State);
        entityList.Add(entity);
        EventManager.SendGuarded(new PushElementEvent(entity, arrival.IsNew));
        // An element that can't be attached is kept as lifted, so that a save still includes it.
        if (!layer.AttachElement(entity, location))
            grid.Lift(entity);
        if (entity.IsAlive)
        {
            layer.TouchController.Register(entity);
            ShowArrival(entity, arrival);
        }

        // The label rises with the element's height: one that is 3 tiles high lifts it by 2.
        if (isFirstFind)
            LabelHelper.ShowNewItemLabel(
                layer.GetMapLayer(WorldLayerType.ElementFront),
                layer.GetWorldPosition(location.Position) + entity.MiddleOffset + new Vector2(0, location.Size.Y - 1),
                Lang.Get(TextId.NewThing, WorldHelper.GetElementName(entity.ElementID)));
        grid.Release(location);
        entity.SetUnlockState(isUnlock, arrival.IsNew, arrival.FromMerge);
        entity.Actor.ResetTransform();
    }

    private static void ShowArrival(ElementMainEntity entity, Arrival arrival)
    {
        if (arrival.IsNew)
            entity.GetWorld().Stir();
        // A start position wins over the appearing effect: the element is set there, moves to its
        // tile and quivers on arrival. One loaded from a record has neither and is simply there.
        if (arrival.BeginPos is { } begin)
        {
            entity.Position = begin;
            entity.Actor.MoveToTilePos(entity.Location.Position, entity.Actor.Quiver);
        }
        else if (arrival.IsNew)
        {
            entity.Actor.Appear();
        }
    }
}
