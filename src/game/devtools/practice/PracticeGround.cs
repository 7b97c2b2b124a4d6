using OrvoFramework;
using OrvoFramework.Core.Log;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame;

/// <summary>
/// Worlds for whoever works on the game, filled from its tables. What happens there never happened: from the first step
/// on one nothing is saved, and leaving it starts the game anew.
/// </summary>
public static class PracticeGround
{
    /// <summary>All chains, and behind them everything else that has a picture of its own.</summary>
    public const int Things = 1;

    /// <summary>All families, a row each. Nobody stirs until somebody talks.</summary>
    public const int Glims = 97;

    /// <summary>Every kind of ground, awake and asleep, and of mist.</summary>
    public const int Land = 98;

    /// <summary>Dens, and a glim from each kind of ground.</summary>
    public const int Fight = 99;

    private const float Scale = 0.7f;

    public static bool IsHere => WorldManager.GetCurrentWorldIndex() is Things or Glims or Land or Fight;

    public static void Enter(int ground)
    {
        PlayerManager.ArchiveSys.SaveArchive();
        PlayerManager.ArchiveSys.SetSkipArchive();
        LevelManager.LeaveLevelMap();
        LevelManager.LeaveLevel(false);
        HomeManager.LeaveHome();
        WorldManager.LoadWorld(ground, new WorldInfo(), Scale);
        if (WorldManager.GetWorld() is not { } world)
            return;
        switch (ground)
        {
            case Things:
                foreach (var (id, tile) in new PracticeRows(world.Width, SizeOf).Lay([.. Chains(), .. OtherThings()]))
                    if (world.HasData(tile))
                        world.GetElementLayer().PushElementAbsolute(new ElementInfo(id), tile, false, false, null);
                    else
                        OLogger.OError($"No room for {id}: the map of world {ground} needs more rows");
                break;
            case Glims:
                foreach (var (id, tile) in new PracticeRows(world.Width, static _ => Vector2Int.One).Lay(Families()))
                    Push(world, id, tile);
                world.Hush(true);
                break;
            case Fight:
                foreach (var (i, id) in OneOfEachGround().Index())
                    Push(world, id, world.BeginPos + new Vector2Int(i % 3, i / 3));
                break;
        }
    }

    public static void Leave() => OrvoManager.Restart();

    /// <summary>The things of each chain, from low to high.</summary>
    public static IEnumerable<int[]> Chains() => ConfigManager.ChainDetail.GetLineList().Values
        .Select(static chain => chain.DetailList!.Where(WorldHelper.IsElement).ToArray())
        .Where(static chain => chain.Length > 0);

    /// <summary>The workers of each family, from tiny to the eldest.</summary>
    public static IEnumerable<int[]> Families() => ConfigManager.Npc.GetLineList().Values
        .Where(static worker => worker.BookID > 0)
        .GroupBy(static worker => worker.BookID, static worker => worker.ID)
        .Select(static family => family.ToArray());

    /// <summary>By where they belong, as the thousands of their ids tell; one for each picture.</summary>
    private static IEnumerable<int[]> OtherThings()
    {
        var known = Chains().SelectMany(static chain => chain).ToHashSet();
        return ConfigManager.Element.GetLineList().Values
            .Where(thing => !known.Contains(thing.ID) && thing.Kind != ElementKind.BlessingValue)
            .DistinctBy(static thing => thing.Icon)
            .GroupBy(static thing => thing.ID / 1000, static thing => thing.ID)
            .Select(static group => group.ToArray());
    }

    private static IEnumerable<int> OneOfEachGround() => ConfigManager.Npc.GetLineList().Values
        .Where(static worker => worker is { BookID: > 0, Level: 3 })
        .DistinctBy(static worker => worker.Race)
        .Select(static worker => worker.ID);

    private static Vector2Int SizeOf(int thing) => ConfigManager.Element[thing]!.Size;

    private static void Push(GameWorld world, int worker, Vector2Int tile)
    {
        if (world.GetNpcLayer().PushNpc(worker, world.GetTileWorldPosWithIndex(tile), isNew: false) is { } npc)
            world.GetNpcLayer().AddNpcToArchive(npc.Info);
    }
}
