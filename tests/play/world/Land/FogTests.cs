/*
 * Plays a running camp to check how fog areas open, what they hide and what opening them costs or
 * requires. A test usually takes an area from the fog layer, opens it with Unlock or a player's
 * action, lets game time pass, then compares the world with the map's own data. TilesOf supplies
 * that map side and AssertOpen makes the comparison, often a second time after a restart to show
 * that the result was saved. Opening takes time, so a check made without waiting would meet a
 * half-open area.
 */
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.DataHandler.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Fog;

namespace Tolvan.Play.Tests;

public class FogTests : PlayTest
{
    /// <summary>
    /// Evaluated at each use, so after a restart or rebuild a test asks the world Stage holds now
    /// instead of a layer kept from before.
    /// </summary>
    private static FogLayer Fog => Stage.World.GetFogLayer();

    [Fact]
    public void AnAreaOpensOnceWithAllItHidesAndStaysOpen()
    {
        // The chunk is kept in a variable because the layer returns null for area 1 once it is
        // open, and Unlock has to be called once more after that.
        var (chunk, tiles) = (Fog.GetChunk(1)!, TilesOf(1));
        var (begun, ended, cleared) = (0, 0, new List<Vector2Int>());
        EventManager.Register<UnlockFogChunkBeginEvent>(_ => begun++);
        EventManager.Register<UnlockFogChunkEndEvent>(_ => ended++);
        EventManager.Register<UnlockFogEvent>(e => cleared.Add(e.Position));

        // Unlock is called at the start, in the middle and after the end; the begin and end events
        // must still come once each. The wait grows with the area: 10 tiles give 2.3 seconds.
        chunk.Unlock(false);
        Player.Wait(0.3f);
        chunk.Unlock(false);
        Player.Wait(tiles.Count * 0.13f + 1);
        chunk.Unlock(false);

        Assert.Equal((1, 1), (begun, ended));
        // List equality includes order and repeats, so each tile must be cleared once, in the
        // order TilesOf yields.
        Assert.Equal(tiles, cleared);
        AssertOpen(1, tiles);
        Player.Restart();
        AssertOpen(1, tiles);
    }

