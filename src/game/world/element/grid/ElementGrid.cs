using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

/// <summary>Who lies where and which tiles are promised. It keeps the world's record in step.</summary>
internal sealed class ElementGrid
{
    private readonly GameWorld _world;
    private readonly ElementLayerInfo _info;
    private readonly LiftedElements _lifted;
    private readonly List<WorldLocation> _reserved = [];

    public ElementGrid(GameWorld world)
    {
        _world = world;
        _info = world.GetElementLayerInfo();
        _lifted = new LiftedElements(world, this, _info);
        Cells = new ElementBaseEntity?[world.Width, world.Height];
    }

    public ElementBaseEntity?[,] Cells { get; }

    /// <summary>Goes up with every change.</summary>
    public int Version { get; private set; }

    public ElementMainEntity? this[Vector2Int tile] => Cells.At(tile) switch
    {
        ElementSlaveEntity slave => slave.Master,
        var cell => cell as ElementMainEntity,
    };

    /// <summary>Inside the map, with no element there but the given one.</summary>
    public bool IsFree(Footprint area, ElementMainEntity? except = null)
    {
        foreach (var tile in area)
            if (!_world.IsValidPosition(tile) || (this[tile] is { } element && element != except))
                return false;
        return true;
    }

    public bool IsReserved(Vector2Int tile)
    {
        foreach (var location in _reserved)
            if (location.Contains(tile))
                return true;
        return false;
    }

    public void Reserve(WorldLocation location) => _reserved.Add(location);

    public void Release(WorldLocation? location) => _reserved.Remove(location!);

    /// <summary>Takes the records of all that is not under fog out, to be placed anew.</summary>
    public List<(ElementInfo Info, Vector2Int Tile)> TakeRecords()
    {
        var records = new List<(ElementInfo, Vector2Int)>();
        foreach (var tile in _world.Tiles)
            if (_info.ElementInfoList![tile.X, tile.Y] is { } info && !_world.IsFogPosition(tile))
                records.Add((info, tile));
        foreach (var (_, tile) in records) // now that nothing can fail on the way
            _info.SetElementInfo(tile, null);
        return records;
    }

    public bool Put(ElementMainEntity entity, WorldLocation location)
    {
        if (!IsFree(Footprint.Of(location), entity))
            return false;
        Remove(entity);
        _info.SetElementInfo(location.Position, entity.Info);
        foreach (var tile in location)
            Cells[tile.X, tile.Y] = tile == location.Position
                ? entity
                : WorldFactory.CreateElementSlave(entity, location.NewPos(tile));
        entity.Location = location;
        entity.IsAttachLayer = true;
        return true;
    }

    /// <summary>Off its tiles, but still to be saved.</summary>
    public void Lift(ElementMainEntity entity)
    {
        Remove(entity);
        _lifted.Add(entity);
    }

    public void Remove(ElementMainEntity entity)
    {
        Version++;
        _lifted.Remove(entity);
        if (!entity.IsAttachLayer)
            return;
        entity.IsAttachLayer = false;
        _info.SetElementInfo(entity.Location.Position, null);
        foreach (var tile in entity.Location)
            Cells[tile.X, tile.Y] = null;
    }

    public void SaveLifted() => _lifted.WriteToRecord();
}
