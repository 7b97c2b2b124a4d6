using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Unlock;

/// <summary>The dead land of a world: a node on each tile that has not been healed yet.</summary>
public sealed class UnlockSystemInfo : IArchiveInfo
{
    private int _unlockCount;
    private int _totalCount;
    private UnlockNodeInfo?[,]? _nodeList;

    /// <summary>Blessing in the air at the last save: for each light x and y of its tile, and its load.</summary>
    public int[] Flying { get; set; } = [];

    public void SetMapData(MapMetaData map)
    {
        _nodeList = new UnlockNodeInfo[map.Width, map.Height];
        _unlockCount = _totalCount = 0;
        foreach (var tile in map.PropertyData)
        {
            if (tile is { UnlockState: UnlockState.Normal } or { UnlockState: UnlockState.Dead, UnlockValue: < 1 })
                continue;
            _nodeList[tile.Location.X, tile.Location.Y] = new UnlockNodeInfo(tile.UnlockState, tile.UnlockValue);
            _totalCount++;
        }
    }

    /// <summary>Land that the map has made cheaper since the save is cheaper here, too.</summary>
    public void Ease(MapMetaData map)
    {
        foreach (var tile in map.PropertyData)
            if (tile.UnlockValue > 0)
                _nodeList.At(tile.Location)?.Ease(tile.UnlockValue);
    }

    public UnlockState GetState(Vector2Int position) => _nodeList.At(position)?.State ?? UnlockState.Normal;

    public int GetNeedBlessing(Vector2Int position) =>
        Math.Max(GetUnlockBlessing(position) - GetCurrentBlessing(position), 0);

    public int GetCurrentBlessing(Vector2Int position) => _nodeList.At(position)?.CurrentBlessing ?? 0;

    public int GetUnlockBlessing(Vector2Int position) => _nodeList.At(position)?.UnlockBlessing ?? 0;

    public void AddCurrentBlessing(Vector2Int position, int value) => _nodeList.At(position)?.AddCurrentBlessing(value);

    public void Unlock(Vector2Int position)
    {
        if (_nodeList.At(position) is null)
            return;
        _nodeList![position.X, position.Y] = null;
        _unlockCount++;
    }

    public int GetUnlockCount() => _unlockCount;

    public int GetTotalCount() => _totalCount;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("_unlockCount", _unlockCount);
        encoder.Write("_totalCount", _totalCount);
        encoder.WriteSubArray2("_nodeList", _nodeList);
        if (Flying.Length > 0)
            encoder.WriteArray("Flying", Flying);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        _unlockCount = decoder.Read("_unlockCount", _unlockCount);
        _totalCount = decoder.Read("_totalCount", _totalCount);
        _nodeList = decoder.ReadSubArray2("_nodeList", _nodeList);
        Flying = decoder.ReadArray<int>("Flying", null) ?? [];
    }
}
