/*
 * TakeHome filters what is awake with IsLost, has Places rank the tiles of the matching home, and
 * drags the thing to the first of them. IsLost has to come before SuccessorOf and Places, as these
 * rely on the fission that it has checked.
 */
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.World.Element;
using OrvoGame.World.Stone;
using OrvoGame.World.Unlock;

namespace Tolvan.Play.Habits;

/// <summary>
/// Carries home what is of no use anywhere else, as lamps, aunts and furniture, and luggage that unpacks something
/// better there.
/// </summary>
internal static class Homing
{
    /// <summary>
    /// Only the best tile is tried for each thing; if that drag fails, the next thing has its turn.
    /// </summary>
    public static bool TakeHome(Turn turn) => turn.Map.Awake
        .Where(thing => IsLost(thing) && !turn.Wishes.EndsTooEarly(SuccessorOf(thing)))
        .Any(thing => Places(turn, thing).Take(1).Any(tile => turn.Finger.Drag(thing, tile)));

    private static bool IsLost(ElementMainEntity thing) =>
        thing.IsState(ElementState.Moved) && !thing.IsState(ElementState.Merge)
        && thing.Fission is { Longing: not StoneKind.None } fission
        && (fission.IsIdle || UnpacksSomethingElse(ConfigManager.Fission[thing.Cfg.FissionID]!));

    /// <summary>
    /// One shared item is enough to leave it where it is: 1 and 2 abroad against 2 and 3 at home is
    /// no reason to move.
    /// </summary>
    private static bool UnpacksSomethingElse(FissionCfgLine line) =>
        line.ClickProducer is { } abroad && line.ClickKindProducer is { } home
        && !abroad.GetItemList().Any(item => home.GetItemList().Any(other => other.ID == item.ID));

    private static int SuccessorOf(ElementMainEntity thing) => ConfigManager.Fission[thing.Cfg.FissionID]!.NextID;

    /// <summary>Free ones first; nobody who is at home has to make way, and a lamp goes where land sleeps.</summary>
    private static IEnumerable<Vector2Int> Places(Turn turn, ElementMainEntity thing)
    {
        // What it turns into decides whether it is a lamp, not its own kind.
        var isLamp = ConfigManager.Element[SuccessorOf(thing)]?.Kind == ElementKind.BlessingStuff;
        // The sort keys apply in turn: a free tile beats an occupied one with more sleepers around
        // it, and distance only settles ties.
        return turn.Map.Land
            .Where(tile => turn.Map.World.GetStoneLayer().GetStoneKind(tile) == thing.Fission!.Home
                && turn.Map.Takes(tile, thing.Location.Size)
                && Stage.Elements.GetMainElement(tile)?.Fission?.IsAtHome != true
                && (!isLamp || Sleepers(turn, tile) > 0))
            .OrderByDescending(turn.Map.Free.Contains)
            .ThenByDescending(tile => isLamp ? Sleepers(turn, tile) : 0)
            .ThenBy(tile => Vector2.Distance(tile, thing.Location.Position));
    }

    /// <summary>
    /// From 0 to 4, as only the four sides count and tiles without data are skipped.
    /// </summary>
    private static int Sleepers(Turn turn, Vector2Int tile) => Glance.Around(tile).Count(near =>
        turn.Map.World.HasData(near) && turn.Map.World.UnlockSys.GetUnlockState(near) != UnlockState.Normal);
}
