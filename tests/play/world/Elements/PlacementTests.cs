/*
 * Checks how things find room on the map, what happens when there is none, and how things count
 * towards dragon power. What fits is placed, and what doesn't can go into a loot orb, which the
 * tests read back from the world's record. To make room scarce, tests fill the map with FillUp and
 * sometimes free chosen tiles afterwards. Wake builds a thing with dragon power by hand where a
 * test has to decide whether it counts as new.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace Tolvan.Play.Tests.Elements;

public sealed class PlacementTests : ElementTest
{
    [Fact]
    public void TheSearchTriesTheTilesStraightAcrossFirstAndEachOfThem()
    {
        Stage.Put(Hatbox, At(0, 0), At(0, 1), At(0, -1));

        // One search shows just one of the two equally near tiles, so it is repeated until both
        // should have turned up. A diagonal tile among the results would fail the check.
        var found = Enumerable.Range(0, 60)
            .Select(_ => Stage.Elements.Locater.FindRoom(At(0, 0), Vector2Int.One)!.Value);

        Assert.Equal([At(-1, 0), At(1, 0)], found.Distinct().OrderBy(static tile => tile.X));
    }

    [Fact]
    public void WhatTakesNoTileIsMadeWithoutAnError()
    {
        // With a size of zero the thing is made and handed back but stands on no tile, so Count,
        // which goes by tiles, finds none.
        FindsTest.Change(ConfigManager.Element[Log1], "Size", Vector2Int.Zero);
        Assert.NotNull(Stage.Elements.PushElement(Log1, At(0, 0), true, false));
        Player.Step();
        Assert.Equal(0, Count(Log1));
    }

    [Fact]
    public void WhatFindsNoRoomSharesOneOrb()
    {
        Stage.Put(Coin, At(0, 0), At(3, 3));
        FillUp();
        // Done after the fill, so that exactly two single tiles are open, far apart from each
        // other.
        Stage.Elements.Matcher.WithID(Coin).ForEach(static coin => coin.PopSelf());

        // The list holds pairs of an ID and a count: one house and three logs. The house finds no
        // square, two logs take the open tiles, and the third joins the house in the orb.
        var placed = Stage.Elements.PushElementList([House, 1, Log1, 3], At(0, 0), isNew: true, canOrb: true);

        Assert.Equal([At(0, 0), At(3, 3)], placed.Select(static thing => thing.Location.Position));
        Assert.Single(Stage.World.GetLootOrbLayer().GetLootOrbList());
        Assert.Equal([House, Log1], InOrbs(HomeManager.GetWorldInfo()));
    }

    [Fact]
    public void OnFullLandAPresentMakesRoomForTheFirstThingInIt()
    {
        const int gift = 9000000;
        const int hamper = 3000201;
        Stage.Put(gift, At(0, 0));
        FillUp();

        Player.Tap(At(0, 0));

        // On full land the gift's own tile is the one that opens up, so the first thing out of it
        // must stand there and not wait in an orb.
        Assert.Equal(hamper, Stage.IdAt(At(0, 0)));
        Assert.DoesNotContain(hamper, InOrbs(HomeManager.GetWorldInfo()));
        Assert.Equal(0, Count(gift));
    }

    [Fact]
    public void NothingIsEverPutOverAnotherThing()
    {
        var house = Stage.Put(House, At(0, 0));

        var log = Stage.Put(Log1, At(1, 1));
        // Detached first, so that the refusal below is due to the house, which covers (0, 0) to
        // (1, 1), and not to the log still having a place.
        Stage.Elements.DetachElement(log);

        Assert.NotEqual(At(1, 1), log.Location.Position);
        Assert.False(Stage.Elements.AttachElement(log, new WorldLocation(At(1, 0))));
        house.Location.Foreach(tile => Assert.Same(house, Stage.Elements.GetMainElement(tile)));
    }

    [Fact]
    public void TheNameOfANewBuildingStandsOverItsMiddle()
    {
        var house = Stage.Put(House, At(0, 0));
        var front = Stage.Elements.GetMapLayer(WorldLayerType.ElementFront)!;
        var name = Enumerable.Range(0, front.ChildCount).Select(front.Child).Single(static item => item.Get<Label>() is not null);
        Assert.Equal(house.Middle.X, name.Position.X, 0.1f);
    }

    [Fact]
    public void TheViewGoesToWhereANewThingHasRoom()
    {
        // Leaves (1, 0) as the only free tile straight beside the middle.
        Stage.Put(Hatbox, At(0, 0), At(0, 1), At(0, -1), At(-1, 0));

        Assert.Equal(At(1, 0), MiscHelper.FindPositionOnGetNewItem(Vector2Int.One));
        Player.Wait(0.6f);

        Assert.Equal(At(1, 0), Stage.World.GetScreenCenterTileIndex());
    }

    [Fact]
    public void WhoseTilesAreTakenKeepsItsRecordInTheBubble()
    {
        Stage.Put(Coin, At(0, 0));
        FillUp();
        var house = new ElementInfo(House);

        Stage.Elements.PushElementAbsolute(house, At(0, 0), false, false);

        var orb = Assert.Single(Stage.World.GetLootOrbLayer().GetLootOrbList());
        // Asks for the very same record, since a new one with the same ID would have lost whatever
        // the old one held.
        Assert.Same(house, orb.Info.ItemList[0].ElementInfo);
    }

    [Fact]
    public void BadOrdersAreLoggedAndPlaceNothing()
    {
        Player.ExpectError("PushElement : 1234567 Null");
        Player.ExpectError("PushElementList Params Invalid");

        Stage.Elements.PushElement(1234567, At(0, 0), true, true);
        // Coin has no count after it. The whole list is refused, so the two logs before it aren't
        // placed either.
        Stage.Elements.PushElementList([Log1, 2, Coin], At(0, 0), true, true);

        Assert.Empty(Stage.Things);
    }

    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 0)]
    public void AThingTakesAwayOnlyTheDragonPowerThatItAdded(bool isNew, int added)
    {
        var before = HomeManager.GetDragonPower();
        var info = new ElementInfo(Hatbox);
        Wake(info, isNew).Dispose();
        Assert.Equal(before + added, HomeManager.GetDragonPower());
        // The record outlives a restart, and with it whether it ever added power. Removing the
        // thing then takes back 5 or nothing, which ends at the starting value in both cases.
        HomeManager.GetWorldInfo().ElementInfo.SetElementInfo(At(0, 0), info);

        Player.Restart();
        Wake(Stage.Elements.GetMainElement(At(0, 0))!.Info, isNew: false).PopSelf();

        Assert.Equal(before, HomeManager.GetDragonPower());
    }

    [Fact]
    public void FirefliesLendMoreLightTogether()
    {
        const int jar = 3505025;
        var before = HomeManager.GetDragonPower();
        foreach (var tile in new[] { At(0, 0), At(1, 0), At(3, 0) })
            Stage.Elements.PushElement(jar, tile, true, false);
        Assert.Equal(before + 30, HomeManager.GetDragonPower());

        // Brings the third jar up to the other two. Apart they lend 10 each, 30 in all; the one
        // that they make lends 40.
        Player.Drag(At(3, 0), At(2, 0));
        Player.Wait(1);

        Assert.Equal((jar + 1, before + 40), (Stage.IdAt(At(2, 0)), HomeManager.GetDragonPower()));
    }

    [Fact]
    public void WhatHasLostItsGroundLendsNoMoreLightThanBefore()
    {
        const int jar = 3505025;
        var record = Stage.Elements.PushElement(jar, At(0, 0), true, false)!.Info;
        var light = HomeManager.GetDragonPower();
        Player.ExpectError("no ground");
        Stage.Rebuild(camp =>
        {
            camp.ElementInfo.SetElementInfo(At(0, 0), null);
            // Vector2Int.Zero is not At(0, 0): it has no ground, so the record stranded there ends
            // up in an orb. Clicking the orb places the jar again and must not add its light a
            // second time.
            camp.ElementInfo.SetElementInfo(Vector2Int.Zero, record);
        });

        Stage.World.GetLootOrbLayer().GetLootOrbList()[0].OnClick();

        Assert.Equal((1, light), (Count(jar), HomeManager.GetDragonPower()));
    }

    [Fact]
    public void InALevelAThingLendsNoDragonPower()
    {
        Stage.Level(Player, 1);
        Wake(new ElementInfo(Hatbox), isNew: true).Dispose();
        Assert.Equal(0, HomeManager.GetDragonPower());
    }

    /// <summary>
    /// Goes round the usual placing and gives the thing a power of 5, which unlocking adds only if
    /// it is new. Dispose leaves the added power in place, while PopSelf takes it back.
    /// </summary>
    private ElementDragonPowerEntity Wake(ElementInfo info, bool isNew)
    {
        var template = AssetManager.CreateTemplateSync(Configure.World.BaseElementUri)!;
        var location = new WorldLocation(At(1, 0));
        var thing = new ElementDragonPowerEntity("Idol", template, Stage.Elements, info, location, 5);
        thing.SetUnlockState(true, isNew, fromMerge: true);
        return thing;
    }
}
