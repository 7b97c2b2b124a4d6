/*
 * Checks the change from one world to another and what becomes of the camp's record when a map, a
 * save or a thing in it is unusable. Tests either call the world manager directly with a record,
 * or alter data around a quit and a launch. Points or a census of things taken beforehand show
 * afterwards whether anything was lost. Errors that a test provokes are announced through
 * ExpectError before the step that raises them.
 */
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.Element.Entity;

namespace Tolvan.Play.Tests;

public class WorldLoadingTests : PlayTest
{
    private const int Level = 101;
    private const int Seed = 1001101;

    [Fact]
    public void TheOldWorldSaysGoodbyeBeforeTheNewOneComes()
    {
        var heard = new List<string>();
        EventManager.Register<PreUnloadWorldEvent>(e => Hear("leaving", e.WorldIndex));
        EventManager.Register<UnloadWorldEvent>(e => Hear("left", e.WorldIndex));
        EventManager.Register<PreLoadWorldEvent>(e => Hear("coming", e.WorldIndex));
        EventManager.Register<LoadWorldEvent>(e => Hear("come", e.WorldIndex));
        EventManager.Register<WorldStateChangedEvent>(e => Hear("changed", e.WorldIndex));

        Assert.True(WorldManager.LoadWorld(Level, null, 1));

        // The current index is already -1 when the old world reports that it has left, and already
        // 101 when the new one is announced. Listeners that ask for the current world depend on
        // this.
        Assert.Equal(
            [
                "leaving 6 in 6", "left 6 in -1", "changed 6 in -1",
                "coming 101 in 101", "come 101 in 101", "changed 101 in 101",
            ],
            heard);

        // Notes both the index the event carries and the one the manager gives at that moment, as
        // the two differ while a world is being left.
        void Hear(string what, int world) => heard.Add($"{what} {world} in {WorldManager.GetCurrentWorldIndex()}");
    }

    [Fact]
    public void GroundThatWasOnAnotherIsleGetsItsOwnLookBack()
    {
        const int FeatherIsle = 125;
        var record = HomeManager.GetWorldInfo();
        var looks = Looks();

        WorldManager.LoadWorld(FeatherIsle, null, 1);
        // Makes sure the other isle really changed the ground; otherwise equal looks at the end
        // would mean nothing.
        Assert.Contains(Looks(), look => look == "ground-feather-1");
        WorldManager.LoadWorld(Configure.Map.CAMPSITE_MAP_ID, record, 1);

        Assert.Equal(looks, Looks());

        static List<string> Looks()
        {
            var looks = new List<string>();
            // Tiles without a stone are skipped, and so are inactive edges, so an edge wrongly
            // left on adds a name and breaks the comparison.
            foreach (var tile in Stage.World.Tiles)
                if (Stage.World.GetStoneLayer().GetStone(tile) is { } stone)
                    looks.AddRange(new[] { "tl", "tr", "tt", "tb" }.Select(edge => stone.GetTransform().Find(edge)!)
                        .Where(edge => edge.IsActive).Append(stone.GetTransform())
                        .Select(part => part.Get<SpriteRenderer>()!.Sprite!.Name));
            return looks;
        }
    }

    [Fact]
    public void ARecordCanBeUsedForTheNextWorldWhileItsLastIsLoaded()
    {
        // Serves as the yardstick: a record made from the level's map alone. Things of the old
        // camp written into the reused record during the change would make the two censuses
        // differ.
        var fresh = new WorldInfo();
        fresh.InitWithMapData(WorldManager.LoadMapMetaData(Level)!);
        var record = HomeManager.GetWorldInfo();

        WorldManager.LoadWorld(Level, record, 1);

        Assert.Equal(Stage.Census(fresh), Stage.Census(record));
    }

    [Fact]
    public void WithoutItsMapNothingIsLoadedOrLostAndThePlayerIsTold()
    {
        var (world, record) = (Stage.World, HomeManager.GetWorldInfo());
        var things = Stage.Census(record);
        Player.ExpectError("map77777");

        Assert.False(WorldManager.LoadWorld(77777, record, 1));
        Player.Wait(10);

        // The failed load must leave the same world object in place, not an equal one built again.
        Assert.Same(world, Stage.World);
        Assert.Equal(6, record.WorldIndex);
        Assert.Equal(things, Stage.Census(record));
        Assert.Contains(Widgets.Shown(), item => item.Get<Label>()?.Text.Contains("can't be read") == true);
    }

