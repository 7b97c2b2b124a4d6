using OrvoGame.Config;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Stone;
using OrvoGame.World.Unlock;

namespace OrvoGame.Level;

/// <summary>What an isle has at a moment.</summary>
internal sealed class Surroundings(GameWorld world)
{
    /// <summary>With all in the mist, and what is being handed in.</summary>
    public Plot Awake { get; } = new();

    /// <summary>Counts only once something can wake it.</summary>
    public Plot Asleep { get; } = new();

    public Plot DeepAsleep { get; } = new();

    /// <summary>What hangs in bubbles, drifts by or is in somebody's hands.</summary>
    public Stock Arriving { get; } = new();

    /// <param name="without">Left out, as if it were gone.</param>
    public void Look(WorldBaseEntity? without)
    {
        Awake.Clear();
        Asleep.Clear();
        DeepAsleep.Clear();
        Arriving.Clear();
        foreach (var tile in world.Tiles)
            LookAt(tile);
        foreach (var thing in world.GetElementLayer().Matcher.All(getLocked: true))
            if (thing != without)
                LookAt(thing);
        foreach (var npc in world.GetNpcLayer().GetNpcList())
        {
            if (npc == without)
                continue;
            Awake.Things.Add(npc.NpcID);
            Arriving.Add(npc.Info.CarryID, npc.Info.CarryCount);
        }

        foreach (var orb in world.GetLootOrbLayer().GetLootOrbList())
            if (orb != without)
                orb.Info.ItemList.ForEach(item => Arriving.Add(item.ID));
        foreach (var drift in world.GetMapData().FloatingData)
            Arriving.Add(drift.ElementID, Patience.RoundsOf(drift.MinInterval) * drift.MaxCount * drift.MaxGroup);
        if (world.GetMapLayer(WorldLayerType.Blessing).ChildCount > 0)
            Awake.Absorb(Asleep);
    }

    /// <summary>Whether such a thing could lie on ground of that kind. None is everywhere.</summary>
    public bool HasGround(StoneKind kind, int id) => kind == StoneKind.None || Awake.Land.Any(tile =>
        world.GetStoneLayer().GetStoneKind(tile) == kind && HasRoomAt(tile, id));

    /// <summary>Whether such a thing could lie anywhere.</summary>
    public bool HasRoomFor(int id) => ConfigManager.Element[id]?.Size is not { } size || size == Vector2Int.One
        || Awake.Land.Any(tile => HasRoomAt(tile, id));

    private bool HasRoomAt(Vector2Int tile, int id) =>
        new WorldLocation(tile, ConfigManager.Element[id]?.Size ?? Vector2Int.One).ForeachFalse(Awake.Land.Contains);

    private void LookAt(Vector2Int tile)
    {
        if (world.GetMapData().StoneData.At(tile) > 0)
            PlotOf(tile).Land.Add(tile);
        if (world.GetFogLayer().GetFog(tile) is not null)
            Awake.Things.Add(world.GetMapData().ElementData.At(tile));
    }

    /// <summary>Lamps wake with their neighbours, however deep they sleep.</summary>
    private void LookAt(ElementMainEntity thing)
    {
        var plot = Awake;
        foreach (var tile in thing.Location)
            if (plot != DeepAsleep && PlotOf(tile) is var under && under != Awake)
                plot = thing.Kind == ElementKind.BlessingStuff ? Asleep : under;
        plot.Things.Add(thing.ElementID, 1, thing.Info.ClickRemain + Gifts.RefillsOf(thing.ElementID));
        foreach (var (id, count) in thing.Info.UpgradeInfo.UpGradeResource)
            Awake.Things.Add(id, count);
    }

    private Plot PlotOf(Vector2Int tile) => world.UnlockSys.GetUnlockState(tile) switch
    {
        _ when world.IsFogPosition(tile) => Awake,
        UnlockState.Dead => Asleep,
        UnlockState.SuperDead => DeepAsleep,
        _ => Awake,
    };
}
