using OrvoGame.World.Element;
using Tolvan.Content.Maps;

namespace Tolvan.Play.Habits;

/// <summary>The gestures behind the steps of a solution. Each is false as long as it can't be done.</summary>
internal sealed class StepHands
{
    /// <summary>A thing that was carried to its place stays there when another of its kind is wanted.</summary>
    private readonly HashSet<ElementMainEntity> _placed = [];

    public bool Do(Step step, Turn turn) => step.Verb switch
    {
        Verb.Merge => Merge(step, turn),
        Verb.Carry => Carry(step, turn),
        Verb.Tap => Things(step, turn).OrderByDescending(static thing => thing.IsFocus)
            .Take(1).Any(thing => Tapping.Use(turn, thing)),
        Verb.DoubleTap => Working.HasIdleHands
            && Things(step, turn).Take(1).Any(thing => turn.Finger.DoubleTap(thing.GetTransform())),
        Verb.Mend => Things(step, turn).Take(1).Any(building => Mending.Mend(turn, building)),
        Verb.Catch => Parachutes(step, turn).Any(parachute =>
            (step.To is null || Pull(parachute, step, turn)) && turn.Finger.Tap(parachute.Body) && parachute.IsGone),
        Verb.Pull => Parachutes(step, turn).Any(parachute => Pull(parachute, step, turn)),
        Verb.Pop when step.To is null => Tapping.Orbs(turn.Map).Any(turn.Finger.Tap),
        Verb.Pop => turn.Map.World.GetLootOrbLayer().GetLootOrbList().Where(orb => orb.Info.Holds(step.Thing)).Take(1)
            .Any(orb => orb.FindChild("ball") is { } ball && turn.Finger.Pull(ball, orb.Position, Target(step))
                && turn.Finger.Tap(ball)),
        _ => false,
    };

    /// <summary>Some of the pieces that a merge still lacks may come by air.</summary>
    public static bool Gather(Step step, Turn turn) =>
        step.Verb == Verb.Merge && Parachutes(step, turn).Any(parachute => turn.Finger.Tap(parachute.Body));

    private static Vector2Int Target(Step step) => new(step.To!.Value.X, step.To.Value.Y);

    /// <summary>Not before it has come into view, or the map would have to be pulled under it.</summary>
    private static bool Pull(Parachute parachute, Step step, Turn turn) => Finger.IsAtHand(parachute.Body)
        && turn.Finger.Pull(parachute.Body, parachute.Shadow, Target(step));

    private static IEnumerable<ElementMainEntity> Things(Step step, Turn turn) => step.From is var (x, y)
        ? turn.Map.Awake.Where(thing => thing == Stage.Elements.GetMainElement(new Vector2Int(x, y)))
        : turn.Map.Awake.Where(thing => thing.ElementID == step.Thing);

    private static IEnumerable<Parachute> Parachutes(Step step, Turn turn) =>
        Parachute.InReach(turn.Map).Where(parachute => parachute.Carries(step.Thing)).Take(1);

    /// <summary>Of too many that touch, one is taken away first, if there is anywhere to put it.</summary>
    private static bool Merge(Step step, Turn turn)
    {
        var planner = new MergePlanner(turn, step.Thing);
        if (planner.FindCalmest(step.Count, step.To is null ? null : Target(step)) is not { } plan)
            return false;
        if (plan.Count == step.Count || planner.FindThinning(plan) is not var (piece, to))
            return plan.CarryOut(turn.Finger) && plan.IsMerged;
        turn.Finger.Drag(piece, to);
        return false;
    }

    private bool Carry(Step step, Turn turn)
    {
        var to = Target(step);
        var thing = Things(step, turn)
            .Where(thing => thing.Location.Position != to && thing.IsState(ElementState.Moved))
            .OrderBy(_placed.Contains).ThenBy(thing => Vector2.Distance(thing.Location.Position, to)).FirstOrDefault();
        if (thing is null || !turn.Finger.Drag(thing, to) || (thing.IsAlive && thing.Location.Position != to))
            return false;
        _placed.Add(thing);
        return true;
    }
}
