using OrvoGame.World.Npc;

namespace OrvoGame.World.Work;

/// <summary>Who is asked first when a job needs a worker.</summary>
internal static class WorkerSearch
{
    /// <summary>A free one; for the player also a busy one, and a tired one if the job takes no strength.</summary>
    public static BaseNpc? Find(NpcMatcher npcs, WorkOrderDescriptor desc)
    {
        var free = First(npcs, static work => work.CanWork());
        if (free is not null || !desc.ForceWork)
            return free;
        return First(npcs, static work => !work.IsTired() && work.IsCarrying())
            ?? First(npcs, static work => !work.IsTired() && !work.IsWorking())
            ?? First(npcs, static work => !work.IsTired() && work.GetContract() is { ForceWork: false })
            ?? (desc.Cost == 0 ? First(npcs, static work => work.IsTired()) : null);
    }

    /// <summary>Those in a house wouldn't come.</summary>
    private static BaseNpc? First(NpcMatcher npcs, Predicate<NpcWorkModule> test) =>
        npcs.First(npc => !npc.IsEnemy && !npc.Work.IsIndoors() && test(npc.Work));
}
