using OrvoGame.World.Element;
using OrvoGame.World.Mission;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Habits;

/// <summary>Calls workers by a double tap: against grumbles and weeds first, then to build, then to collect.</summary>
internal static class Working
{
    public static bool HasIdleHands => Fit.Any(IsAtLeisure);

    private static IEnumerable<BaseNpc> Fit =>
        Stage.Workers.Where(static npc => !npc.IsEnemy && !npc.Work.IsIndoors() && !npc.Work.IsTired());

    public static bool CallWorker(Turn turn)
    {
        if (!HasIdleHands)
            return false;
        var enemy = Stage.Workers.Find(static npc => npc.IsEnemy && npc.Data.IsState(NpcState.BeAttack));
        var job = enemy?.FindChild("base") ?? FindJob(turn)?.GetTransform();
        return job is not null && turn.Finger.DoubleTap(job);
    }

    /// <summary>More of it, or of what merges into it, is coming from the workers' hands.</summary>
    public static bool Brings(Turn turn, int id) => Fit.Any() && turn.Map.Awake
        .Exists(thing => Recipes.Collected(thing.ElementID).Any(product => Recipes.Chain(product).Contains(id)));

    /// <summary>What they do unasked they do at a stroll, but a job that has begun is left to them.</summary>
    private static bool IsAtLeisure(BaseNpc npc) =>
        !npc.Work.IsCarrying() && !npc.Work.IsWorking() && npc.Work.GetContract() is not { ForceWork: true };

    private static ElementMainEntity? FindJob(Turn turn) => turn.Map.Awake
        .Where(thing => Urgency(turn, thing) > 0 && turn.Map.World.WorkSys.PickupOrder(thing)?.IsLimitWorker() != true)
        .MaxBy(thing => (Urgency(turn, thing), thing.Level));

    private static int Urgency(Turn turn, ElementMainEntity thing)
    {
        var (id, wishes) = (thing.ElementID, turn.Wishes);
        if (thing.IsState(ElementState.BeAttack))
            return 6;
        if (!thing.IsState(ElementState.Collect))
            return 0;
        if (thing.Kind == ElementKind.BuildSite)
            return wishes.EndsTooEarly(Recipes.Built(id)) ? 0 : 5;
        if (turn.Map.Free.Count < 2)
            return 0;
        if (wishes.Names(id, MissionType.CollectWork, MissionType.ForceCollectWork))
            return 4;
        if (Recipes.Collected(id).Any(wishes.IsUseful))
            return 3;
        if (Recipes.Collected(id).Any(Healing.IsDew) && Healing.HasWork(turn.Map))
            return 2;
        return wishes.Has(MissionType.CollectWorkAny, MissionType.MergeAnyElement, MissionType.MergeAnyFiveElement)
            ? 1
            : 0;
    }
}
