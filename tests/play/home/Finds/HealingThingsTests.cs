/*
 * Checks the ways in which dry land wakes: by blessing from a drop, by a humming stone, by a
 * fountain and by dandelion clocks. The first tests use the single dry tile of the new camp, the
 * last two load a level and clear it so that nothing else can do the waking. Success is read from
 * IsUsablePosition, which turns true once a tile is awake.
 */
using OrvoGame.Config;
using OrvoGame.World.Element;

namespace Tolvan.Play.Tests;

/// <summary>In the new camp, whose only dry tile lies under the hatbox.</summary>
public sealed class HealingThingsTests : PlayTest
{
    private const int Dewdrop = 1200101;

    private static readonly Vector2Int Dry = new(7, 25);
    private static readonly Vector2Int Beside = new(7, 26);

    [Fact]
    public void ATipTellsForAMomentWhatDryLandNeeds()
    {
        Player.Tap(Dry);
        var need = Stage.World.UnlockSys.GetUnlockBlessing(Dry);
        Assert.Equal("Unlock", Widgets.Text("WorldDeadTipsUI/Text"));
        Assert.Equal($"0 / {need}", Widgets.Text("WorldDeadTipsUI/TipsText"));
        Player.Wait(2);
        Assert.False(Widgets.IsShown("WorldDeadTipsUI"));
    }

    [Theory]
    [InlineData(ElementKind.BlessingOrb, true)]
    [InlineData(ElementKind.BlessingValue, false)]
    [InlineData(ElementKind.BlessingStuff, false)]
    public void TheyWakeTheLandAndAreUsedUp(ElementKind kind, bool needsTap)
    {
        // One thing plays all three kinds in turn. Its Params are set to exactly what the tile
        // needs, so a single drop must be enough.
        FindsTest.Change(ConfigManager.Element[Dewdrop], "Kind", kind);
        FindsTest.Change(ConfigManager.Element[Dewdrop], "Params", $"{Stage.World.UnlockSys.GetUnlockBlessing(Dry)}");
        Stage.Put(Dewdrop, Beside);
        if (needsTap)
            Player.Tap(Beside);
        Player.WaitUntil(() => Stage.Elements.IsUsablePosition(Dry));
        Assert.Equal(0, Stage.IdAt(Beside));
        Player.Wait(0.5f);
        Assert.False(Widgets.IsShown("WorldDeadTipsUI"));
    }

    [Fact]
    public void AGrownHummingStoneYodelsAndWakesWhatIsBesideIt()
    {
        const int diva = 2600901, seed = 1001101;
        var stone = Beside - new Vector2Int(1, 0);
        // The stone stands at (6, 26) with seeds at (6, 25) and (6, 27), which leaves the dry tile
        // (7, 25) diagonally next to it.
        Stage.Put(seed, stone - new Vector2Int(0, 1), stone + new Vector2Int(0, 1));
        Stage.Put(diva, stone);
        // Long frames keep a wait of up to 300 seconds down to some 3000 steps.
        Player.FrameSeconds = 0.1f;
        Player.WaitUntil(() => Stage.Elements.IsUsablePosition(Dry), 300);
    }

    [Fact]
    public void ARunningFountainWakesTheShoreItIsCarriedTo()
    {
        const int fountain = 3508001;
        Stage.Level(Player, 116);
        Stage.Things.ForEach(static thing => thing.PopSelf());
        // Copied before anything wakes, since the tiles have to be compared with their state at
        // the start.
        Vector2Int[] asleep = [.. Stage.World.UnlockSys.GetAllDeadList()];
        Stage.Put(fountain, new Vector2Int(6, 4));

        Player.FrameSeconds = 0.1f;
        Player.Wait(55);

        var awake = asleep.Where(Stage.Elements.IsUsablePosition).ToList();
        // The count may vary a little, but the tiles must lie in the rows below the fountain's
        // starting place at Y 4.
        Assert.InRange(awake.Count, 4, 6);
        Assert.All(awake, static tile => Assert.InRange(tile.Y, 0, 3));
    }

    [Fact]
    public void DandelionClocksWakeAWholeFieldOnceTheFirstOneBlows()
    {
        const int clock = 3501003;
        Stage.Level(Player, 5);
        Stage.Things.ForEach(static thing => thing.PopSelf());
        Vector2Int[] asleep = [.. Stage.World.UnlockSys.GetAllDeadList()];
        // A clock on every second sleeping tile: with five tiles these are the ones at index 0, 2
        // and 4. Waking index 0 by hand must set off the rest.
        Stage.Put(clock, [.. asleep.Where(static (_, i) => i % 2 == 0)]);

        Stage.World.UnlockSys.UnlockPosition(asleep[0]);

        Player.WaitUntil(() => Array.TrueForAll(asleep, Stage.Elements.IsUsablePosition));
        Assert.Empty(Stage.TilesOf(clock));
    }
}
