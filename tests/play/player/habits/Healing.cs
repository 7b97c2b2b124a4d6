/*
 * Each habit asks HasWork first and then picks dew from what is awake. UseDew and UseGreatDew end
 * in Use, which scores the dead tiles by Worth, sums the scores near each possible place, drags
 * the dew to the best one and taps it. UseDewWhereItLies only taps.
 */
using OrvoGame.Config;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Habits;

/// <summary>
/// Dew wakes the nearest land, so it is carried to where something worth waking lies, and tapped there.
/// </summary>
internal static class Healing
{
    private const int GreatDew = 5;

    /// <summary>Blessing goes to one of the three nearest tiles that sleep.</summary>
    private static readonly float[] Shares = [0.7f, 0.2f, 0.1f];

    public static bool IsDew(int id) => ConfigManager.Element[id]?.Kind == ElementKind.BlessingOrb;

    public static bool HasWork(Glance map) =>
        map.World.UnlockSys.GetAllDeadList().Any(tile => !map.World.UnlockSys.IsSuperDeadPosition(tile));

    /// <summary>
    /// The lowest level goes first, and a merge is tried before the dew is spent. Being stuck lifts
    /// the saving here, but not in UseGreatDew.
    /// </summary>
    public static bool UseDew(Turn turn) => HasWork(turn.Map) && turn.Map.Awake
        .Where(thing => IsDew(thing.ElementID) && (turn.IsStuck || !IsSaved(turn, thing.ElementID)))
        .OrderBy(static dew => dew.Level)
        .Any(dew => MergeFirst(turn, dew) || Use(turn, dew));

    /// <summary>Busy workers bring so much that a map never settles.</summary>
    public static bool UseGreatDew(Turn turn) => HasWork(turn.Map) && turn.Map.Awake.Any(dew =>
        IsDew(dew.ElementID) && dew.Level >= GreatDew && !IsSaved(turn, dew.ElementID) && Use(turn, dew));

    public static bool UseDewWhereItLies(Turn turn) => HasWork(turn.Map)
        && turn.Map.Awake.Any(thing => IsDew(thing.ElementID) && Tapping.Use(turn, thing));

    /// <summary>
    /// With a merge-five mission open, dew that can still be brought is saved only while more than
    /// four tiles are free.
    /// </summary>
    private static bool IsSaved(Turn turn, int id) => turn.Wishes.IsKept(id)
        || (turn.Wishes.Has(MissionType.MergeAnyFiveElement) && Working.Brings(turn, id) && turn.Map.Free.Count > 4);

    /// <summary>Merged dew holds more than its parts.</summary>
    private static bool MergeFirst(Turn turn, ElementMainEntity dew) =>
        Recipes.Next(dew.ElementID) != 0 && Merging.Merge(turn, dew.ElementID, 3);

    private static bool Use(Turn turn, ElementMainEntity dew)
    {
        var dead = turn.Map.World.UnlockSys.GetAllDeadList()
            .Select(tile => (Tile: tile, Worth: Worth(turn, tile))).ToList();
        var here = dew.Location.Position;
        // A squared distance of 2 takes in the diagonal neighbours too.
        var shore = turn.Map.Free.Where(tile => dead.Exists(other => Vector2.DistanceSquared(tile, other.Tile) <= 2));
        // Staying earns 0.5 extra, so that a small gain doesn't cost a drag. With the dew's own
        // tile in front, MaxBy has something to choose from even without a free shore.
        var best = shore.Prepend(here).MaxBy(tile => Gain(tile) + (tile == here ? 0.5f : turn.Whim.Sway(0.3f)));
        if (best != here && !turn.Finger.Drag(dew, best))
            return false;
        // A drag has already changed the map, so it counts as a deed even if the tap fails.
        return Tapping.Use(turn, dew) || best != here;

        // Among equally near tiles the poorest comes first, which keeps the estimate low. Worths
        // of 3, 1 and -2 give 2.1 + 0.2 - 0.2 = 2.1.
        float Gain(Vector2Int from) => dead
            .OrderBy(other => Vector2.DistanceSquared(from, other.Tile)).ThenBy(static other => other.Worth)
            .Zip(Shares, static (other, share) => other.Worth * share).Sum();
    }

    /// <summary>Land that is deep asleep swallows blessing. Other land counts by how near it lies to a prize.</summary>
    private static float Worth(Turn turn, Vector2Int tile)
    {
        var land = turn.Map.World.UnlockSys;
        if (land.IsSuperDeadPosition(tile))
            return -2;
        var prizes = turn.Map.Things.Where(static thing => !thing.IsUnlocked)
            .Select(thing => (Tile: thing.Location.Position, Worth: Worth(turn.Wishes, thing)))
            .Concat(turn.Map.Seals.Where(seal => !land.IsAwakePosition(seal.BasePosition))
                .Select(static seal => (Tile: seal.BasePosition, Worth: 4f)));
        // Only the strongest prize counts: one worth 4 at distance 1 lures with 4 / 2 = 2. A need
        // of 1 then gives 3 * 10 / 10 = 3, a need of 121 only 1.5.
        var lure = prizes.Max(prize => (float?)prize.Worth / (1 + Vector2.Distance(prize.Tile, tile))) ?? 0;
        return (1 + lure) * 10 / (9 + MathF.Sqrt(land.GetNeedBlessing(tile)));
    }

    private static float Worth(Wishes wishes, ElementMainEntity sleeper) =>
        Recipes.Tapped(sleeper.ElementID).Any() || sleeper.Kind is ElementKind.BuildSite or ElementKind.Box ? 4
        : wishes.IsUseful(sleeper.ElementID) || sleeper.Kind is ElementKind.Egg or ElementKind.BlessingOrb ? 3
        : 1;
}
