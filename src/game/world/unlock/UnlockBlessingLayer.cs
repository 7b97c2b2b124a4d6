using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.World.Unlock;

/// <summary>Blessing on its way to dead land. Of each light, its tile and its load are saved.</summary>
public sealed class UnlockBlessingLayer(GameWorld world) : WorldBaseLayer(WorldLayerType.Blessing, world)
{
    private const int TargetCount = 3;

    /// <summary>Saved lights come down from so far above their tile.</summary>
    private static readonly Vector2 DropHeight = new(0, 3);

    private readonly UnlockSystemInfo _info = world.GetUnlockSystemInfo();

    public override void Generate()
    {
        foreach (var light in _info.Flying.Chunk(3))
            if (light is [var x, var y, > 0 and var value])
                Launch(GetWorldPosition(new Vector2Int(x, y)) + DropHeight, value, new Vector2Int(x, y));
    }

    public override void Archive() => _info.Flying =
    [
        .. _entityList.All(static light => light.IsAlive)
            .Cast<UnlockBlessingEntity>().SelectMany(static light => light.Load),
    ];

    public override void Tick(float deltaTime) =>
        _entityList.Foreach(static (light, layer, time) => layer.TickLight(light, time), this, deltaTime);

    /// <summary>Without dead land it is lost.</summary>
    public void DeliverBlessing(Vector2Int basePosition, Vector2 worldPos, int value)
    {
        if (value < 1)
            return;
        if (FindNearestDeadPositionList(basePosition) is [var nearest, var second, var third])
            foreach (var load in BlessingLevel.Split(value))
                Launch(
                    worldPos, load, Host.Random.Range(0, 100) switch { < 70 => nearest, < 90 => second, _ => third });
        WorldHelper.PlayGenerateBlessingAnimation(worldPos);
        AudioManager.PlaySound(
            value == 1 ? Configure.Audio.World.BlessingCreateSingleUri : Configure.Audio.World.BlessingCreateManyUri);
    }

    /// <summary>Fills a tile; what it doesn't need flies on from there.</summary>
    public void Pour(Vector2Int position, int value)
    {
        var worldPos = GetWorldPosition(position);
        var taken = Math.Min(value, _world.UnlockSys.GetNeedBlessing(position));
        _world.GetStoneLayer().OnTileClick(position);
        WorldHelper.PlayDeliverBlessingFillAnimation(worldPos);
        _world.UnlockSys.AppendBlessingInPosition(position, taken);
        AudioManager.PlaySound(Configure.Audio.World.BlessingFillUri[BlessingLevel.Of(taken)]);
        DeliverBlessing(position, worldPos, value - taken);
    }

    /// <summary>
    /// Three dead tiles other than the given one, the nearest first; the oldest dead tile stands in for any that are
    /// missing. Empty when all land is healed.
    /// </summary>
    public Vector2Int[] FindNearestDeadPositionList(Vector2Int basePosition)
    {
        var dead = _world.UnlockSys.GetAllDeadList();
        if (dead.Count == 0)
            return [];
        var nearest = dead.Where(tile => tile != basePosition).OrderBy(Distance).Take(TargetCount);
        return [.. nearest.Concat(Enumerable.Repeat(dead[0], TargetCount)).Take(TargetCount).OrderBy(Distance)];

        float Distance(Vector2Int tile) => Vector2.DistanceSquared(tile, basePosition);
    }

    private void Launch(Vector2 worldPos, int load, Vector2Int target)
    {
        var light = WorldFactory.CreateBlessingEntity(this, worldPos, load);
        _world.Stir();
        _entityList.Add(light);
        light.MoveTo(target);
    }

    private void TickLight(WorldBaseEntity light, float deltaTime)
    {
        _world.Stir();
        light.Tick(deltaTime);
        if (light.IsAlive)
            return;
        WorldFactory.DeleteEntity(light);
        _entityList.Remove(light);
    }
}
