/*
 * Three ways to win tiles, each making at most one move a call. Collect taps treasure and blessing
 * orbs, ClearSquare drags one thing out of the way of a large item that waits in a bubble, and
 * Sell gives up the cheapest thing once the player is stuck. The second Sell does the selling: it
 * selects the thing unless it has the focus, presses the first active button and answers the
 * dialog if one opens.
 */
using OrvoGame.World;
using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>Makes room on a full map with what no mission needs, the smallest things first.</summary>
internal static class Tidying
{
    /// <summary>
    /// At 3 free tiles Tapping still has room to open things, so both may happen; below that, only
    /// this goes on.
    /// </summary>
    private const int Crowded = 3;
    private const string Yes = "MessageBoxUI/Dialog/Button/Button1";
    private const string No = "MessageBoxUI/Dialog/Button/Button2";

    /// <summary>In a level nothing is sold, but there is a bin.</summary>
    private static readonly string[] SellButtons =
        ["WorldStatusUI/Content/SaleButton", "WorldStatusUI/Content/DestroyButton"];

    public static bool Collect(Turn turn) => turn.Map.Free.Count <= Crowded && turn.Map.Awake
        .Where(thing => !turn.Wishes.IsKept(thing.ElementID)
            && (Tapping.IsTreasure(thing) || thing.Kind == ElementKind.BlessingOrb))
        .OrderBy(static thing => thing.Level)
        .Any(thing => Tapping.Use(turn, thing));

    /// <summary>What needs a square waits in its bubble until one is free: the barest is cleared for it.</summary>
    public static bool ClearSquare(Turn turn)
    {
        var size = Tapping.Waiting(turn.Map).Select(static thing => thing.Size).FirstOrDefault();
        // With nothing waiting the size is 0 by 0, and a product below 2 also rules out single
        // tiles.
        if (size.X * size.Y < 2 || turn.Map.Free.Count == 0)
            return false;
        var squares = turn.Map.Land.Where(tile => turn.Map.Takes(tile, size)).Select(Square);
        // The fewest tiles that aren't free win: one taken of four beats three of four. Without
        // any square MinBy gives null.
        if (squares.MinBy(square => square.Count(tile => !turn.Map.Free.Contains(tile))) is not { } barest
            || barest.Find(tile => Stage.IdAt(tile) != 0) is var taken && Stage.IdAt(taken) == 0)
            return false;
        // Tiles of the square itself are left out, or the thing could land in it again. A square
        // with two things on it takes two calls.
        var room = turn.Map.Free.Except(barest).OrderBy(tile => Vector2.Distance(tile, taken)).Take(1);
        return room.Any(tile => turn.Finger.Drag(Stage.Elements.GetMainElement(taken)!, tile));

        List<Vector2Int> Square(Vector2Int corner)
        {
            var tiles = new List<Vector2Int>();
            foreach (var tile in new TileWalk(corner, size))
                tiles.Add(tile);
            return tiles;
        }
    }

    /// <summary>
    /// A negative price rules a thing out. Only the cheapest is tried, even if selling it fails.
    /// </summary>
    public static bool Sell(Turn turn) => turn.IsStuck && turn.Map.Free.Count <= Crowded && turn.Map.Awake
        .Where(thing => thing.Cfg.SalePrice >= 0 && !thing.NeedSellOrDestroyConfirm()
            && !turn.Wishes.IsUseful(thing.ElementID))
        .OrderBy(static thing => thing.Cfg.SalePrice)
        .Take(1)
        .Any(thing => Sell(turn, thing));

    /// <param name="isSure">What to answer when the game asks.</param>
    public static bool Sell(Turn turn, ElementMainEntity thing, bool isSure = true) =>
        (thing.IsFocus || turn.Finger.Tap(thing))
        && SellButtons.Select(Widgets.Find).FirstOrDefault(static button => button is { IsActive: true }) is { } button
        && turn.Finger.TapButton(button)
        && (Widgets.Find(isSure ? Yes : No) is not { } answer || turn.Finger.TapButton(answer));
}
