using OrvoGame.World.Element;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Habits;

/// <summary>When to merge what. Small things come first, since they may still make up a five of the larger.</summary>
internal static class Merging
{
    /// <summary>Once all that a mission or a seal needs is at hand, there is nothing to save up for.</summary>
    public static bool FinishWhatIsWanted(Turn turn) => Kinds(turn).Reverse().Any(kind =>
        Results(turn, kind.Id) is > 0 and var results && kind.Awake >= Recipes.PiecesFor(results)
        && Merge(turn, kind.Id, results > 1 ? 5 : 3));

    /// <summary>Keeps two pieces back for as long as one of their kind sleeps.</summary>
    public static bool ByFives(Turn turn) => !turn.IsLost && Kinds(turn).Any(kind =>
        kind.Count >= 5 && Merge(turn, kind.Id, 5, mustWake: kind.Awake < Math.Min(kind.Count, 7)));

    public static bool OntoSleepers(Turn turn) =>
        Kinds(turn).Any(kind => kind.Awake < kind.Count && Merge(turn, kind.Id, 3, mustWake: true));

    public static bool ByFivesWithoutReserve(Turn turn) => !turn.IsLost
        && Kinds(turn).Any(kind => kind.Awake >= 5 && Merge(turn, kind.Id, 5));

    /// <summary>Not while the rest of a five is on its way, unless the room is needed for it.</summary>
    public static bool ByThrees(Turn turn) => Kinds(turn)
        .OrderBy(kind => turn.Wishes.IsUseful(kind.Id))
        .Any(kind => (turn.IsStuck || turn.Map.Free.Count < 2 || !IsWorthWaitingFor(turn, kind.Id))
            && Merge(turn, kind.Id, 3));

    /// <summary>The first that can be had by the fewest drags.</summary>
    public static bool AnyThree(Turn turn) => Kinds(turn)
        .Select(kind => new MergePlanner(turn, kind.Id).FindSimplest(3)).OfType<MergePlan>()
        .MinBy(static plan => plan.Drags.Count)?.CarryOut(turn.Finger) == true;

    public static bool Merge(Turn turn, int id, int count, bool mustWake = false)
    {
        var planner = new MergePlanner(turn, id);
        if (planner.Find(count, mustWake) is not { } plan)
            return false;
        return plan is { Waste: 1, Drags.Count: 1 } && planner.FindThinning(plan) is var (piece, to)
            ? turn.Finger.Drag(piece, to)
            : plan.CarryOut(turn.Finger);
    }

    private static IEnumerable<Kind> Kinds(Turn turn) => turn.Map.Things
        .GroupBy(static thing => Recipes.KinOf(thing.ElementID))
        .Select(same => new Kind(same.Key, same.First().Level, Recipes.Alike(turn.Map, same.Key)))
        .Where(kind => kind.Count >= 3 && kind.Awake > 0 && Recipes.Next(kind.Id) != 0
            && !Singing.IsVoice(kind.Id) && (turn.IsStuck || !turn.Wishes.IsSpared(kind.Id)))
        .OrderBy(kind => kind.Level + turn.Whim.Sway(1.5f));

    /// <summary>How many of the next in its chain are lacking for the nearest thing that is asked for.</summary>
    private static int Results(Turn turn, int id)
    {
        var next = Recipes.Next(id);
        if (next == 0 || turn.Wishes.Missing(next) > 0)
            return next == 0 ? 0 : turn.Wishes.Missing(next);
        var atHand = turn.Map.Awake.Count(thing => thing.ElementID == next);
        return Math.Max(Recipes.PiecesFor(Results(turn, next)) - atHand, 0);
    }

    private static bool IsWorthWaitingFor(Turn turn, int id) =>
        (turn.Wishes.IsUseful(id) || turn.Wishes.Has(MissionType.MergeAnyFiveElement)) && Working.Brings(turn, id);

    /// <summary>With all that merge with it.</summary>
    private sealed record Kind(int Id, int Level, List<ElementMainEntity> Things)
    {
        public int Count => Things.Count;

        public int Awake { get; } = Things.Count(static thing => thing.IsUnlocked);
    }
}