    [Fact]
    public void WithoutTheCampsMapTheGameSaysSoUntilItIsLeftAndTheSaveStays()
    {
        Stage.World.AddPoint(50, null);
        Player.Wait(11); // the daily report reads the map, too
        Player.Quit();
        Player.ExpectError("Unusable map");
        Player.Launch();
        // Has to happen between the launch and the first wait: the loader then meets zeros when it
        // reads the map. This relies on the asset call handing out the same array the loader uses.
        Array.Clear(AssetManager.CreateAssetSync<RawData>(WorldHelper.GetNormalMapUri(6))!.Bytes);

        Player.Wait(10);
        Assert.Contains("can't be read", Widgets.Text("LoaderUI/Error/Message"));
        Player.Tap("LoaderUI/Error/QuitButton");

        // The points come back after the restart, so the failed session did not overwrite the
        // save.
        Player.Restart();
        Assert.Equal(50, Stage.World.GetPoint());
    }

    [Fact]
    public void WhatHasLostItsGroundWaitsInABubbleAndTheCampStays()
    {
        const int Mill = 2300401;
        Stage.World.AddPoint(50, null);
        var (records, land) = (Stage.World.GetElementLayerInfo(), Stage.World.GetMapData().StoneData);
        records.SetElementInfo(Vector2Int.Zero, new ElementInfo(Seed));
        // Looks for an empty tile whose neighbour at X + 1 has no ground, so the mill stands on
        // land only in part.
        var shore = Stage.AwakeTiles.First(tile => land.At(tile + new Vector2Int(1, 0)) < 1
            && records.ElementInfoList.At(tile) is null);
        records.SetElementInfo(shore, new ElementInfo(Mill));
        var things = Stage.Census(HomeManager.GetWorldInfo());
        Player.ExpectError("no ground");

        Player.Restart();

        Assert.Equal(50, Stage.World.GetPoint());
        // The census is unchanged although both things moved into the orb, so things in orbs are
        // counted as well.
        Assert.Equal(things, Stage.Census(HomeManager.GetWorldInfo()));
        var orb = Assert.Single(HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList);
        Assert.True(orb.Holds(Seed) && orb.Holds(Mill));
    }

    [Fact]
    public void ACampThatDoesntFitItsMapIsToldOfAndKept()
    {
        Stage.World.AddPoint(50, null);
        Player.Quit();
        var (path, info) = (Configure.ArchiveFilePath, SaveFile.Read(Configure.ArchiveFilePath)!);
        // Keeps the good save, as the file is about to be replaced by one with a 9 by 9 element
        // list.
        var whole = File.ReadAllBytes(path);
        info.Home.MainWorldInfo.ElementInfo.ElementInfoList = new ElementInfo?[9, 9];
        var codec = new ArchiveCodec(path);
        Assert.True(codec.Encode(info) && codec.Save());
        var misfit = File.ReadAllBytes(path);
        Player.ExpectError("doesn't fit the map");

        Player.Launch();
        Player.WaitUntil(static () => Widgets.IsShown("LoaderUI/Error"));
        Player.Wait(2);
        Assert.True(Widgets.IsShown("LoaderUI/Error/VersionAdvice"));
        Player.Tap("LoaderUI/Error/QuitButton");

        // Compared byte by byte: neither the launch nor the quit may write to a save that could
        // not be loaded.
        Assert.Equal(misfit, File.ReadAllBytes(path));
        File.WriteAllBytes(path, whole);
        Player.Start();
        Assert.Equal(50, Stage.World.GetPoint());
    }

    [Fact]
    public void AThingThatFailsToAwakeCostsNeitherItselfNorOthers()
    {
        const int Bush = 1001701;
        var tile = Stage.Lawn(Player);
        Stage.Put(Bush, tile);
        // One seed on each side of the bush shows that its failure stops neither the thing before
        // it nor the one after.
        Stage.Put(Seed, tile + new Vector2Int(2, 0), tile - new Vector2Int(2, 0));
        Player.Launched += Spoil;
        Player.ExpectError("can't find fission");
        Player.Restart();
        Player.Wait(2);

        // Removing the handler lets the next launch keep the bush's fission line. Spoil is a
        // static method, so this removes the very handler added above.
        Player.Launched -= Spoil;
        Player.Restart();

        // The order follows the tiles by rising X, with the bush in the middle.
        Assert.Equal([Seed, Bush, Seed], Stage.Things.Select(static thing => thing.ElementID));

        static void Spoil() => EventManager.Register<PreLoadWorldEvent>(static _ =>
            ((IDictionary<int, FissionCfgLine>)ConfigManager.Fission.GetLineList()).Remove(
                ConfigManager.Element[Bush]!.FissionID));
    }

    [Fact]
    public void FogOfAnAreaThatTheMapNoLongerHasBecomesThatOfTheMap()
    {
        var tile = Stage.World.GetFogLayer().GetChunk(1)!.BasePosition;

        // Only this one tile gets an area number the map lacks; the map's own value, 1, must
        // replace it on loading.
        Stage.Rebuild(info => info.FogInfo.FogValueList![tile.X, tile.Y] = 200);

        Assert.Equal(1, Stage.World.GetFogLayer().GetFog(tile)!.FogValue);
    }
}
