/*
 * Fills the open camp with buildings, random small things and workers, for tests that need a
 * crowded world. Build does this once; KeepWorkersBusy is then to be called at each frame, because
 * orders end and strength runs out. The random choices come from the host's generator.
 */
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Work;

namespace Tolvan.Play;

/// <summary>
/// The camp of somebody who has played for months: all areas open, 500 things of all chains, 40 workers of as many
/// families.
/// </summary>
public static class FullCamp
{
    private const int ThingCount = 500;
    private const int WorkerCount = 40;

    private static readonly int[] Buildings = [1600301, 1600201, 1600101, 1700401, 1800401];

    public static void Build(TestPlayer player)
    {
        Stage.OpenCamp(keepThings: true);
        var world = Stage.World;
        // Things of one tile, so that FreeTile need not look at neighbours. Ids without a
        // configuration fail the pattern and drop out.
        var ids = ConfigManager.ChainDetail.GetLineList().Values.SelectMany(static chain => chain.DetailList!)
            .Where(static id => ConfigManager.Element[id] is { Size: (1, 1), Kind: not ElementKind.Egg }).ToArray();
        var families = ConfigManager.Book.GetLineList().Values
            .Select(static book => book.DetailIDList!.Where(static id => ConfigManager.Npc[id] is not null).ToArray())
            .ToArray();
        // Buildings come first, while there is still room for their size.
        foreach (var id in Buildings)
            Stage.Put(id, Stage.Elements.Locater.FindRoom(world.BeginPos, ConfigManager.Element[id]!.Size)!.Value);
        // Starts at what is already there, so things kept from before and the buildings count
        // towards the 500.
        for (var i = Stage.Things.Count; i < ThingCount; i++)
            Stage.Put(ids[Host.Random.Range(0, ids.Length)], FreeTile(world));
        for (var i = 0; i < WorkerCount; i++)
        {
            // Goes round the families, and within each round its members; a family without
            // configured workers would divide by zero. They stand in rows of eight: number 13 gets
            // the offset (5, 1).
            var family = families[i % families.Length];
            var worker = Stage.Hatch(family[i % family.Length], world.BeginPos + new Vector2Int(i % 8, i / 8));
            HomeManager.AddDragonPower(worker.Config.DragonPower);
        }

        KeepWorkersBusy();
        player.Step();
    }

    /// <summary>For every frame: whoever is free gets an order, since only two collect unasked.</summary>
    public static void KeepWorkersBusy() => Stage.Workers.ForEach(static worker =>
    {
        worker.Work.SetEndurance(byte.MaxValue);
        // A worker under contract or with something in hand is left alone, and without a thing to
        // collect nobody gets an order.
        if (!worker.Work.IsValidContract() && !worker.Work.IsCarrying()
            && Stage.Elements.Matcher.AnyWithState(ElementState.Collect) is { } thing)
            Stage.World.WorkSys.PublishOrder(WorkOrderDescriptor.ToWorkOn(thing, true), worker);
    });

    private static Vector2Int FreeTile(GameWorld world)
    {
        // Tries tiles at random until one is empty, so it would never return from a full map.
        while (true)
        {
            var tile = new Vector2Int(Host.Random.Range(0, world.Width), Host.Random.Range(0, world.Height));
            if (Stage.Elements.IsEmptyPosition(tile))
                return tile;
        }
    }
}
