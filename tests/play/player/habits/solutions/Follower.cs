using Tolvan.Content.Maps;

namespace Tolvan.Play.Habits;

/// <summary>Carries out a written solution line by line, waiting at each until it can be done.</summary>
internal sealed class Follower(Solution solution)
{
    private const double Patience = 200;

    private readonly StepHands _hands = new();
    private readonly List<Step> _walks = [];
    private int _next;
    private int _times;
    private double? _begun;
    private double? _start;

    /// <summary>What habits keep their hands off.</summary>
    public HashSet<int> Left { get; } = [];

    public bool IsHabitual => Current is null or { Verb: Verb.GoOn };

    /// <summary>When each step was done, in seconds.</summary>
    public List<string> Diary { get; } = [];

    /// <summary>The step that can't be done.</summary>
    public Step? Obstacle { get; private set; }

    private Step? Current => solution.Steps.ElementAtOrDefault(_next);

    /// <summary>False when there is nothing to do at the moment but to wait.</summary>
    public bool Act(Turn turn, double now)
    {
        _begun ??= now;
        _start ??= now;
        if (_walks.Exists(walk => Guarding.Walk(walk, turn)))
            return true;
        if (Current is not { } step || Obstacle is not null)
            return false;
        if (IsFinished(step, turn, now))
        {
            Diary.Add($"{now - _start,4:0} s  {step.Text}");
            (_next, _times, _begun) = (_next + 1, 0, null);
            return true;
        }

        if (step.Verb is Verb.Wait or Verb.GoOn || !Do(step, turn))
        {
            if (now - _begun > Patience && step.Verb != Verb.GoOn)
                Obstacle = step;
            return StepHands.Gather(step, turn);
        }

        (_times, _begun) = (_times + 1, now);
        return true;
    }

    private bool Do(Step step, Turn turn) => step.Verb switch
    {
        Verb.Leave => Left.Add(step.Thing) || true,
        Verb.Use => Left.Remove(step.Thing) || true,
        Verb.Walk => Plan(step),
        // All can be used, whatever habits would think of it.
        _ => _hands.Do(step, turn with { Wishes = new Wishes(turn.Map, [], null), IsStuck = true }),
    };

    private bool Plan(Step walk)
    {
        _walks.Add(walk);
        return true;
    }

    private bool IsFinished(Step step, Turn turn, double now) => step switch
    {
        { Until: { } condition } => Holds(condition, turn),
        { Verb: Verb.Wait } => now - _begun >= step.Count,
        { Verb: Verb.GoOn } => false,
        _ => _times >= step.Times,
    };

    private static bool Holds(Condition condition, Turn turn) => condition.Kind switch
    {
        ConditionKind.Things => turn.Map.Awake.Count(thing => thing.ElementID == condition.Thing) is var count
            && (condition.Count == 0 ? count == 0 : count >= condition.Count),
        ConditionKind.FreeTiles => turn.Map.Free.Count >= condition.Count,
        ConditionKind.Glims => Stage.Workers.Count(static npc => !npc.IsEnemy) >= condition.Count,
        ConditionKind.Star => turn.Map.World.MissionSys.GetMission(condition.Count)?.IsDone() == true,
        _ => turn.Map.Land.Contains(new Vector2Int(condition.Tile.X, condition.Tile.Y)),
    };
}
