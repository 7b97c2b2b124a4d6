using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Work;

namespace Tolvan.Play;

/// <summary>The camp of somebody who has played for months: all areas open, 500 things, twelve workers.</summary>
public static class FullCamp
{
    private const int ThingCount = 500;
    private const int WorkerCount = 12;

    private static readonly int[] Buildings = [1600301, 1600201, 1600101, 1700401, 1800401];
    private static readonly int[] Chains = [12, 13, 14, 15, 16, 17];

    public static void Build(TestPlayer player)
    {
        Stage.OpenCamp(keepThings: true);
        var world = Stage.World;
        var ids = Chains.SelectMany(static chain => ConfigManager.ChainDetail[chain]!.DetailList!.Take(6)).ToArray();
        foreach (var id in Buildings)
            Stage.Put(id, Stage.Elements.Locater.WithEmpty(world.BeginPos, ConfigManager.Element[id]!.Size, 50));
        for (var i = Stage.Things.Count; i < ThingCount; i++)
            Stage.Put(ids[Host.Random.Range(0, ids.Length)], FreeTile(world));
        for (var i = 0; i < WorkerCount; i++)
        {
            var worker = Stage.Hatch(1012 + 10 * (i % 6) + i / 6, world.BeginPos + new Vector2Int(i % 4, i / 4));
            HomeManager.AddDragonPower(worker.Config.DragonPower);
        }

        KeepWorkersBusy();
        player.Step();
    }

    /// <summary>For every frame: whoever is free gets an order, since only two collect unasked.</summary>
    public static void KeepWorkersBusy() => Stage.Workers.ForEach(static worker =>
    {
        worker.Work.SetEndurance(byte.MaxValue);
        if (!worker.Work.IsValidContract() && !worker.Work.IsCarrying()
            && Stage.Elements.Matcher.AnyWithState(ElementState.Collect) is { } thing)
            Stage.World.WorkSys.PublishOrder(WorkOrderDescriptor.ToWorkOn(thing, true), worker);
    });

    private static Vector2Int FreeTile(GameWorld world)
    {
        while (true)
        {
            var tile = new Vector2Int(Host.Random.Range(0, world.Width), Host.Random.Range(0, world.Height));
            if (Stage.Elements.IsEmptyPosition(tile))
                return tile;
        }
    }
}
