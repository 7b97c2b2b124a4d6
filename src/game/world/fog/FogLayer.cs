using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Fog;

/// <summary>The clouds over the land that is still locked, and the chunks that they form.</summary>
public sealed class FogLayer(GameWorld world) : WorldBaseLayer(WorldLayerType.Fog, world)
{
    private readonly FogLayerInfo _info = world.GetFogLayerInfo();
    private readonly MapMetaData _map = world.GetMapData();
    private readonly FogEntity?[,] _fogList = new FogEntity[world.Width, world.Height];
    private readonly OrderedDictionary<int, FogChunk> _chunkList = [];
    private readonly PaidMists _paidMists = new();

    public override void Generate()
    {
        // At one depth with the elements, so that clouds hide what stands behind them and not what stands in front.
        GetTransform().LocalPosition = GetMapLayer(WorldLayerType.Element).LocalPosition;
        foreach (var tile in _map.Tiles)
        {
            var id = _info.FogValueList.At(tile);
            // A newer map may have given up a chunk that the save remembers.
            if (!_map.FogData.ContainsKey(id))
                id = _info.FogValueList![tile.X, tile.Y] = _map.PropertyData[tile.X, tile.Y].FogValue;
            if (id != 0)
                AddFog(tile, id);
        }
        _entityList.Flush();
        if (WorldHelper.IsCampWorld())
            _paidMists.Play(this);
    }

    public override void Dispose()
    {
        foreach (var chunk in _chunkList.Values)
            chunk.Dispose();
        _chunkList.Clear();
        _paidMists.Dispose();
        base.Dispose();
    }

    /// <summary>Closed fog takes the tap, and nothing comes of it.</summary>
    public override bool OnTileClick(Vector2Int position) => GetFog(position) is { IsUnlocking: false };

    /// <summary>A fog that already lifts is none any more; off the map it never does.</summary>
    public bool IsFogPosition(Vector2Int position) =>
        !_world.IsValidPosition(position) || _fogList[position.X, position.Y] is { IsUnlocking: false };

    /// <summary>Also after it has been bought.</summary>
    public bool IsFogPaidPosition(Vector2Int position) =>
        _map.PropertyData.At(position) is { } tile && Configure.World.FogPaidInfo.ContainsKey(tile.FogValue);

    /// <summary>The land below a hedge looks as it will be.</summary>
    public bool IsHedgePosition(Vector2Int position) => _map.PropertyData.At(position) is { IsHedge: true };

    public FogEntity? GetFog(Vector2Int position) => _fogList.At(position);

    /// <summary>Null once it has opened.</summary>
    public FogChunk? GetChunk(int id) => _chunkList.GetValueOrDefault(id);

    public List<FogChunk> GetChunkList() => [.. _chunkList.Values];

    public int GetChunkCount() => _chunkList.Count;

    public int GetTotalChunkCount() => _map.FogData.Count;

    /// <summary>The starting area is one of them.</summary>
    public int GetUnlockChunkCount() => GetTotalChunkCount() - GetChunkCount();

    /// <summary>Those that the map doesn't have count as opened.</summary>
    public int GetPaidUnlockChunkCount() => Configure.World.FogPaidInfo.Keys.Count(id => !_chunkList.ContainsKey(id));

    public int GetFreeUnlockChunkCount() => GetUnlockChunkCount() - GetPaidUnlockChunkCount();

    /// <summary>The highest chunk within reach.</summary>
    public int GetUnlockChunkIndex() => Math.Max(GetFreeUnlockChunkCount() - 1, HomeManager.KeySys.GetKeyCount());

    /// <summary>Locks show on the neighbours of all chunks within reach.</summary>
    public void OpenChunkListUI()
    {
        var index = GetUnlockChunkIndex();
        foreach (var data in _map.FogData.Values)
            if (data.FogValue <= index)
                foreach (var id in data.Borders ?? [])
                    OpenChunkUI(id);
        _world.GetLootOrbLayer().LeaveSigns();
    }

    /// <summary>Above these points hang the locks and seals.</summary>
    public IEnumerable<Vector2> GetSignPlaces() => _chunkList.Values
        .Where(static chunk => chunk.GetChunkUI() is not null)
        .Select(chunk => GetWorldPosition(chunk.BasePosition));

    public void OpenChunkUI(int id) => GetChunk(id)?.OpenChunkUI();

    public void RemoveChunk(int id)
    {
        if (!_chunkList.Remove(id, out var chunk))
            return;
        chunk.Dispose();
        _paidMists.Fade(id);
        OpenChunkListUI();
    }

    /// <summary>Clears one tile for good and brings out what the map has hidden on it.</summary>
    public void UnlockPosition(Vector2Int position)
    {
        if (GetFog(position) is not { } fog)
            return;
        _world.Stir();
        _entityList.Remove(fog);
        WorldFactory.DeleteEntity(fog);
        _fogList[position.X, position.Y] = null;
        _info.ClearFogValue(position);
        _world.GetStoneLayer().GetStone(position)?.SetUnlockState(_world.UnlockSys.IsAwakePosition(position));
        Reveal(position);
        EventManager.SendGuarded(new UnlockFogEvent(position));
    }

    public void UnlockAllChunkDebug() => GetChunkList().ForEach(static chunk => chunk.Unlock(false));

    private void AddFog(Vector2Int tile, int id)
    {
        var fog = WorldFactory.CreateFog(this, tile, id);
        _entityList.Add(fog);
        _fogList[tile.X, tile.Y] = fog;
        if (!_chunkList.TryGetValue(id, out var chunk))
            _chunkList.Add(id, chunk = new FogChunk(this, _map.FogData[id]));
        chunk.AddPosition(tile);
    }

    private void Reveal(Vector2Int position)
    {
        var elementID = _map.ElementData.At(position);
        if (WorldHelper.IsElement(elementID))
            _world.GetElementLayer().PushElementAbsolute(new ElementInfo(elementID), position, false, false, null);
    }
}