    [Fact]
    public void ATapOnTheMistOfAReadyAreaNeitherLiftsItNorReachesTheChosenWorker()
    {
        var area = Fog.GetChunk(1)!;
        HomeManager.AddDragonPower(area.GetUnlockDragon());
        var worker = Stage.Hatch(1011, Stage.World.BeginPos);
        Stage.World.GetNpcLayer().SetFocusNpc(worker);
        // The tile farthest from the base position is tapped, so that the tap meets plain mist and
        // not the base itself.
        var mist = TilesOf(1).MaxBy(tile => Vector2.Distance(tile, area.BasePosition));

        Player.Tap(mist);
        Player.Wait(1);

        Assert.True(area.IsReady);
        Assert.Equal(worker, Stage.World.GetNpcLayer().GetFocusNpc());
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.9f)]
    [InlineData(1.3f)]
    public void AnOpeningCutShortCanBeFinishedLater(float seconds)
    {
        var tiles = TilesOf(1);
        // Each duration stops the opening at a different moment. The restart must bring back the
        // area with its UI, and a second Unlock has to finish the job.
        Fog.GetChunk(1)!.Unlock(false);
        Player.Wait(seconds);

        Player.Restart();
        Assert.NotNull(Fog.GetChunk(1)!.GetChunkUI());
        Fog.GetChunk(1)!.Unlock(false);
        Player.Wait(4);

        AssertOpen(1, tiles);
    }

    [Fact]
    public void ALargeThingLeftHalfInTheFogWakesWithTheRest()
    {
        Stage.OpenCamp(keepThings: true);
        var house = Stage.Things.First(thing => thing.Location.Size == new Vector2Int(2, 2)).Location.Position;
        // Only the tile one step along both axes is fogged: for a house at (10, 12) that is (11,
        // 13). One covered tile out of four is enough to keep the whole house asleep.
        Stage.Rebuild(info => info.FogInfo.FogValueList![house.X + 1, house.Y + 1] = 1);
        Assert.False(Stage.Elements.GetMainElement(house)!.IsUnlocked);

        Fog.GetChunk(1)!.Unlock(false);
        Player.Wait(1);

        Assert.True(Stage.Elements.GetMainElement(house)!.IsUnlocked);
    }

    [Fact]
    public void OverAHedgeItsThingsCanBeSeenAndItsKeyIsOnlyLent()
    {
        Stage.Level(Player, 142);
        // A hedge is recognised by its base position lying outside the fog, which leaves a place
        // to drop the key.
        var hedge = Fog.GetChunkList().First(static chunk => !Stage.World.IsFogPosition(chunk.BasePosition));
        var key = hedge.WantedID;
        var inside = TilesOf(hedge.GetRealFogValue())
            .ToDictionary(static tile => tile, static tile => Stage.World.GetMapData().ElementData.At(tile));
        // Without at least one hidden thing the comparisons below would hold for an empty area and
        // prove nothing.
        Assert.Contains(inside.Values, static id => id != 0);
        Assert.All(inside, static thing => Assert.Equal(thing.Value != 0, Fog.GetFog(thing.Key)!.IsActive("inside")));
        Assert.All(inside, static thing => Assert.Equal(0, Stage.IdAt(thing.Key)));

        Player.Drag(Stage.TilesOf(key)[0], hedge.BasePosition);
        Player.Wait(8);

        Assert.Null(Fog.GetChunk(hedge.GetRealFogValue()));
        Assert.All(inside, static thing => Assert.Equal(thing.Value, Stage.IdAt(thing.Key)));
        // The dragged thing still stands where it was dropped, so opening did not use it up.
        Assert.Equal(key, Stage.IdAt(hedge.BasePosition));
    }

    [Fact]
    public void CloudsAndStonesComeBackFromTheirPoolsLikeNew()
    {
        // The snapshot is compared as text after all areas were opened and the camp reset, so a
        // tint, offset or material left on a reused object shows up as a difference.
        var before = Looks();
        Fog.UnlockAllChunkDebug();
        Player.Wait(1.2f);

        Stage.Rebuild(info => info.Reset());
        Player.Wait(1);

        Assert.Equal(before, Looks());
    }

    [Fact]
    public void AnAreaBeyondTheTableAsksForItsLastRow()
    {
        var paid = Fog.GetChunk(255)!;
        var file = new ArchiveWriteStream();
        // Fields are written in the order the metadata reads them. With a table of 30 rows the
        // number written is 35, and the Dragon value expected is that of row 30.
        file.WriteInt32(ConfigManager.Exp.LineCount + 5);
        file.WriteString("");
        file.WriteVector2Int(Vector2Int.Zero);
        file.WriteInt8((byte)FogChunkType.Normal);

        var beyond = new FogChunk(Fog, new MapFogMetaData(new(file.GetRawBuffer())));

        Assert.Equal(ConfigManager.Exp[ConfigManager.Exp.LineCount]!.Dragon, beyond.GetUnlockDragon());
        Assert.Equal((5, 9), (paid.GetFogValue(), paid.GetUnlockDragon()));
        Assert.False(beyond.CanUnlock());
    }

    [Fact]
    public void StarsAreSoldForTwentyGemsEachOrNotAtAll()
    {
        var gems = PlayerManager.GetCurrency(CurrencyType.Gem);
        // Integer division plus one always asks for more than the gems can pay: 50 gems give 3
        // stars, which cost 60. The exact balance below also shows that the refusal took nothing.
        Assert.False(WorldFogDataHandler.BuyStar(gems / 20 + 1, 7));
        Assert.True(WorldFogDataHandler.BuyStar(2, 7));
        Assert.Equal((gems - 40, 2), (PlayerManager.GetCurrency(CurrencyType.Gem), HomeManager.GetStarCount()));
    }

    [Fact]
    public void KeysReachAnAreaAndPointToTheNext()
    {
        PlayerManager.GetHomeInfo().Key.Count = 4;
        // With a count of 4, area 4 is reached, area 5 is only marked as next, and area 6 is
        // neither.
        Assert.Equal(
            [(true, true), (false, true), (false, false)],
            new[] { 4, 5, 6 }.Select(static id => Fog.GetChunk(id)!)
                .Select(static chunk => (chunk.BecomeUnlock(), chunk.NextLocked())));
        Assert.Equal([253, 254, 255], Fog.GetChunkList().Where(static chunk => chunk.IsFogPaid())
            .Select(static chunk => chunk.GetRealFogValue()).Order());
    }

    [Fact]
    public void BoxesGrowWithTheFreeAreasOfTheCamp()
    {
        var boxes = BoxWeightCalculator.Parse("7,2,1|8,2,1|9,3,1")!;
        Assert.Equal([7], Drawn());

        // Area 255 is a paid one, as the test above shows, so this opens one free and one paid
        // area.
        Fog.GetChunk(1)!.Unlock(false);
        Fog.GetChunk(255)!.Unlock(false);
        Player.Wait(4);
        Assert.Equal([7, 8], Drawn());

        HomeManager.LeaveHome();
        Assert.Equal([7, 8, 9], Drawn());

        // A hundred draws reduced to distinct, sorted IDs show which boxes can come up, regardless
        // of how often. The query is lazy and draws anew for each assertion.
        IEnumerable<int> Drawn() => Enumerable.Range(0, 100).Select(_ => boxes.Calculate()!.ID).Distinct().Order();
    }

    /// <summary>
    /// Reads the map and not the live fog, so the answer is the same before and after opening. The
    /// two-dimensional array is walked with Y running fastest.
    /// </summary>
    private static List<Vector2Int> TilesOf(int area) =>
    [
        .. Stage.World.GetMapData().PropertyData.Cast<MapPropertyMetaData>()
            .Where(tile => tile.FogValue == area).Select(tile => tile.Location),
    ];

    private static void AssertOpen(int area, List<Vector2Int> tiles)
    {
        Assert.Null(Fog.GetChunk(area));
        Assert.All(tiles, tile =>
        {
            Assert.Null(Fog.GetFog(tile));
            var hidden = Stage.World.GetMapData().ElementData.At(tile);
            // SingleOrDefault throws if two things claim the same tile, so duplicates fail here
            // too.
            var thing = Stage.Things.SingleOrDefault(thing => thing.Location.Position == tile);
            Assert.Equal(WorldHelper.IsElement(hidden) ? hidden : null, thing?.ElementID);
            var isDead = !Stage.World.UnlockSys.IsAwakePosition(tile);
            // A dead tile must be listed exactly once and an awake one not at all; a plain
            // Contains would miss a double entry.
            Assert.Equal(isDead ? 1 : 0, Stage.World.UnlockSys.GetAllDeadList().Count(dead => dead == tile));
        });
    }

    /// <summary>Place, tint and material of every ground and cloud.</summary>
    private static List<string> Looks()
    {
        var looks = new List<string>();
        foreach (var tile in Stage.World.Tiles)
        {
            // Each tile adds two entries even where ground or cloud is missing, as nulls print as
            // blanks. Both lists therefore stay aligned and a lost cloud counts as a difference.
            var ground = Stage.World.GetStoneLayer().GetStone(tile)?.GetComponent<SpriteRenderer>();
            foreach (var picture in new[] { ground, Fog.GetFog(tile)?.GetComponent<SpriteRenderer>("base") })
                looks.Add($"{tile} {picture?.Object.Position} {picture?.Color} {picture?.Material?.Name}");
        }
        return looks;
    }
}
