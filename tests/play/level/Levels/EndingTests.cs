/*
 * Tests the time around the end of a level: what still happens between the deciding deed and the
 * victory window, and the messages about full or fully awake land. The winning tests set something
 * in motion, wait for LevelVictoryUI and compare the points with the saved best score, so that
 * nothing earned late is lost. The others arrange the tiles themselves and ask Says whether a
 * certain text is on screen.
 */
using OrvoGame.Level;
using OrvoGame.World;

namespace Tolvan.Play.Tests.Levels;

public sealed class EndingTests : RunTest
{
    private const int Turnip = 147;
    private const int BigTurnip = 3510002;
    private const int SmallTurnip = 3510003;

    /// <summary>While it lands the player can do nothing, and the clock stands still.</summary>
    [Fact]
    public void WhatTheLastDeedHasSetInMotionLandsUnderTheCheering()
    {
        Stage.Level(Player, Turnip);
        // Counted beforehand, since eggs already there are found again below. Only the four things
        // on top of them come from the turnip.
        var eggs = Stage.TilesOf(7005600).Count;
        var turnip = Stage.Elements.Matcher.WithID(BigTurnip, getLocked: true)[0];
        // With one point left, a single hit of strength 1 breaks it, and the level is over at
        // once, before its contents have landed.
        turnip.Info.Hp = 1;
        turnip.OnDamage(new WorldDamageData(Stage.Hatch(1461, turnip.Location.Position), 1, false));
        Assert.True(LevelManager.LevelController!.IsOver);
        Player.Wait(1);
        var finds = Stage.Elements.Matcher.WithID(SmallTurnip).Concat(Stage.Elements.Matcher.WithID(7005600, true));
        Assert.Equal(eggs + 4, finds.Count());
        // Each find must be drawn exactly where its tile is, so none is still flying or stuck
        // between tiles after a second.
        Assert.All(finds, static find => Assert.Equal(
            Stage.World.GetTileWorldPosWithIndex(find.Location.Position), find.Position));

        var place = finds.First().Location.Position;
        // Neither the drag nor the back key may do anything now. The find stays on its tile and
        // the victory window still comes.
        Player.Drag(place, place + new Vector2Int(1, 0));
        Player.Type(Key.Escape);
        Assert.Equal(place, finds.First().Location.Position);
        Player.WaitUntil(static () => Widgets.IsShown("LevelVictoryUI"));
        Assert.True(Stage.World.GetPoint() >= 100);
        Assert.Equal(Stage.World.GetPoint(), Stage.Record(Turnip).BestScore);
    }

    /// <summary>Its points count.</summary>
    [Fact]
    public void TheLastWordWaitsForAChainOfMerges()
    {
        const int Seed = 1001101;
        Stage.Level(Player, 27);
        Stage.Things.ForEach(static thing => thing.PopSelf());
        var tiles = Stage.AwakeTiles;
        Stage.WinLevel();
        // The merge starts late in the cheering, when the level has long been won, and the victory
        // window has to wait for it.
        Player.Wait(2.9f);
        Stage.Put(Seed, tiles[0], tiles[1], tiles[2]);
        // Taken after the seeds are put down, so that only the merge can account for the growth.
        var points = Stage.World.GetPoint();
        Stage.Elements.MergeController.MergeEntity(Stage.Elements.Matcher.WithID(Seed), tiles[0], 1);
        Player.WaitUntil(static () => Widgets.IsShown("LevelVictoryUI"));
        Assert.NotEqual(0, Stage.IdAt(tiles[0]));
        Assert.True(Stage.World.GetPoint() > points);
        Assert.Equal(Stage.World.GetPoint(), Stage.Record(27).BestScore);
    }

    /// <summary>On full land three of a kind can always be brought together; two only where a third sleeps.</summary>
    [Theory]
    [InlineData(2, 0, false)]
    [InlineData(3, 0, true)]
    [InlineData(1, 1, false)]
    [InlineData(2, 1, true)]
    public void WhoHasNoRoomIsSentToTheBinOnlyWhenNothingCanMerge(int awake, int asleep, bool canMerge)
    {
        const int Hatbox = 7900001, Boulder = 3400503, Seed = 1001101;
        Stage.Level(Player, 27);
        Stage.Things.ForEach(static thing => thing.PopSelf());
        var tiles = Stage.AwakeTiles;
        var sleeping = Stage.World.UnlockSys.GetAllDeadList()
            .Where(tile => TileGrid.Sides.Any(side => tiles.Contains(tile + side))).Take(asleep).ToArray();
        // Checks the setup: without a sleeping tile beside the awake land, the case would quietly
        // test something else.
        Assert.Equal(asleep, sleeping.Length);
        if (asleep > 0)
            Stage.Put(Seed, sleeping);
        var box = Stage.Put(Hatbox, tiles[0]);
        // Seeds go to the odd places below twice their number: for 3 these are 1, 3 and 5.
        // Boulders take all the rest, so the box has no free tile to open onto.
        for (var i = 1; i < tiles.Count; i++)
            Stage.Put(i % 2 == 1 && i < 2 * awake ? Seed : Boulder, tiles[i]);
        box.OnClick();
        Player.Wait(0.4f);
        // Checking both texts shows that exactly one piece of advice is given. Two seeds awake and
        // one asleep can merge, one and one can't.
        Assert.Equal(canMerge, Says(29));
        Assert.Equal(!canMerge, Says(46701));
    }

    /// <summary>Of one isle a single tile slept, of the last a part is still behind hedges.</summary>
    [Theory]
    [InlineData(27, true)]
    [InlineData(56, false)]
    [InlineData(156, false)]
    public void ThatAllLandIsAwakeIsSaidWhenItIsNewsAndTrue(int level, bool isSaid)
    {
        Stage.Level(Player, level);
        // Goes through a copy, so that waking tiles can't disturb the list being walked.
        foreach (var tile in Stage.World.UnlockSys.GetAllDeadList().ToArray())
            Stage.World.UnlockSys.UnlockPosition(tile);
        Player.Wait(0.3f);
        Assert.Equal(isSaid, Says(333));
    }

    /// <summary>
    /// The whole text must match. Widgets without a label give null and are passed over.
    /// </summary>
    private static bool Says(int text) =>
        Widgets.Shown().Any(item => item.Get<Label>()?.Text == OrvoGame.Lang.Get(text));
}
