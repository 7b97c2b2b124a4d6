/*
 * Writes saves while things are lifted, pushed aside or merging, and checks that nothing is
 * missing from them or in them twice. Save writes the file and reads it back, and WorthOf turns
 * that record into one number by way of the Worth table. A merge of three leaves the number as it
 * was, so it can be compared from frame to frame. SaveInEveryFrameOfDrag does so for a single
 * drag; the test with random moves adds Absorbed to even out merges of other sizes.
 */
using OrvoGame.Config;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace Tolvan.Play.Tests.Elements;

/// <summary>Whenever a save is written, it holds everything once.</summary>
public sealed class SaveInMotionTests : ElementTest
{
    /// <summary>
    /// Orbs with this name are left out of the sum, because a combo's reward comes on top of what
    /// was laid out.
    /// </summary>
    private const int ComboOrbName = 534;

    /// <summary>Three of a kind are worth as much as the one that they make.</summary>
    private static readonly Dictionary<int, int> Worth = new()
    {
        [Log1] = 1, [Log2] = 3, [Log3] = 9, [Log4] = 27, [Coin] = 100, [House] = 1000, [House + 100] = 3000,
        [Hatbox] = 10000,
    };

    [Fact]
    public void InEveryFrameOfACombo()
    {
        LayOutCombo();
        // Lies on the drop tile, so it is pushed aside as the combo starts. The worth is 3 × 1 + 2
        // × 3 + 2 × 9 + 100 = 127, the same as a Log4 and a coin.
        Stage.Put(Coin, At(0, 0));

        SaveInEveryFrameOfDrag(At(-1, -1), At(0, 0));

        Assert.Equal((1, 1), (Count(Log4), Count(Coin)));
    }

    [Fact]
    public void InEveryFrameOfASwap()
    {
        Stage.Put(House, At(-2, -1));
        // Both coins lie within the two by two where the house comes down, so both have to move.
        Stage.Put(Coin, At(0, 0), At(1, 1));

        SaveInEveryFrameOfDrag(At(-2, -1), At(0, 0));

        Assert.Equal([At(0, 0)], Stage.TilesOf(House));
    }

    [Fact]
    public void WhenWhatIsPushedAsideTakesTheTileOfAMergedThing()
    {
        Stage.Put(Log1, At(-1, -1), At(1, 0), At(2, 0));
        Stage.Put(Coin, At(0, 0));
        // On a full map the coin can only go where a merging log gives up its tile.
        FillUp();

        SaveInEveryFrameOfDrag(At(-1, -1), At(0, 0));

        Assert.Equal((Log2, Coin), (Stage.IdAt(At(0, 0)), Stage.IdAt(At(1, 0))));
    }

    [Fact]
    public void WhenAMergedThingFitsNowhereAnyMore()
    {
        Stage.Put(House, At(1, -3), At(2, 0), At(0, 2));
        FillUp();

        SaveInEveryFrameOfDrag(At(1, -3), At(0, 0));

        Assert.Equal([At(0, 0)], Stage.TilesOf(House + 100));
        Assert.Empty(InOrbs(Save()));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(14)]
    [InlineData(22)]
    public void QuittingInAComboLosesNothing(int frames)
    {
        LayOutCombo();
        Stage.Put(Coin, At(0, 0));
        var worth = WorthOf(Save());
        Player.Drag(At(-1, -1), At(0, 0));
        Player.Step(frames);

        Player.Restart();

        // Counts just what stands on the map, so nothing may be left waiting in an orb after the
        // restart.
        Assert.Equal(worth, Stage.Things.Sum(static thing => Worth[thing.ElementID]));
    }

