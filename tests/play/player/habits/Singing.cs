/*
 * Both merging habits go through Sing, which takes the awake kinds whose merge gives blessing
 * stuff, ranks the Plans of each and carries out the best. Listeners weighs a stage by the
 * sleeping tiles around it; the habits differ in whether that weight or the number of drags
 * decides. SeeOff uses the same weight to move what time turns into blessing stuff.
 */
using OrvoGame.Config;
using OrvoGame.World.Element;
using OrvoGame.World.Unlock;

namespace Tolvan.Play.Habits;

/// <summary>What merges into something that wakes the four tiles beside it is merged where land sleeps.</summary>
internal static class Singing
{
    /// <summary>
    /// Weight of a sleeping tile with sleeping blessing stuff on or beside it. One of these and two
    /// plain sleepers make 5 + 1 + 1 = 7.
    /// </summary>
    private const int Echo = 5;

    public static bool IsVoice(int id) => IsHealer(Recipes.Next(id));

    /// <summary>
    /// Negated, because Sing takes the lowest value first.
    /// </summary>
    public static bool WhereMostSleep(Turn turn) => Sing(turn, static (listeners, _) => -listeners);

    public static bool WhereSomebodySleeps(Turn turn) => Sing(turn, static (_, drags) => drags);

    /// <summary>Who melts into one is taken there in time.</summary>
    public static bool SeeOff(Turn turn) => turn.Map.Awake
        .FindAll(static thing => IsHealer(Recipes.Later(thing.ElementID)))
        .Exists(thing => turn.Map.Free.Append(thing.Location.Position).MaxBy(tile => Listeners(turn, tile)) is var stage
            && Listeners(turn, stage) > Listeners(turn, thing.Location.Position) && turn.Finger.Drag(thing, stage));

    private static bool IsHealer(int id) => ConfigManager.Element[id]?.Kind == ElementKind.BlessingStuff;

    /// <summary>
    /// Goes from kind to kind until a drag succeeds. A kind without plans yields a default tuple,
    /// whose null Plan counts as failure.
    /// </summary>
    private static bool Sing(Turn turn, Func<int, int, int> order) => turn.Map.Awake
        .Select(static thing => thing.ElementID).Distinct().Where(IsVoice).ToList()
        .Exists(id => Plans(turn, id).OrderBy(way => order(way.Listeners, way.Plan.Drags.Count)).FirstOrDefault().Plan
            ?.CarryOut(turn.Finger) == true);

    /// <summary>
    /// Stages without listeners are dropped before the planner is asked.
    /// </summary>
    private static IEnumerable<(MergePlan Plan, int Listeners)> Plans(Turn turn, int id) =>
        from stage in turn.Map.Land
        let listeners = Listeners(turn, stage)
        where listeners > 0
        let plan = new MergePlanner(turn, id).FindSimplest(3, stage)
        where plan is not null
        select (plan, listeners);

    private static int Listeners(Turn turn, Vector2Int stage) => Glance.Around(stage).Sum(tile => Listens(turn, tile));

    /// <summary>A sleeper of the same kind passes it on.</summary>
    private static int Listens(Turn turn, Vector2Int tile) =>
        !turn.Map.World.HasData(tile) || turn.Map.World.IsFogPosition(tile)
            || turn.Map.World.UnlockSys.GetUnlockState(tile) == UnlockState.Normal ? 0
        : Glance.Around(tile).Append(tile).Any(static near => Stage.Elements.GetMainElement(near) is
            { IsUnlocked: false, Kind: ElementKind.BlessingStuff }) ? Echo
        : 1;
}
