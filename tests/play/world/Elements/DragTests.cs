/*
 * Plays presses, moves, taps and drops on the map and checks where things end up. A test lays
 * things out with Stage.Put, acts through Player, waits for the motion to end and then reads the
 * map back; without the wait it would find things still on their way. Player.Carry leaves the
 * finger down until Player.Drop, which lets a test change the map in between. AssertAtRest is the
 * shared check that a drag has left no trace on a thing.
 */
using OrvoGame.Config;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Element;

namespace Tolvan.Play.Tests.Elements;

public sealed class DragTests : ElementTest
{
    /// <summary>
    /// Three of these merge into the ID that is 100 higher, which the test of tapping relies on.
    /// </summary>
    private const int Seed = 1001101;

    /// <summary>A leaf of the egg shows between the mill's sails, its shell is behind the dome.</summary>
    [Theory]
    [InlineData(-32, true)]
    [InlineData(0, false)]
    public void WhatIsSeenBehindAMillIsWhatADragTakes(float right, bool isEgg)
    {
        const int Mill = 2300401, Egg = 7001300;
        Stage.Put(Mill, At(0, 0));
        Stage.Put(Egg, At(1, -1));
        Player.Wait(1);

        Player.Drag(
            TestPlayer.PlaceOf(At(1, -1)) + new Vector2(right, -6), TestPlayer.PlaceOf(At(-2, 0)), 8);
        Player.Wait(1);

        // IdAt gives 0 for a tile with nothing on it, so exactly one of the two starting tiles
        // must be empty: the egg's when the grab is shifted by -32, the mill's when it isn't
        // shifted.
        Assert.Equal((isEgg, !isEgg), (Stage.IdAt(At(1, -1)) == 0, Stage.IdAt(At(0, 0)) == 0));
    }

    [Fact]
    public void ADropPushesAsideWhatLiesThere()
    {
        var log = Stage.Put(Log1, At(-1, 0));
        var coin = Stage.Put(Coin, At(1, 0));

        DragAndSettle(At(-1, 0), At(1, 0));

        Assert.Equal(At(1, 0), log.Location.Position);
        // A distance of 1 means a tile straight beside the drop; a diagonal one would be about
        // 1.41 away.
        Assert.Equal(1, Vector2.Distance(coin.Location.Position, At(1, 0)));
        Assert.All([log, coin], AssertAtRest);
    }

    [Fact]
    public void OnAFullMapTwoThingsSwap()
    {
        Stage.Put(Log1, At(-1, 0));
        Stage.Put(Coin, At(1, 0));
        // With the rest of the map taken, the tile that the log leaves at (-1, 0) is the only
        // place where the coin can go.
        FillUp();

        DragAndSettle(At(-1, 0), At(1, 0));

        Assert.Equal((Coin, Log1), (Stage.IdAt(At(-1, 0)), Stage.IdAt(At(1, 0))));
    }

    [Theory]
    [InlineData(Weed)]
    [InlineData(House)]
    public void ADropOntoWhatCannotMakeRoomGoesBack(int obstacle)
    {
        var log = Stage.Put(Log1, At(-1, 0));
        Stage.Put(obstacle, At(1, 0));
        // The drag frees a single tile. That is too little for the house, which covers two by two,
        // and the weed doesn't move at all, so the log has to return.
        FillUp();

        DragAndSettle(At(-1, 0), At(1, 0));

        Assert.Equal((Log1, obstacle), (Stage.IdAt(At(-1, 0)), Stage.IdAt(At(1, 0))));
        AssertAtRest(log);
    }

    [Fact]
    public void WhatIsRootedCannotBeDragged()
    {
        Stage.Put(Weed, At(0, 0));

        DragAndSettle(At(0, 0), At(1, 0));

        Assert.Equal([At(0, 0)], Stage.TilesOf(Weed));
    }

    [Fact]
    public void AChosenThingGoesToTheTappedTileAndMergesThere()
    {
        // The tile (0, 0) is empty but touches (1, 0), which touches (2, 0), so the seed that
        // arrives there completes a group of three.
        Stage.Put(Seed, At(-1, -1), At(1, 0), At(2, 0));

        Player.Tap(At(-1, -1));
        Player.Tap(At(0, 0));
        Player.Wait(0.6f);

        Assert.Equal(Seed + 100, Assert.Single(Stage.Things).ElementID);
        Assert.Null(Stage.Elements.GetFocusElement());
    }