    [Fact]
    public void InHastyPlayOnACrowdedLawn()
    {
        // The fixed seed makes each run play the same moves.
        var random = new Random(8);
        Vector2Int Anywhere() => At(random.Next(-1, 2), random.Next(-2, 3));
        var merges = Listen<MergeElementEvent>();
        for (var round = 0; round < 8; round++)
        {
            Stage.Things.ForEach(static thing => thing.PopSelf());
            Stage.Elements.PushElementList([House, 1], At(0, -3), false, false);
            for (var i = 0; i < 14; i++)
                Stage.Elements.PushElement(random.Next(3) == 0 ? Log2 : Log1, At(0, 0), false, false);
            Player.LookAt(At(0, 0));
            var worth = WorthOf(Save());
            for (var move = 0; move < 25; move++)
            {
                Stage.World.GetLootOrbLayer().GetLootOrbList().ForEach(Stage.World.GetLootOrbLayer().PopLootOrb);
                var (from, to) = (Anywhere(), Anywhere());
                if (from != to && Stage.Elements.GetMainElement(from)?.Actor.CanDrag() == true)
                    Player.Drag(TestPlayer.PlaceOf(from), TestPlayer.PlaceOf(to), random.Next(1, 4));
                // Waits eleven frames at most, or none, so the next drag can begin while things
                // are still moving.
                Player.Step(random.Next(12));
                // Five Log1, worth 5, make two Log2, worth 6; Absorbed gives -1 for that and
                // cancels the gain.
                Assert.Equal(worth, WorthOf(Save()) + Absorbed(merges));
            }

            Player.Wait(1.5f);
            Assert.All(Stage.Things, static thing => Assert.True(thing.IsAttachLayer));
            Assert.Equal(worth, WorthOf(Save()) + Absorbed(merges));
            Assert.NotEmpty(merges);
            merges.Clear();
        }
    }

    /// <summary>Fives gain and sixes lose.</summary>
    private static int Absorbed(List<MergeElementEvent> merges) => merges.Sum(
        static merge => merge.MergeList.Count * Worth[merge.ElementID] - merge.MergeResultList.Sum(id => Worth[id]));

    private static WorldInfo Save()
    {
        // Saving in the middle of a motion must not change the running game, so its cells are
        // compared before and after.
        var cells = Stage.Elements.GetElementList().Clone();
        PlayerManager.ArchiveSys.SaveArchive();
        Assert.Equal(cells, Stage.Elements.GetElementList());
        return SaveFile.Read()!.Home.MainWorldInfo;
    }

    private static int WorthOf(WorldInfo saved)
    {
        var covered = new HashSet<Vector2Int>();
        var worth = 0;
        foreach (var anchor in Stage.World.Tiles)
        {
            if (saved.ElementInfo.ElementInfoList.At(anchor) is not { } thing)
                continue;
            // An ID without an entry in Worth throws here, so whatever a test lays out or makes
            // needs one. A house adds its 1000 once, though it covers four tiles.
            worth += Worth[thing.ElementID];
            foreach (var tile in new TileWalk(anchor, ConfigManager.Element[thing.ElementID]!.Size))
                Assert.True(covered.Add(tile), $"Two things are saved on {tile}.");
        }

        // This changes the record that was passed in, so don't hand over the one that the game is
        // using.
        saved.LootOrbInfo.LootOrbInfoList.RemoveAll(static orb => orb.NameID == ComboOrbName);
        return worth + InOrbs(saved).Sum(static id => Worth[id]);
    }

    private void SaveInEveryFrameOfDrag(Vector2Int from, Vector2Int to)
    {
        // Taken before the press. A layout that merges five would raise the worth and fail, so use
        // groups of three here.
        var worth = WorthOf(Save());
        var (begin, end) = (TestPlayer.PlaceOf(from), TestPlayer.PlaceOf(to));
        List<Action> frames =
        [
            () => Player.Press(begin),
            () => Player.Move(begin, (begin + end) / 2, 1),
            () => Player.Move(begin, end, 1),
            () => Player.Release(end),
            .. Enumerable.Repeat(() => Player.Step(), 52),
        ];
        foreach (var frame in frames)
        {
            frame();
            Assert.Equal(worth, WorthOf(Save()));
        }
    }
}
