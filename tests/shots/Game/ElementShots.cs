/*
 * Pictures things on the lawn as they are carried, dropped, merged and shown in groups. A shot
 * first takes a lawn tile as its middle, then places things around it with At, or in rows with
 * Lay, and works the hand through Player. Drops are followed in counted frames, because their
 * moments pass quickly; slower changes are waited for in seconds.
 */
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class ElementShots : GameShots
{
    /// <summary>
    /// Later members of its chain lie 100 apart: Sprout + 100 is what sprouts merge into.
    /// </summary>
    private const int Sprout = 1001201;

    /// <summary>
    /// Set at the start of a shot, before At or Lay is used; until then their places would count
    /// from tile (0, 0).
    /// </summary>
    private Vector2Int _middle;

    /// <summary>One thing makes room for another.</summary>
    public void Drop()
    {
        _middle = Stage.Lawn(Player);
        // A different member from the one below, so the two cannot merge and one has to make room.
        Stage.Put(Sprout + 200, At(-1, -1));
        Stage.Put(Sprout, At(0, 0));
        Player.Carry(At(-1, -1), At(0, 0));
        Player.Wait(0.3f);
        Snap("0");
        Player.Drop(At(0, 0));
        Player.Step(6);
        Snap("1");
        Player.Step(8);
    }

    public void MergeOfThree()
    {
        _middle = Stage.Lawn(Player);
        Stage.Put(Sprout, At(-1, -1), At(1, 0), At(0, 1));
        Player.Carry(At(-1, -1), At(0, 0));
        Player.Wait(0.35f);
        Player.Drop(At(0, 0));
        // Nine pictures, 5 frames apart, cover the first 45 frames after the drop.
        for (var i = 0; i < 9; i++)
        {
            Player.Step(5);
            Snap($"{i}");
        }

        Player.Wait(0.25f);
    }

    /// <summary>Three merges in a row, moment by moment.</summary>
    public void Combo()
    {
        _middle = Stage.Lawn(Player);
        // The carried sprout joins four others, and what they become lies next to the two of
        // Sprout + 100. Those merge in turn beside the two of Sprout + 200, which makes the third
        // merge.
        Stage.Put(Sprout, At(-1, -1), At(1, 0), At(2, 0), At(1, -1), At(2, -1));
        Stage.Put(Sprout + 100, At(0, 1), At(0, 2));
        Stage.Put(Sprout + 200, At(-1, 0), At(-2, 0));
        Player.Carry(At(-1, -1), At(0, 0));
        Player.Wait(0.35f);
        Snap("0");
        Player.Drop(At(0, 0));
        for (var i = 1; i <= 6; i++)
        {
            Player.Step(9);
            Snap($"{i}");
        }

        Player.Wait(0.25f);
    }

    /// <summary>The frames under things: of each size, in each colour.</summary>
    public void Highlights()
    {
        _middle = Stage.Lawn(Player);
        Stage.Put(1600101, At(0, -3));
        Stage.Put(1700201, At(-2, 2));
        Stage.Put(2100101, At(0, 1));
        Stage.Put(7900001, At(-1, -1));
        Stage.Put(3400501, At(1, -1));
        Stage.Put(Sprout, At(-1, 0));
        Stage.Things.ForEach(static thing => thing.Actor.Highlight(true, false));
    }

    /// <summary>Eggs in disguise, and who was in one.</summary>
    public void Masquerade()
    {
        _middle = Stage.Lawn(Player);
        // Three columns: 7000101, 7000201 and 7000301 in one row, and 7000151, 7000251 and 7000351
        // in the next. The tap at (1, 0) below lands on 7000351.
        for (var i = 0; i < 3; i++)
        {
            Stage.Put(7000101 + 100 * i, At(i - 1, -1));
            Stage.Put(7000151 + 100 * i, At(i - 1, 0));
        }

        Stage.Put(7000400, At(-1, 1));
        Stage.Put(7001100, At(0, 1));
        Stage.Put(3000301, At(1, 1));
        Player.Wait(3);
        Snap("0");
        Player.Tap(At(1, 0));
        Player.Wait(0.5f);
        Snap("1");
        Player.Wait(2);
    }

    /// <summary>Things of glass, and jars that fill.</summary>
    public void GlassHouses()
    {
        _middle = Stage.Lawn(Player);
        // 27 things in 6 columns fill four rows and leave three in a fifth.
        Lay(-4, 0, 6, Enumerable.Range(3505001, 27));
        Player.Wheel(Hands.ScreenMiddle, -10);
        Player.Wait(1);
        Snap("0");
        Player.Wait(40);
        Snap("1");
        Player.Wait(10);
    }

    /// <summary>The humming stones in their order, the boulders among them, and a Yodel on its way.</summary>
    public void HummingStones()
    {
        _middle = Stage.Lawn(Player);
        Lay(-2, -3, 5, Chain(2600101, 10));
        Lay(-2, 0, 4, Enumerable.Range(3504011, 4));
        Lay(-2, 1, 4, [3504001, 3504003, 3504004, 3504005, 3504006, 3504007, 3504008, 3504021]);
        Player.Wheel(Hands.ScreenMiddle, -5);
        Player.Wait(5);
        // Put down only now, on a tile the rows leave free, so that the picture finds it on its
        // way.
        Stage.Put(3504002, At(3, 0));
        Player.Wait(0.3f);
        Snap("0");
        Player.Wait(3);
    }

    /// <summary>Icicles with what hangs on them, frost shelves, and the rest of the winter.</summary>
    public void Icicles()
    {
        _middle = Stage.Lawn(Player);
        // Nine and three make 12 things in rows -4 to -2, just short of the next group at -1. The
        // tap below at (-2, -3) meets the sixth, 2900601.
        Lay(-2, -4, 5, [.. Chain(2900101, 9), .. Chain(3600101, 3)]);
        Lay(-3, -1, 6, Enumerable.Range(3507001, 6).Concat(Enumerable.Range(3507011, 6)));
        Lay(-4, 1, 5, [.. Enumerable.Range(3507021, 4), 3507031, 3507032, 3507041, 3507051]);
        Player.Wheel(Hands.ScreenMiddle, -10);
        Player.Tap(At(-2, -3));
        Player.Wait(1);
        Snap("0");
        Player.Wait(30);
    }

    /// <summary>Three small mills become one that wants a square.</summary>
    public void LargerThanItsParts()
    {
        _middle = Stage.Lawn(Player);
        Stage.Put(2300301, At(-2, 0), At(0, -1), At(1, -1));
        // These lie right beside the place of the drop, where the larger mill needs room.
        Stage.Put(Sprout, At(1, 0), At(0, 1));
        Player.Carry(At(-2, 0), At(0, 0));
        Player.Wait(0.35f);
        Snap("0");
        Player.Drop(At(0, 0));
        Player.Step(12);
        Snap("1");
        Player.Wait(2);
    }

    /// <summary>
    /// Ids 100 apart, so Chain(3600101, 3) gives 3600101, 3600201 and 3600301.
    /// </summary>
    private static IEnumerable<int> Chain(int first, int members) =>
        Enumerable.Range(0, members).Select(i => first + 100 * i);

    /// <summary>In rows, from the left end of the first.</summary>
    private void Lay(int x, int y, int columns, IEnumerable<int> ids)
    {
        // With x = -2, y = 1 and 4 columns, the sixth thing has i = 5 and goes to (-2 + 1, 1 + 1)
        // = (-1, 2).
        foreach (var (i, id) in ids.Index())
            Stage.Put(id, At(x + i % columns, y + i / columns));
    }

    private Vector2Int At(int x, int y) => _middle + new Vector2Int(x, y);
}
