using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class ElementShots : GameShots
{
    private const int Sprout = 1001201;

    private Vector2Int _middle;

    /// <summary>One thing makes room for another.</summary>
    public void Drop()
    {
        _middle = Stage.Lawn(Player);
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

    /// <summary>Keepers' statues with their lights, and who came home with them.</summary>
    public void Statues()
    {
        const int Busts = 4000101;
        const int Monuments = 4100101;
        _middle = Stage.Lawn(Player);
        for (var i = 0; i < 4; i++)
        {
            Stage.Put(Busts + (100 * i), At(i - 2, -2));
            Stage.Put(Monuments + (100 * i), At(i - 2, 0));
        }

        Stage.Put(3511060, At(-2, 2));
        Stage.Put(3511018, At(-1, 2));
        Stage.Put(3511027, At(0, 2));
        Stage.Put(3511051, At(1, 3));
        Player.Wait(4);
    }

    /// <summary>The windmills, whose sails turn, among things of all sizes.</summary>
    public void Windmills()
    {
        _middle = Stage.Lawn(Player);
        for (var i = 0; i < 3; i++)
        {
            Stage.Put(2300101 + 100 * i, At(i - 2, -3));
            Stage.Put(2300401 + 100 * i, At(2 * i - 3, i - 1));
        }

        for (var i = 0; i < 4; i++)
            Stage.Put(3501001 + i, At(i - 3, 3));
        Stage.Put(1001501, At(-1, 1), At(0, 2));
        Player.Wheel(Hands.ScreenMiddle, -10);
        Player.Wait(5);
        Snap("0");
        Player.Wait(1);
    }

    /// <summary>Eggs in disguise, and who was in one.</summary>
    public void Masquerade()
    {
        _middle = Stage.Lawn(Player);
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

    /// <summary>Glowcaps with and without their lights, and doors from which somebody steps.</summary>
    public void Glowcaps()
    {
        _middle = Stage.Lawn(Player);
        Lay(-3, -2, 7, Chain(2800101, 7));
        Lay(-3, 0, 7, Enumerable.Range(3506001, 7));
        Lay(-3, 2, 6, [.. Enumerable.Range(3506021, 6), .. Enumerable.Range(3506011, 6), .. Enumerable.Range(3506031, 6)]);
        Player.Wheel(Hands.ScreenMiddle, -10);
        Player.Tap(At(0, -2));
        Player.Wait(1);
        Snap("0");
        Player.Wait(3);
    }

    /// <summary>Glass houses, dew, and jars that fill.</summary>
    public void GlassHouses()
    {
        _middle = Stage.Lawn(Player);
        Lay(-2, -4, 5, Chain(2700101, 10));
        Lay(-3, -2, 5, Chain(1200101, 10));
        Lay(-4, 0, 6, Enumerable.Range(3505001, 27));
        Player.Wheel(Hands.ScreenMiddle, -10);
        Player.Wait(1);
        Snap("0");
        Player.Wait(40);
        Snap("1");
        Player.Wait(10);
    }

    /// <summary>Ember stones in the order of their chain, and what else is warm.</summary>
    public void Embers()
    {
        _middle = Stage.Lawn(Player);
        Lay(-2, -2, 5, Chain(2500101, 10));
        Lay(-3, 0, 7, Enumerable.Range(3503001, 27));
        Player.Wheel(Hands.ScreenMiddle, -10);
        Player.Wait(2);
        Snap("0");
        Player.Wait(1);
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
        Stage.Put(3504002, At(3, 0));
        Player.Wait(0.3f);
        Snap("0");
        Player.Wait(3);
    }

    /// <summary>Carved posts in their order, and what else stands about in the maze.</summary>
    public void CarvedPosts()
    {
        _middle = Stage.Lawn(Player);
        Lay(-2, -3, 5, Chain(3900101, 5));
        Lay(-3, -1, 5, [3510001, .. Enumerable.Range(3510003, 6), .. Enumerable.Range(3510011, 3), 3510031]);
        Stage.Put(3510002, At(2, 1));
        Player.Wheel(Hands.ScreenMiddle, -5);
        Player.Wait(5);
        Snap("0");
        Player.Wait(1);
    }

    /// <summary>The corals in their order, and what else lies about in the shallows.</summary>
    public void Corals()
    {
        _middle = Stage.Lawn(Player);
        Lay(-2, -3, 5, Chain(2400101, 10));
        Lay(-2, 0, 4, [3502001, 3502002, 3502004, 3502005, 3502007, 3502008, 3502009, 3502003]);
        Lay(-2, 2, 3, Chain(1910101, 6));
        Player.Wheel(Hands.ScreenMiddle, -8);
        Player.Wait(5);
    }

    /// <summary>Golden pots, what else comes out of the kiln, and ruins, broken and mended.</summary>
    public void GoldenPots()
    {
        _middle = Stage.Lawn(Player);
        Lay(-3, -3, 5, [.. Chain(3800101, 5), .. Enumerable.Range(3509008, 4)]);
        Lay(-3, -1, 6, [.. Enumerable.Range(3509001, 4), 3509006, 3509007]);
        Lay(-4, 1, 7, [.. Enumerable.Range(3509014, 6), .. Enumerable.Range(3509020, 10), 3509033, 3509043, 3509044]);
        Player.Wheel(Hands.ScreenMiddle, -4);
        Player.Wait(3);
    }

    /// <summary>The fountains in their order, and who else is in the bath.</summary>
    public void Fountains()
    {
        _middle = Stage.Lawn(Player);
        Lay(-2, -3, 4, Chain(3700101, 8));
        Lay(-3, 0, 5, [3508001, 3508002, 3508005, 3508006, 3508011, 3508012, 3508013, 3508014]);
        Lay(-3, 2, 5, [3508021, 3508022, 3508023, 3508024, 3508031, 3508032, 3508033]);
        Player.Wait(5);
    }

    /// <summary>Icicles with what hangs on them, frost shelves, and the rest of the winter.</summary>
    public void Icicles()
    {
        _middle = Stage.Lawn(Player);
        Lay(-2, -4, 5, [.. Chain(2900101, 9), .. Chain(3600101, 3)]);
        Lay(-3, -1, 6, Enumerable.Range(3507001, 6).Concat(Enumerable.Range(3507011, 6)));
        Lay(-4, 1, 5, [.. Enumerable.Range(3507021, 4), 3507031, 3507032, 3507041, 3507051]);
        Player.Wheel(Hands.ScreenMiddle, -10);
        Player.Tap(At(-2, -3));
        Player.Wait(1);
        Snap("0");
        Player.Wait(30);
    }

    /// <summary>The lighthouse, floor by floor, and what was found in the last mist.</summary>
    public void LastMist()
    {
        _middle = Stage.Lawn(Player);
        for (var i = 0; i < 6; i++)
            Stage.Put(2100501 + 100 * i, At(2 * (i % 3) - 3, 2 * (i / 3) - 4));
        Lay(-3, 0, 7, [
            3512001, 3512002, 3512003, 3512004, 3512011, 3512012, 3512013, 3512014, 3512031, 3512032, 3512033, 3512041,
            3512027,
        ]);
        Stage.Put(3512021, At(-1, 3));
        Stage.Hatch(8121, At(2, 3));
        Player.Wheel(Hands.ScreenMiddle, -10);
        Player.Wait(3);
    }

    /// <summary>Three small mills become one that wants a square.</summary>
    public void LargerThanItsParts()
    {
        _middle = Stage.Lawn(Player);
        Stage.Put(2300301, At(-2, 0), At(0, -1), At(1, -1));
        Stage.Put(Sprout, At(1, 0), At(0, 1));
        Player.Carry(At(-2, 0), At(0, 0));
        Player.Wait(0.35f);
        Snap("0");
        Player.Drop(At(0, 0));
        Player.Step(12);
        Snap("1");
        Player.Wait(2);
    }

    private static IEnumerable<int> Chain(int first, int members) =>
        Enumerable.Range(0, members).Select(i => first + 100 * i);

    /// <summary>In rows, from the left end of the first.</summary>
    private void Lay(int x, int y, int columns, IEnumerable<int> ids)
    {
        foreach (var (i, id) in ids.Index())
            Stage.Put(id, At(x + i % columns, y + i / columns));
    }

    private Vector2Int At(int x, int y) => _middle + new Vector2Int(x, y);
}