    [Theory]
    [InlineData(House, true)]
    [InlineData(Seed, false)]
    public void ATapWhereAChosenThingWontGoOnlyLetsGoOfIt(int id, bool isOnLand)
    {
        var thing = Stage.Put(id, At(0, 0));
        Player.Tap(At(0, 0));

        Player.Tap(isOnLand ? At(0, -3) : FindWater());
        Player.Wait(1);

        Assert.Equal(At(0, 0), thing.Location.Position);
        Assert.Null(Stage.Elements.GetFocusElement());
    }

    [Theory]
    [InlineData(0.5f, 3)]
    [InlineData(1f, 2)]
    public void AProducerGivesForAsLongAsItIsTappedOnAndASlowTapLetsGoOfIt(float pause, int gifts)
    {
        Stage.Put(3400101, At(0, 0));

        for (var i = 0; i < 3; i++)
        {
            Player.Tap(At(0, 0));
            Player.Wait(pause);
        }

        // Three quick taps give a seed each. With a full second in between, the second tap only
        // lets go, so the first and the third give: 2.
        Assert.Equal(gifts, Count(Seed));
    }

    [Fact]
    public void ASecondTapOnWhatOutlivedTheFirstLetsGoOfIt()
    {
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 1_000_000);
        var coin = Stage.Put(Coin, At(0, 0));
        Player.Tap(At(0, 0));
        // The coin has to survive the first tap and hold the focus, or the null below would prove
        // nothing.
        Assert.Equal(coin, Stage.Elements.GetFocusElement());

