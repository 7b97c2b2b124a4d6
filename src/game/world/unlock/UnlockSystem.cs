using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.World.Element;

namespace OrvoGame.World.Unlock;

/// <summary>Knows which tiles are awake, and heals the dead ones: by blessing, or under a merge.</summary>
public sealed class UnlockSystem : WorldBaseSystem
{
    private const int LeastBlessingForLabel = 10;

    private readonly UnlockSystemInfo _info;
    private readonly List<Vector2Int> _allDeadList = [];
    private readonly UnlockBlessingLayer _blessingLayer;
    private readonly Subscriptions _events = new();

    public UnlockSystem(GameWorld world)
        : base(world)
    {
        _info = world.GetUnlockSystemInfo();
        _blessingLayer = new UnlockBlessingLayer(world);
        _events.On<MergeElementEvent>(OnMergeElementEvent);
        _events.On<UnlockFogEvent>(OnUnlockFogEvent);
    }

    /// <summary>There is some that blessing can heal.</summary>
    public bool HasLandToWake => !_allDeadList.All(IsSuperDeadPosition);

    public void Generate()
    {
        foreach (var tile in _world.Tiles)
            AddIfDead(tile);
        _blessingLayer.Generate();
    }

    public void Archive() => _blessingLayer.Archive();

    public override void Tick(float deltaTime) => _blessingLayer.Tick(deltaTime);

    public override void Dispose()
    {
        _blessingLayer.Dispose();
        _events.Dispose();
    }

    /// <summary>On the map, out of the fog and not dead. Whether there is ground is another question.</summary>
    public bool IsAwakePosition(Vector2Int position) =>
        GetUnlockState(position) == UnlockState.Normal && !_world.IsFogPosition(position);

    public bool IsAwakeLocation(WorldLocation location) => location.ForeachFalse(IsAwakePosition);

    public bool IsSuperDeadPosition(Vector2Int position) => GetUnlockState(position) == UnlockState.SuperDead;

    public bool IsSuperDeadLocation(WorldLocation location) => location.ForeachFalse(IsSuperDeadPosition);

    public UnlockState GetUnlockState(Vector2Int position) => _info.GetState(position);

    /// <summary>What is still missing.</summary>
    public int GetNeedBlessing(Vector2Int position) =>
        IsSuperDeadPosition(position) ? int.MaxValue : _info.GetNeedBlessing(position);

    public int GetCurrentBlessing(Vector2Int position) => _info.GetCurrentBlessing(position);

    public int GetUnlockBlessing(Vector2Int position) => _info.GetUnlockBlessing(position);

    /// <summary>Tiles healed so far.</summary>
    public int GetUnlockCount() => _info.GetUnlockCount();

    /// <summary>The dead tiles that are out of the fog; it changes as they heal.</summary>
    public IReadOnlyList<Vector2Int> GetAllDeadList() => _allDeadList;

    /// <summary>The ground that is awake.</summary>
    public List<Vector2Int> GetAllNormalList()
    {
        var awake = new List<Vector2Int>();
        foreach (var tile in _world.Tiles)
            if (_world.HasData(tile) && GetUnlockState(tile) == UnlockState.Normal)
                awake.Add(tile);
        return awake;
    }

    /// <summary>Any ground that is out of the fog, dead or not.</summary>
    public Vector2Int? FindNpcWanderTile()
    {
        Vector2Int? found = null;
        var count = 0;
        foreach (var tile in _world.Tiles)
            if (_world.HasData(tile) && Host.Random.Range(0, ++count) == 0)
                found = tile;
        return found;
    }

    /// <summary>Lets blessing fly from a point to the dead tiles nearest to a tile.</summary>
    public void DeliverBlessing(Vector2Int basePosition, Vector2 worldPos, int value) =>
        _blessingLayer.DeliverBlessing(basePosition, worldPos, TalentHelper.CalculateBlessingValue(value));

    public void AppendBlessingInPosition(Vector2Int position, int value)
    {
        if (GetUnlockState(position) == UnlockState.Normal)
            return;
        if (IsSuperDeadPosition(position))
        {
            _world.GetStoneLayer().OnTileClick(position);
            return;
        }
        _info.AddCurrentBlessing(position, value);
        EventManager.SendGuarded(
            new UnlockStoneBlessingChangedEvent(position, GetCurrentBlessing(position), GetUnlockBlessing(position)));
        if (GetNeedBlessing(position) == 0)
            UnlockPosition(position);
    }

    /// <summary>Heals a dead tile of either kind that is out of the fog.</summary>
    public void UnlockPosition(Vector2Int position)
    {
        if (_world.IsFogPosition(position) || IsAwakePosition(position))
            return;
        _world.Stir();
        var worldPos = _world.GetTileWorldPosWithIndex(position);
        var blessing = Math.Max(GetUnlockBlessing(position), 0);
        var points = (int)Math.Sqrt(blessing);
        _world.AddPoint(points, null);
        if (blessing >= LeastBlessingForLabel)
            LabelHelper.ShowWorldPointFloatLabel(_world.GetMapLayer(WorldLayerType.Floating), worldPos, points);
        var countBefore = _info.GetUnlockCount();
        if (Heal(position) is { } element)
            Analyzer.CoreEntity.LandGain(element.ElementID);
        WorldHelper.PlayDeliverBlessingUnlockAnimation(worldPos);
        AudioManager.PlaySound(Configure.Audio.World.DeadUnlockUri);
        EventManager.SendGuarded(new UnlockStoneEvent(position));
        // Healing spreads through those who hear of it, and only the last tile tells that all is done. A single one, or
        // land with mist about it, is no news.
        if (countBefore + 1 < _info.GetTotalCount() || _info.GetTotalCount() == 1
            || _world.GetFogLayer().GetChunkCount() > 0)
            return;
        ToastHelper.Show(Lang.Get(TextId.AllLandAwake));
        AudioManager.PlaySound(Configure.Audio.Home.MissionCompleteUri);
    }

    /// <summary>Without points or show.</summary>
    public void UnlockPositionDebug(Vector2Int position)
    {
        Heal(position);
        EventManager.SendGuarded(new UnlockStoneEvent(position));
    }

    /// <summary>Answers with the element that wakes, if one does.</summary>
    private ElementMainEntity? Heal(Vector2Int position)
    {
        _info.Unlock(position);
        _allDeadList.Remove(position);
        _world.GetStoneLayer().GetStone(position)?.SetUnlockState(true);
        return Wake(position);
    }

    private ElementMainEntity? Wake(Vector2Int position)
    {
        var element = _world.GetElementLayer().GetMainElement(position);
        if (element is not { IsUnlocked: false } || !IsAwakeLocation(element.Location))
            return null;
        element.SetUnlockState(true, true, false);
        return element;
    }

    private void AddIfDead(Vector2Int tile)
    {
        if (_world.HasData(tile) && GetNeedBlessing(tile) > 0)
            _allDeadList.Add(tile);
    }

    private void OnMergeElementEvent(MergeElementEvent merge)
    {
        foreach (var element in merge.MergeList)
            element.Location.Foreach(UnlockPosition);
    }

    private void OnUnlockFogEvent(UnlockFogEvent opened)
    {
        AddIfDead(opened.Position);
        // A large element lies half under the fog when the game was left while its chunk opened.
        Wake(opened.Position);
    }
}
