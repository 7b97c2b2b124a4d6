using OrvoGame.UI.World;
using OrvoGame.World.Unlock;

namespace OrvoGame.World.Stone;

/// <summary>The ground. Nothing of it is saved: it comes from the map, its look from fog and dead land.</summary>
public sealed class StoneLayer(GameWorld world) : WorldBaseLayer(WorldLayerType.Stone, world)
{
    private readonly StoneEntity?[,] _stoneList = new StoneEntity[world.Width, world.Height];
    private readonly HashSet<StoneKind> _kinds = [];

    public override void Generate()
    {
        foreach (var tile in _world.Tiles)
        {
            if (!HasData(tile))
                continue;
            var property = _world.GetMapData().PropertyData[tile.X, tile.Y];
            var stone = WorldFactory.CreateStone(this, GetData(tile), new WorldLocation(tile));
            _entityList.Add(stone);
            _stoneList[tile.X, tile.Y] = stone;
            _kinds.Add(stone.Kind);
            stone.SetBaseColor(property.StoneColor);
            stone.SetUnlockState(_world.UnlockSys.IsAwakePosition(tile), isAtOnce: true);
        }
        _entityList.Flush();
    }

    /// <summary>The map's stone id; 0 off the map.</summary>
    public int GetData(Vector2Int position) => _world.GetMapData().StoneData.At(position);

    public bool HasData(Vector2Int position) => GetData(position) > 0;

    public StoneEntity? GetStone(Vector2Int position) => _stoneList.At(position);

    /// <summary>Whether it lies anywhere on the map.</summary>
    public bool HasStoneKind(StoneKind kind) => _kinds.Contains(kind);

    /// <summary>Whether any of it lies out of the mist.</summary>
    public bool IsSeen(StoneKind kind)
    {
        foreach (var tile in _world.Tiles)
            if (GetStoneKind(tile) == kind && !_world.IsFogPosition(tile))
                return true;
        return false;
    }

    public bool IsMixed => _kinds.Count > 1;

    public StoneKind GetStoneKind(Vector2Int position) => GetStone(position)?.Kind ?? StoneKind.None;

    /// <summary>Dead land tells what it needs, also under what is half awake.</summary>
    public override bool OnTileClick(Vector2Int position)
    {
        if (_world.UnlockSys.IsAwakePosition(position)
            && _world.GetElementLayer().GetMainElement(position) is { IsUnlocked: false } sleeper)
            position = _world.UnlockSys.GetAllDeadList().FirstOrDefault(sleeper.Location.Contains, position);
        if (_world.UnlockSys.IsAwakePosition(position) || GetStone(position) is not { } stone)
            return false;
        var state = _world.UnlockSys.GetUnlockState(position);
        if (state == UnlockState.Dead)
            _world.TipsSys.OpenTips<WorldDeadTipsUI>(stone, 0, 1, position);
        else if (state == UnlockState.SuperDead)
            _world.TipsSys.OpenTips<WorldSuperDeadTipsUI>(stone, -0.5f, 1.4f);
        return true;
    }
}