        Player.Tap(At(0, 0));
        Assert.Null(Stage.Elements.GetFocusElement());
    }

    [Theory]
    [InlineData("touch", false, false)]
    [InlineData("drag", true, false)]
    [InlineData("merge", true, true)]
    public void EachStepFromATapToAMergeCanBeSwitchedOff(string step, bool canTap, bool canDrag)
    {
        Stage.Put(Seed, At(-1, -1), At(1, 0), At(2, 0));
        var touch = Stage.Elements.TouchController;
        (touch.Enabled, touch.CanDrag) = (step != "touch", step != "drag");
        // A case turns off one switch and leaves the other two on. "touch" stops both tap and
        // drag, "drag" leaves the tap, and "merge" lets the seed move to (0, 0), where it stays
        // one of three.
        Stage.Elements.MergeController.Enabled = step != "merge";

        Player.Tap(At(1, 0));
        Assert.Equal(canTap, Stage.Elements.GetFocusElement() is not null);
        DragAndSettle(At(-1, -1), At(0, 0));

        Assert.Equal(
            [canDrag ? At(0, 0) : At(-1, -1), At(1, 0), At(2, 0)],
            Stage.TilesOf(Seed).OrderBy(static tile => tile.X));
    }

    [Fact]
    public void WhatTheTablesLetMergeIntoNothingGoesBack()
    {
        // The layout below would make a group of three, so it is only the cleared merge entry that
        // sends the log back.
        FindsTest.Change(ConfigManager.Element[Log1], "Merge", null);
        Stage.Put(Log1, At(-1, -1), At(1, 0), At(2, 0));
        Player.ExpectError($"{Log1} merge info null");

        DragAndSettle(At(-1, -1), At(0, 0));

        Assert.Equal([At(-1, -1), At(1, 0), At(2, 0)], Stage.TilesOf(Log1).OrderBy(static tile => tile.X));
        Assert.All(Stage.Things, AssertAtRest);
    }

    [Fact]
    public void AllThatWouldMergeWithAHeldThingShines()
    {
        Stage.Put(Log1, At(-1, 0), At(3, 3), At(-3, 3), At(1, 1));
        Stage.Put(Log2, At(2, -2));
        Player.Carry(At(-1, 0), At(0, 1));
        Assert.Equal([At(-3, 3), At(1, 1), At(3, 3)], Shining());

        // What shines isn't settled when the carry starts: a log put down during it joins within
        // one step, which makes 3 + 1.
        Stage.Put(Log1, At(1, -3));
        Player.Step();
        Assert.Equal(4, Shining().Count());

        Player.Drop(At(0, 1));
        Player.Wait(1);
        Assert.Empty(Shining());

        static IEnumerable<Vector2Int> Shining() => Stage.Things
            .Where(static thing => !thing.IsFocus && thing.IsActive("highlight"))
            .Select(static thing => thing.Location.Position)
            .OrderBy(static tile => tile.X);
    }

    [Fact]
    public void AHeldThingIsUnderTheFingerAndItsFrameOnATile()
    {
        var log = Stage.Put(Log1, At(-1, 0));
        var (from, to) = (TestPlayer.PlaceOf(At(-1, 0)), TestPlayer.PlaceOf(At(0, 0)));
        Player.Press(from);
        Player.Move(from, to, 16);
        // The finger stops 0.3 of the way from (0, 0) to (1, 0), short of the halfway mark. The
        // drawn log follows the finger, while the position of the thing itself stays on (0, 0).
        var finger = Vector2.Lerp(to, TestPlayer.PlaceOf(At(1, 0)), 0.3f);
        Player.Move(to, finger, 1);

        Assert.InRange(Vector2.Distance(finger, Hands.PlaceOf(log.Actor.GetRenderTrans())), 0, 1);
        Player.Wait(0.1f);
        Assert.Equal(Stage.Elements.GetWorldPosition(At(0, 0)), log.Position);
        Player.Release(finger);
        Player.Wait(1);
        AssertAtRest(log);
    }

    [Fact]
    public void RemovingTheHeldThingEndsThePress()
    {
        // Put hands back the thing that it placed last, so the tile to carry from is named last.
        var held = Stage.Put(Log1, At(1, 0), At(2, 0), At(-1, -1));
        Stage.Put(Coin, At(-1, 1));
        Player.Carry(At(-1, -1), At(0, 0));

        held.PopSelf();
        Player.Drop(At(0, 0));
        // Dragging the coin shows that the map takes a new press once the held log is gone.
        DragAndSettle(At(-1, 1), At(0, 1));

        Assert.Equal([At(0, 1)], Stage.TilesOf(Coin));
        Assert.Equal(2, Count(Log1));
        Assert.True(Stage.Elements.IsEmptyPosition(At(0, 0)) && Stage.Elements.IsEmptyPosition(At(-1, -1)));
        Assert.All(Stage.Things, AssertAtRest);
    }

    [Fact]
    public void RemovingAnotherKeepsTheHeldThingsTilesAndCountsAtTheDrop()
    {
        // The one handed back, and so the one removed below, is the log at (2, 0). The held log
        // and the one at (1, 0) are then only two, too few to merge, so the pin goes out.
        var other = Stage.Put(Log1, At(-1, -1), At(1, 0), At(2, 0));
        Player.Carry(At(-1, -1), At(0, 0));
        Assert.True(IsLit(Stage.Elements.GetMainElement(At(1, 0))!));

        other.PopSelf();
        Player.Step();
        // During a carry both the tile that the thing came from and the one it hovers over count
        // as taken.
        Assert.False(Stage.Elements.IsEmptyPosition(At(0, 0)) || Stage.Elements.IsEmptyPosition(At(-1, -1)));
        Assert.False(IsLit(Stage.Elements.GetMainElement(At(1, 0))!));

        Player.Drop(At(0, 0));
        Player.Wait(1);
        Assert.Equal((2, 0), (Count(Log1), Count(Log2)));
    }

    [Fact]
    public void AHeldThingWhoseTileWasTakenFindsAnother()
    {
        Stage.Put(Log1, At(0, 0));
        Stage.Put(Weed, At(1, 0));
        var coin = Stage.Put(Coin, At(-2, 0));
        Player.Carry(At(0, 0), At(1, 0));

        // The weed at (1, 0) won't give way, and the coin now sits on the tile that the log would
        // go back to, so the log has to settle on a third one.
        Stage.Elements.MoveElement(coin, At(0, 0));
        Player.Drop(At(1, 0));
        Player.Wait(1);

        Assert.Equal(Coin, Stage.IdAt(At(0, 0)));
        Assert.Equal(Log1, Stage.IdAt(Stage.TilesOf(Log1).Single()));
        Assert.All(Stage.Things, AssertAtRest);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ASecondFingerLeavesNothingInTheAir(int firstToLift)
    {
        var log = Stage.Put(Log1, At(-1, 0));
        var coin = Stage.Put(Coin, At(1, 1));
        Vector2[] fingers = [TestPlayer.PlaceOf(At(0, 0)), TestPlayer.PlaceOf(At(1, 1))];
        Player.Carry(At(-1, 0), At(0, 0));

        Player.Press(fingers[1], 1);
        Player.Release(fingers[firstToLift], firstToLift);
        // Takes the finger that is still down: 1 - 0 is 1 and 1 - 1 is 0, so both orders of
        // lifting are played.
        Player.Release(fingers[1 - firstToLift], 1 - firstToLift);
        Player.Wait(1);

        Assert.Equal(At(0, 0), log.Location.Position);
        Assert.All(Stage.Things, static thing => Assert.True(thing.IsAttachLayer));
        Assert.True(coin.IsAlive);
    }

    [Fact]
    public void APressThatTheSystemEndsPutsTheThingDownAndFreesTheMap()
    {
        var log = Stage.Put(Log1, At(0, 0));
        Player.Carry(At(0, 0), At(1, 1));

        Player.LookAway();
        Player.Wait(1);

        AssertAtRest(log);
        var (from, to) = (TestPlayer.PlaceOf(At(-2, 0)), TestPlayer.PlaceOf(At(-2, 2)));
        // A drag over bare ground moves the map, so the spot under the finger at the start must be
        // under it at the end. That works only if the held log's press is over.
        var ground = Hands.WorldAt(from);
        Player.Drag(from, to, 10);
        Assert.InRange(Vector2.Distance(ground, Hands.WorldAt(to)), 0, 0.5f);
    }

    [Fact]
    public void AWindowResizedInTheMiddleOfADragKeepsTheThingUnderTheFinger()
    {
        var log = Stage.Put(Log1, At(0, 0));
        Player.Carry(At(0, 0), At(0, 1));
        // Worked out before the resize, so the next move starts where the finger was in the old
        // window, while its target is worked out in the new one.
        var finger = TestPlayer.PlaceOf(At(0, 1));

        Player.Resize(1080, 1440);
        Player.Step();
        Player.Move(finger, TestPlayer.PlaceOf(At(1, -1)), 5);
        Player.Drop(At(1, -1));
        Player.Wait(1);

        Assert.Equal(At(1, -1), log.Location.Position);
        AssertAtRest(log);
        // Taps on the interface have to hit their mark in the new window size too, not just those
        // on the map.
        Player.Tap("NavigationUI/NavShop");
        Assert.True(Widgets.IsShown("ShopUI"));
    }

    private Vector2Int FindWater()
    {
        // Goes up in y from the middle and stops at the first tile without data, so it relies on
        // the land ending somewhere in that column.
        var tile = At(0, 0);
        while (Stage.World.HasData(tile))
            tile += new Vector2Int(0, 1);
        return tile;
    }

    /// <summary>Not only as one more of the kind that is held.</summary>
    private static bool IsLit(ElementMainEntity thing) =>
        thing.IsActive("highlight") && thing.IsActive("highlight/pin");

    /// <summary>
    /// The comparisons are exact, so any remainder of a lift, a slide or a change of scale fails.
    /// Call it only when the motion has had time to end.
    /// </summary>
    private static void AssertAtRest(ElementMainEntity thing)
    {
        Assert.True(thing.IsAttachLayer);
        Assert.False(thing.IsActive("highlight"));
        Assert.Equal(Stage.Elements.GetWorldPosition(thing.Location.Position), thing.Position);
        Assert.Equal(Stage.Elements.GetZOrder(thing.Location.Position), thing.GetTransform().Depth);
        Assert.Equal(Vector2.Zero, thing.Actor.GetBaseTransform().LocalPosition.AsVector2());
        Assert.Equal(Vector2.One, thing.Actor.GetRenderTrans().WorldScale);
        Assert.Equal(Vector2.Zero, thing.Actor.GetRenderTrans().LocalPosition.AsVector2());
    }
}
