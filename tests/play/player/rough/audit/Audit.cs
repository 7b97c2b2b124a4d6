/*
 * Compares what the game holds in several places and throws where they disagree. Check gathers
 * faults in debts and screens and, when a world is loaded, in things, workers, orbs, land and
 * light. ThingAudit, LandAudit and the orbs share SceneFaults to match entities with scene
 * objects. The Witness made here supplies what the records don't show, such as things in flight.
 * One Audit must serve the whole visit, since light is judged against the first sum it saw.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI.Activity;
using OrvoGame.UI.Home;
using OrvoGame.UI.Level;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;

namespace Tolvan.Play.Rough;

/// <summary>What holds between any two frames: grid, records and scene agree, and nothing is owed.</summary>
public sealed class Audit(TestPlayer player)
{
    /// <summary>What a staged game was given.</summary>
    private int? _lightFromElsewhere;

    /// <summary>
    /// Made with the audit, it subscribes to Stepped before RoughVisit's Watch does, so it is up to
    /// date by the time Check reads it.
    /// </summary>
    public Witness Witness { get; } = new(player);

    public void Check()
    {
        if (Witness.IsPlaying && Faults().Take(5).ToList() is { Count: > 0 } faults)
            throw new PlayException(string.Join('\n', faults));
    }

    /// <summary>Each has its object in the layer, and no other object there is named like theirs.</summary>
    internal static IEnumerable<string> SceneFaults(
        WorldLayerType type, string name, IEnumerable<WorldBaseEntity> entities)
    {
        var layer = Stage.World.GetMapLayer(type);
        var objects = Enumerable.Range(0, layer.ChildCount).Select(layer.Child)
            .Where(item => item.Exists() && item.Name.StartsWith(name, StringComparison.Ordinal)).ToHashSet();
        // Remove hands out each object once, so two entities that share one are caught too. What
        // remains belongs to none of them, and counts as a ghost only while active.
        foreach (var entity in entities)
            if (!objects.Remove(entity.GetTransform()))
                yield return $"{entity.Name} has no object in the scene";
        foreach (var ghost in objects.Where(static item => item.ActiveSelf))
            yield return $"{ghost.Name} is a ghost in the scene";
    }

    private static IEnumerable<string> Debts() => Holdings.Purse()
        .Where(static amount => amount.Value < 0).Select(static amount => $"{amount.Key} is below 0: {amount.Value}");

    /// <summary>Each place has its own screen, and none is left over from another.</summary>
    private static IEnumerable<string> ScreenFaults() => new (string Name, bool IsShown, bool IsDue)[]
        {
            (nameof(HomeMainUI), Sight.Shown<HomeMainUI>() is not null, WorldHelper.IsCampWorld()),
            (nameof(LevelMapUI), Sight.Shown<LevelMapUI>() is not null, WorldHelper.IsNotWorld()),
            (nameof(LevelMainUI), Sight.Shown<LevelMainUI>() is not null, WorldHelper.IsLevelWorld()),
            (nameof(ActivityMainUI), Sight.Shown<ActivityMainUI>() is not null, WorldHelper.IsActivityWorld()),
        }
        .Where(static screen => screen.IsShown != screen.IsDue)
        .Select(static screen => $"{screen.Name} is {(screen.IsDue ? "missing" : "left over")}");

    /// <summary>
    /// A collection expression is filled at once, so all these audits run to their end, though
    /// Check takes only five faults for its message.
    /// </summary>
    private IEnumerable<string> Faults() => WorldManager.GetWorld() is { } world
        ? [.. Debts(), .. ScreenFaults(), .. ThingAudit.Faults(world, Witness),
            .. WorkerAudit.Faults(world, Witness), .. OrbFaults(world), .. LandAudit.Faults(world), .. LightFaults()]
        : [.. Debts(), .. ScreenFaults()];

    /// <summary>It comes and goes with the camp's workers and the things that shine.</summary>
    private IEnumerable<string> LightFaults()
    {
        if (!WorldHelper.IsCampWorld())
            yield break;
        // Workers in a merge are left out and the merge's results put in: two of 5 light that
        // become one of 12 count as 12 from the start of the merge.
        var workers = Stage.Workers.Where(static worker => !worker.IsMerging).Select(static worker => worker.NpcID);
        var rest = HomeManager.GetDragonPower() - Witness.Things.Sum(static thing => thing.Info.GivenDragonPower)
            - workers.Concat(Witness.Unborn).Sum(static id => ConfigManager.Npc[id]!.DragonPower);
        // The first audit in the camp sets the baseline, and later ones must find the same rest.
        // With 120 in all, 70 from things and 40 from workers, it is 10; at 130 in all, 10 come
        // from nothing.
        if (rest != (_lightFromElsewhere ??= rest))
            yield return $"light of {rest - _lightFromElsewhere} comes from nothing";
        foreach (var thing in Witness.Things.OfType<ElementDragonPowerEntity>())
            if (thing.IsAttachLayer && thing.Info.GivenDragonPower is not 0 and var given && given != thing.DragonPower)
                yield return $"{thing.Name} on {thing.Location} lends {given} light, not {thing.DragonPower}";
    }

    private IEnumerable<string> OrbFaults(GameWorld world)
    {
        var orbs = world.GetLootOrbLayer().GetLootOrbList();
        var records = world.GetLootOrbInfo().LootOrbInfoList;
        foreach (var orb in orbs.Where(orb => records.Count(record => record == orb.Info) != 1))
            yield return $"the orb at {orb.Position} isn't in the record once";

        // A save puts a lifted thing that has no room into an orb, for as long as it is lifted.
        foreach (var record in records.Except(orbs.Select(static orb => orb.Info)))
            if (record.ItemList.Count > 0 && !IsForLiftedThing(record))
                yield return $"the record of an orb at {record.Position} has no orb";

        // One that is emptied goes with the world's next tick.
        var emptied = records.Except(orbs.Select(static orb => orb.Info))
            .Count(static record => record.ItemList.Count == 0);
        // SceneFaults yields its ghosts last, so cutting the end spares the objects of orbs whose
        // emptied records still wait for the tick.
        foreach (var fault in SceneFaults(WorldLayerType.LootOrb, "LootOrb", orbs).SkipLast(emptied))
            yield return fault;
        foreach (var orb in orbs.Where(static orb => orb.Info.ItemList.Count == 0))
            yield return $"the orb at {orb.Position} is empty";

        // The record must hold exactly one item, with the info of a thing that is off its tiles,
        // in hand or in flight.
        bool IsForLiftedThing(LootOrbInfo record) => record.ItemList is [var item]
            && Witness.Things.Exists(thing => !thing.IsAttachLayer && thing.Info == item.ElementInfo);
    }
}
