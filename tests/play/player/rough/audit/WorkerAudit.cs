/*
 * Compares the live workers with the world's record of them and returns one sentence per fault, or
 * an empty list when the two agree. Faults looks at the lists as a whole, then asks FaultOf for
 * the first thing wrong with each worker; Houses answers for those indoors.
 */
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Rough;

/// <summary>Each worker is in the record and in the scene, and is about unless it is held or in a house.</summary>
internal static class WorkerAudit
{
    public static IEnumerable<string> Faults(GameWorld world, Witness witness)
    {
        var workers = Stage.Workers.FindAll(static worker => !worker.IsMerging);
        var records = world.GetNpcLayerInfo().NpcInfoList;
        var faults = new List<string>(Audit.SceneFaults(WorldLayerType.Npc, "Npc", Stage.Workers));
        // Records left without a worker must match the witness's unborn ones as sorted IDs, so two
        // with the same ID need two entries.
        var unseen = records.Except(workers.Select(static worker => worker.Info))
            .Select(static record => record.ID).ToList();
        if (!unseen.Order().SequenceEqual(witness.Unborn.Order()))
            faults.Add($"the records of workers {string.Join(' ', unseen)} have no worker");
        if (records.DistinctBy(static record => record.UniqueID).Count() < records.Count)
            faults.Add("two workers share a number");
        foreach (var worker in workers)
            if (FaultOf(worker, world, witness) is { } fault)
                faults.Add($"{worker.Name} {fault}");
        return faults;
    }

    private static string? FaultOf(BaseNpc worker, GameWorld world, Witness witness)
    {
        if (!world.GetNpcLayerInfo().NpcInfoList.Contains(worker.Info))
            return "isn't in the record";
        // A NaN or an infinity in either coordinate makes the squared length non-finite.
        if (!float.IsFinite(worker.Position.LengthSquared()))
            return "is nowhere";
        // This returns before the activity test, so a worker in a house may be inactive.
        if (worker.Work.IsIndoors())
            return witness.Things.Exists(thing => Houses(thing, worker)) ? null : "is in no house";
        if (!worker.IsActive())
            return "is hidden";
        return worker.IsAttachLayer || Witness.IsTouched ? null : "hangs in no hand";
    }

    private static bool Houses(ElementMainEntity thing, BaseNpc worker) => thing.Kind == ElementKind.BuildHouse
        && thing.Info.HouseInfo.SleepList.Concat(thing.Info.HouseInfo.RestList).Contains(worker.UniqueID);
}
