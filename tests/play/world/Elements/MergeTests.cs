/*
 * Checks what a merge makes, where the result goes and what else comes with it. A typical test
 * lays out a group that lacks one member and drags that member next to it; two tests call
 * MergeController directly to reach a state that a drag wouldn't easily give. Settings, listeners
 * and expected errors are set up before the drop that they should affect.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World.Element;

namespace Tolvan.Play.Tests.Elements;

public sealed class MergeTests : ElementTest
{
    [Theory]
    [InlineData(3, 1, 0, false)]
    [InlineData(4, 1, 1, false)]
    [InlineData(5, 2, 0, true)]
    [InlineData(6, 2, 0, false)]
    [InlineData(7, 2, 1, false)]
    [InlineData(8, 3, 0, true)]
    [InlineData(10, 4, 0, true)]
    public void AGroupYieldsByFives(int size, int made, int kept, bool isPraised)
    {
        // Fives make two and threes make one: 8 is 5 + 3 and makes 3, while 7 goes as 3 + 3 with 1
        // left over and makes 2. The others stand in columns of three from (1, 0) on, so they all
        // join up with the drop at (0, 0).
        Stage.Put(Log1, [At(-1, -1), .. Enumerable.Range(0, size - 1).Select(i => At(1 + i / 3, i % 3))]);
        var points = Stage.World.GetPoint();

        Player.Drag(At(-1, -1), At(0, 0));
        Player.Wait(0.4f);

        Assert.Equal((made, kept), (Count(Log2), Count(Log1)));
        Assert.Equal(Log2, Stage.IdAt(At(0, 0)));
        Assert.Equal(made * ConfigManager.Element[Log2]!.Point, Stage.World.GetPoint() - points);
        Assert.Equal(isPraised, Widgets.IsShown("WorldBonusText"));
    }

    [Fact]
    public void AFailingListenerCostsNothing()
    {
        // Throws while the merge is being announced. The restart below then shows that the merge
        // was saved whole, with one result and no log left over.
        EventManager.Register<MergeElementEvent>(static _ => throw new InvalidOperationException("Deaf"));
        Player.ExpectError("Deaf");
        Stage.Put(Log1, At(-1, -1), At(1, 0), At(2, 0));

        DragAndSettle(At(-1, -1), At(0, 0));
        Player.Restart();

        Assert.Equal(Log2, Assert.Single(Stage.Things).ElementID);
    }

    [Theory]
    [InlineData(1001301, 3506004, 1001401)]
    [InlineData(3506004, 1001301, 2800401)]
    public void AmongLookAlikesTheOneInTheHandDecides(int held, int others, int made)
    {
        // The result follows the held thing's own entry in the tables, so swapping the roles of
        // the same two IDs changes what is made.
        Stage.Put(others, At(1, 0), At(2, 0));
        Stage.Put(held, At(-1, -1));

        DragAndSettle(At(-1, -1), At(0, 0));

        Assert.Equal(made, Assert.Single(Stage.Things).ElementID);
    }

    [Fact]
    public void OnlyEdgesJoinAGroup()
    {
        // The log at (2, 1) meets (1, 0) only at a corner, so the group counts two and nothing
        // merges.
        Stage.Put(Log1, At(-1, -1), At(1, 0), At(2, 1));

        DragAndSettle(At(-1, -1), At(0, 0));

        Assert.Equal(3, Count(Log1));
        Assert.Equal(Log1, Stage.IdAt(At(0, 0)));
    }

    [Fact]
    public void AComboGoesOnByItselfAndIsRewardedOnceAtItsEnd()
    {
        LayOutCombo();
        var merges = Listen<MergeElementEvent>();

        Player.Drag(At(-1, -1), At(0, 0));
        Player.Wait(0.9f);

        Assert.Equal([(Log1, 1), (Log2, 2), (Log3, 3)], merges.Select(static evt => (evt.ElementID, evt.DepthIndex)));
        Assert.Equal(Log4, Assert.Single(Stage.Things).ElementID);
        Assert.Single(Stage.World.GetLootOrbLayer().GetLootOrbList());
        Assert.True(Widgets.IsShown("WorldComboText"));
    }

    [Fact]
    public void AComboBeyondNineIsPraisedAllTheSame()
    {
        var first = Stage.Put(Log1, At(1, 0), At(2, 0), At(0, 0));

        // The depth of 12 is handed in, as if eleven merges had gone before. The logs already
        // touch, and the one passed is the last placed, at (0, 0).
        Stage.Elements.MergeController.CheckMerge(first, At(0, 0), 12);
        Player.Wait(0.4f);

        Assert.True(Widgets.IsShown("WorldComboText"));
    }

    [Fact]
    public void WithCombosOffTheResultStays()
    {
        PlayerManager.SettingSys.SetMergeCombo(false);
        LayOutCombo();

        DragAndSettle(At(-1, -1), At(0, 0));

        // One is made by the drop and two were laid out; with combos on, these three would merge
        // in turn.
        Assert.Equal(3, Count(Log2));
    }

    [Fact]
    public void WithOverlayMergeOnlyADropOntoATwinMerges()
    {
        PlayerManager.SettingSys.SetOverlayMerge(true);
        Stage.Put(Log1, At(-1, -1), At(1, 0), At(2, 0));

        DragAndSettle(At(-1, -1), At(0, 0));
        Assert.Equal(3, Count(Log1));

        // The first drop left the log beside its twin at (1, 0). Now it lands on the twin, and the
        // result stands on the twin's tile.
        DragAndSettle(At(0, 0), At(1, 0));
        Assert.Equal([At(1, 0)], Stage.TilesOf(Log2));
    }

    [Theory]
    [InlineData(false, 4, 1)]
    [InlineData(true, 4, 0)]
    [InlineData(true, 5, 2)]
    public void EggsHatchWorkers(bool onlyByFives, int eggs, int hatched)
    {
        PlayerManager.SettingSys.SetMergeFive(onlyByFives);
        Stage.Put(Egg, [At(-1, -1), .. Enumerable.Range(1, eggs - 1).Select(x => At(x, 0))]);

        DragAndSettle(At(-1, -1), At(0, 0));

        Assert.Equal(hatched, Stage.Workers.Count);
    }

    [Fact]
    public void LargeThingsMergeAndClearTheirPlace()
    {
        Stage.Put(House, At(-2, -2), At(2, 0), At(0, 2));
        Stage.Put(Coin, At(1, 1));

        // The house is gripped at (-1, -1), the far corner of its two by two, so a drop on (1, 1)
        // brings its anchor to (0, 0), where it touches both others. The coin has to give way.
        DragAndSettle(At(-1, -1), At(1, 1));

        Assert.Equal([At(0, 0)], Stage.TilesOf(House + 100));
        Assert.Equal((0, 1), (Count(House), Count(Coin)));
    }

    [Fact]
    public void AJarLandsBesideTheResult()
    {
        const int Dawnbell = 1001501;
        Stage.Put(Dawnbell, At(-1, -1), At(1, 0), At(2, 0));

        DragAndSettle(At(-1, -1), At(0, 0));

        Assert.Equal(Dawnbell + 100, Stage.IdAt(At(0, 0)));
        Assert.Contains(Stage.Things, static thing => thing.Kind == ElementKind.BuildJar);
    }

    [Fact]
    public void AResultWithoutRoomWaitsInAnOrb()
    {
        Stage.Put(House, At(-2, -2), At(2, 0), At(0, 2));
        var first = Stage.Elements.GetMainElement(At(-2, -2))!;
        List<ElementMainEntity> houses = [first, .. Stage.Things.Where(thing => thing != first)];
        Stage.Put(Weed, At(1, 1));

        Stage.Elements.MergeController.MergeEntity(houses, At(0, 0), 1);
        // Filling the map right after the merge call takes the tiles that the houses gave up
        // before the result is placed. With the weed on (1, 1) no square is left, so the result
        // goes into an orb.
        FillUp();
        Player.Wait(0.4f);

        Assert.Equal([House + 100], InOrbs(HomeManager.GetWorldInfo()));
        Assert.Equal(Weed, Stage.IdAt(At(1, 1)));
    }

    [Theory]
    [InlineData(Hatbox, true)]
    [InlineData(Weed, false)]
    public void AResultThatNeedsASquareShowsItAndTakesItFromWhatCanMove(int neighbour, bool isFree)
    {
        const int small = 2300301;
        const int large = 2300401;
        var held = Stage.Put(small, At(0, -1), At(1, -1), At(-2, 0));
        Stage.Put(neighbour, At(1, 1));

        Player.Carry(At(-2, 0), At(0, 0));
        var frame = held.GetComponent<SpriteRenderer>("highlight")!;
        // The result covers two by two. A hatbox on (1, 1) can be moved, so the frame shows the
        // whole square; a weed can't, so the frame stays at one tile and the result is placed
        // clear of the weed.
        Assert.Equal(isFree ? "tile-highlight-2x2" : "tile-highlight", frame.Sprite!.Name);
        Player.Drop(At(0, 0));
        Player.Wait(1.5f);

        Assert.Equal((1, 1), (Count(large), Count(neighbour)));
        Assert.Equal(isFree ? large : neighbour, Stage.IdAt(At(1, 1)));
    }
}
