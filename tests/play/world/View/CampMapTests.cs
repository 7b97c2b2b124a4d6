/*
 * Plays the opening of the game by taps and drags alone, to show that what lies on the map is
 * enough to get a house. Merge does most of the work: it reads the map anew, drags things together
 * and leaves the checking to its caller.
 */
namespace Tolvan.Play.Tests.View;

public sealed class CampMapTests : PlayTest
{
    private const int Petal = 8001101;
    private const int Seed = 1001101;
    private const int Sprout = 1001201;
    private const int Bud = 1001301;
    private const int Dew = 1200101;
    private const int Hatbox = 7900001;
    private const int FirstEgg = 7001100;
    private const int SecondEgg = 7001200;
    private const int Plot = 9900989;
    private const int House = 1600101;

    private static readonly Vector2Int[] Sides = [new(0, 1), new(-1, 0), new(1, 0), new(0, -1)];

    /// <summary>Without a house nobody sleeps: the first workers must get there on their first strength.</summary>
    [Fact]
    public void WhatLiesInTheStartAndTheFirstAreaLeadsToAHouse()
    {
        // Each result feeds the next merge, so three of it must exist; only the last, Bud, is
        // needed once.
        foreach (var (id, result) in new[] { (Petal, Seed), (Seed, Sprout), (Sprout, Bud) })
        {
            Merge(id);
            Assert.Equal(result == Bud ? 1 : 3, Stage.TilesOf(result).Count);
        }

        while (Stage.TilesOf(Hatbox) is [var box] && IsAwake(box))
            Player.Tap(box);
        Player.Wait(2);
        Merge(FirstEgg);
        Player.Tap(Stage.World.GetFogLayer().GetChunk(1)!.GetChunkUI()!.FindChild("Tap")!);
        Player.Wait(4);

        var plot = Assert.Single(Stage.TilesOf(Plot));
        var ground = Stage.Elements.GetMainElement(plot)!.Location;
        // The limit of 100 rounds turns a stalled game into a failed wait below instead of an
        // endless loop.
        for (var round = 0; round < 100 && !Stage.Elements.IsUsableLocation(ground); round++)
        {
            Stage.TilesOf(Dew).ForEach(Player.Tap);
            Merge(SecondEgg);
            Merge(Seed);
            Player.Wait(4);
        }

        Player.DoubleTap(plot);
        Player.WaitUntil(() => Stage.TilesOf(House).Count == 1, 60);
    }

    private static bool IsAwake(Vector2Int tile) => Stage.World.UnlockSys.IsAwakePosition(tile);

    /// <summary>Brings what is awake to the others, one after the other, until they merge.</summary>
    private void Merge(int id)
    {
        // Two moves are enough for three scattered things: the first makes a pair, the second
        // completes the group. Fewer than three end the loop.
        for (var moves = 0; moves < 2 && Stage.TilesOf(id) is { Count: >= 3 } tiles; moves++)
        {
            // The tile with the most neighbours is the target. It may be asleep, since only loose
            // things are moved.
            var target = tiles.MaxBy(tile => tiles.Count(other => Touch(tile, other)));
            var loose = tiles.FindAll(tile => IsAwake(tile) && tile != target && !Touch(tile, target));
            var beside = Sides.Select(side => target + side).Where(Stage.Elements.IsEmptyPosition).ToList();
            if (loose.Count == 0 || beside.Count == 0)
                return;
            Player.Drag(loose[0], beside[0]);
            Player.Wait(5);
        }
    }

    /// <summary>
    /// Diagonals do not count, nor does a tile touch itself: (1, 1) and (0, 0) are not in Sides.
    /// </summary>
    private static bool Touch(Vector2Int a, Vector2Int b) => Sides.Contains(a - b);
}
