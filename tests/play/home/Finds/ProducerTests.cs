/*
 * Checks things that produce other things: by taps, by themselves as time passes, or by turning
 * into a successor. Tests put a producer at At, often with its row in ConfigManager.Fission
 * changed to short times or other products, then use it, wait, look away or restart. What came out
 * is read from the tiles, the workers or the orbs. The later tests deal with the ground beneath,
 * where a producer on its own kind of stone behaves differently; FindLampstone finds such a place.
 */
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Stone;

namespace Tolvan.Play.Tests;

public sealed class ProducerTests : FindsTest
{
    private const int Hatbox = 7900001;
    private const int Egg = 7001100;
    private const int Nest = 3100201;
    private const int Mushrooms = 3100301;
    private const int Hamper = 3000201;
    private const int Spring = 3100401;
    private const int Dew = 1200301;
    private const int RevolvingBurrow = 3503001;

    [Fact]
    public void GivesAThingATapAndGoesWithTheLast()
    {
        Stage.Put(Hatbox, At);
        // The box must still stand before each of its three taps and be gone after the third.
        for (var taps = 1; taps <= 3; taps++)
        {
            Assert.Equal(Hatbox, Stage.IdAt(At));
            Use(At);
            Assert.Equal(taps, Stage.TilesOf(Egg).Count);
        }
        Assert.Equal(0, Stage.IdAt(At));
        var reports = File.ReadAllLines(Path.Combine(Player.Folders.Persistent, "analytics.log"))
            .Where(static line => line.Contains("fission_"));
        // The log has to hold three gains, one for each egg, followed by a single report of
        // another sort.
        Assert.Equal([true, true, true, false], reports.Select(static line => line.Contains("fission_gain")));
    }

    [Fact]
    public void OneSavedWhileItShrinksAwayDoesNotStayForEver()
    {
        Stage.Put(Hatbox, At);
        Use(At);
        Use(At);
        // The last tap is sent by hand and the restart follows at once, so the game is saved while
        // the box is still on its way out.
        Player.Press(TestPlayer.PlaceOf(At));
        Player.Release(TestPlayer.PlaceOf(At));
        Player.Restart();
        Player.Wait(1);
        Assert.Empty(Stage.TilesOf(Hatbox));
        Assert.Equal(3, Stage.TilesOf(Egg).Count);
    }

    [Fact]
    public void WithoutRoomATapCostsNothing()
    {
        var box = Stage.Put(Hatbox, At);
        FillCamp();
        Use(At);
        Assert.True(Says(29) && IsHeard(Configure.Audio.RefuseUri));
        // A refused tap changes neither counter: three taps left, none given.
        Assert.Equal((3, 0), (box.Info.ClickRemain, (int)box.Info.FissionCount));
    }

    /// <summary>
    /// Nothing is back after 3000 seconds and two taps after 7300, so one takes between 3000 and
    /// 3650 seconds. At that pace 90000 seconds would give more than twenty, but the nest stops at
    /// three.
    /// </summary>
    [Theory]
    [InlineData(3000, 0)]
    [InlineData(7300, 2)]
    [InlineData(90000, 3)]
    public void TapsComeBackWhileThePlayerIsAway(int seconds, int taps)
    {
        Stage.Put(Nest, At).Info.ClickRemain = 0;
        Player.Restart(seconds);
        Assert.Equal(taps, Stage.Elements.GetMainElement(At)!.Info.ClickRemain);
    }

    [Fact]
    public void WithNoTapLeftThePanelPromisesMoreInPlaceOfATap()
    {
        const string Tap = "WorldStatusUI/Content/HintGroup/Hint2";
        // With two left, the first tap keeps the hint on show and the second uses up the nest and
        // brings the text about waiting.
        Stage.Put(Nest, At).Info.ClickRemain = 2;
        Player.Tap(At);
        Player.Wait(0.5f);
        Assert.True(Widgets.IsShown(Tap));

        Player.Tap(At);
        Player.Wait(1);
        Assert.Equal(Lang.Get(7226), Widgets.Text("WorldStatusUI/Content/DescText"));
        Assert.False(Widgets.IsShown(Tap));
    }

    [Fact]
    public void ALookAwayJustBeforeATapComesBackGivesOnlyThatOne()
    {
        // Equal bounds make the interval a fixed 10 seconds.
        Change(ConfigManager.Fission[Nest], "ClickInterval", new[] { 10, 10 });
        var nest = Stage.Put(Nest, At).Info;
        nest.ClickRemain = 0;
        Player.Wait(8.5f);
        // 8.5 + 9 = 17.5 seconds bring one tap and leave 7.5 towards the next. The time before the
        // look away must not be counted twice. Four more seconds make 21.5, enough for the second.
        Player.LookAway(9);
        Assert.Equal(1, nest.ClickRemain);
        Player.Wait(4);
        Assert.Equal(2, nest.ClickRemain);
    }

    [Fact]
    public void IciclesGrowBackUntilTheLastIsTaken()
    {
        const int well = 2900501;
        const int frostRock = 3600101;
        Stage.Put(well, At).Info.ClickRemain = 1;
        Player.Restart(2500);
        Assert.Equal(2, Stage.Elements.GetMainElement(At)!.Info.ClickRemain);
        Use(At);
        Use(At);
        Assert.Equal(well, Stage.IdAt(At)); // it asks first
        // The last use waits for this answer; only then does the well turn into its rock.
        Player.Tap("WorldTapConfirmUI/Root");
        Player.Wait(0.4f);
        Assert.Equal(frostRock, Stage.IdAt(At));
    }

    [Fact]
    public void OneWhoseTimeRunsGoesWithItsLastTapAllTheSame()
    {
        const int SunnyShelf = 3507005;
        var shelf = Stage.Put(SunnyShelf, At);
        // Two taps show both sides: the shelf survives the first and goes with the second,
        // although it also has a lifetime of its own.
        shelf.Info.ClickRemain = 2;
        Use(At);
        Assert.True(shelf.IsAlive);
        Use(At);
        Assert.Equal(0, Stage.IdAt(At));
    }

    [Fact]
    public void TimeTurnsItIntoItsSuccessor()
    {
        Stage.Put(Mushrooms, At);
        // The change is due after 14400 seconds. 14390 stops just short of that, and the 11
        // seconds below carry it over.
        Player.Restart(14390);
        Assert.Equal(Mushrooms, Stage.IdAt(At));
        Player.Wait(11);
        Assert.Equal(Hamper, Stage.IdAt(At));
    }

    [Fact]
    public void ASuccessorWithoutRoomWaitsInAnOrb()
    {
        const int house = 1600101;
        // The house needs more room than the one tile the mushrooms give up. In a full camp it
        // therefore goes into an orb and the tile stays empty.
        Change(ConfigManager.Fission[Mushrooms], "NextID", house);
        Stage.Put(Mushrooms, At);
        FillCamp();
        Player.LookAway(14400);
        Assert.Equal([house], InOrbs());
        Assert.Equal(0, Stage.IdAt(At));
    }

    [Fact]
    public void MakesThingsByItselfNearbyUpToItsLimit()
    {
        Change(ConfigManager.Fission[Spring], "AutoInterval", new[] { 1, 1 });
        // The limit of two is what stops the spring at the end, since 3.5 seconds at one a second
        // would allow three.
        Change(ConfigManager.Fission[Spring], "AutoLimit", 2);
        Stage.Put(Spring, At);
        var near = At + new Vector2Int(2, 0);
        // One free tile is two steps away, the other three. Only the nearer one is filled, so the
        // limit is not yet what holds the spring back.
        FillCamp(near, At + new Vector2Int(3, 0));
        Player.Wait(3.5f);
        Assert.Equal([near], Stage.TilesOf(Dew));

        Stage.Things.FindAll(thing => thing.ElementID == Boulder).ForEach(thing => thing.PopSelf());
        Player.Wait(3.5f);
        Assert.Equal(2, Stage.TilesOf(Dew).Count);
    }

    /// <summary>Who looks away for a while isn't overrun.</summary>
    [Fact]
    public void GrumblesStayInTheirBurrowsWhileManyAreAbout()
    {
        // Two burrows at one a second could send out about 30 in 15 seconds, far beyond the eight
        // expected.
        Change(ConfigManager.Fission[RevolvingBurrow], "AutoInterval", new[] { 1, 1 });
        Stage.Put(RevolvingBurrow, At, At + Vector2Int.One);
        Player.Wait(15);
        var grumbles = Stage.Workers.FindAll(static npc => npc.IsEnemy);
        Assert.Equal(8, grumbles.Count);

        // Removing one makes room for one more, so the count returns to eight and does not pass
        // it.
        Stage.World.GetNpcLayer().PopNpc(grumbles[0]);
        Player.Wait(3);
        Assert.Equal(8, Stage.Workers.Count(static npc => npc.IsEnemy));
    }

    [Fact]
    public void OnItsOwnGroundItDrawsFromTheOtherList()
    {
        // Makes the ground at At the box's own kind, so the tap draws from ClickKindProducer and
        // gives two workers instead of an egg.
        Change(ConfigManager.Fission[Hatbox], "Kind", Stage.World.GetStoneLayer().GetStoneKind(At));
        Change(ConfigManager.Fission[Hatbox], "ClickKindProducer", WeightCalculator.Parse($"{Glim},2,1"));
        Stage.Put(Hatbox, At);
        Use(At);
        Assert.Equal([Glim, Glim], Stage.Workers.Select(worker => worker.NpcID));
    }

    [Fact]
    public void CarriedToTheGroundOfItsKindItGivesMoreAndThePanelSaysSo()
    {
        const int Dawnbell = 1001401;
        const int LongsForLampstone = 48195;
        const string Hint = "WorldStatusUI/Content/HintGroup/Home";
        var home = FindLampstone();
        var bell = Stage.Put(Dawnbell, At);
        Player.Tap(At);
        Player.Wait(1);
        Assert.False(Widgets.IsShown(Hint));
        Assert.True(Says(LongsForLampstone));

        Player.Drag(At, home);
        Player.Wait(1);
        Assert.True(Says(46500));
        Player.Tap(home);
        Player.Wait(1);

        Assert.True(Widgets.IsShown(Hint));
        // Comparing references proves that the list for the right ground is in use, not one with
        // equal contents.
        Assert.Same(ConfigManager.Fission[Dawnbell]!.CollectKindProducer, bell.Fission!.GetCollect()!.GetProducer());
    }

    [Fact]
    public void ATrumpetFlowersFanfareIsSeen()
    {
        const int Trumpet = 3511031;
        Stage.Put(Trumpet, FindLampstone());
        var front = Stage.World.GetMapLayer(WorldLayerType.ElementFront);

        // The fanfare leaves nothing on the tiles, so it is caught by name among the children of
        // the front layer while it plays.
        Player.WaitUntil(
            () => Enumerable.Range(0, front.ChildCount).Any(i => front.Child(i).Name.Contains("yodel-notes")), 15);
    }

    /// <summary>Abroad its seconds don't run; at home it wakes the land beside it, and stays.</summary>
    [Fact]
    public void ALampLightsUpOnItsOwnGroundOnly()
    {
        const int MeadowLamp = 3511011;
        const int EmberLamp = 3511013;
        const int Burning = 3511018;
        var abroad = At + new Vector2Int(2, 0);
        Stage.Put(MeadowLamp, At);
        Stage.Put(EmberLamp, abroad);

        Player.Wait(4);

        // Both lamps get the same four seconds, so the difference comes from the ground alone.
        Assert.Equal([At], Stage.TilesOf(Burning));
        Assert.Equal(EmberLamp, Stage.IdAt(abroad));
    }

    [Fact]
    public void AStatueLendsTwiceTheLightOnLampstone()
    {
        const int Statue = 4100101;
        const int Light = 210;
        var home = FindLampstone();
        var before = HomeManager.GetDragonPower();
        Stage.Elements.PushElement(Statue, At, true, false);
        // The light adds up as follows: 210 on ordinary ground, 420 on lampstone, 210 again after
        // the way back and nothing once the statue is gone.
        Assert.Equal(before + Light, HomeManager.GetDragonPower());

        Player.Drag(At, home);
        Player.Wait(1);
        Assert.Equal(before + (2 * Light), HomeManager.GetDragonPower());
        var changes = 0;
        // Registered after the move, so it counts only what the rebuild sends. Rebuilding must
        // neither add the light a second time nor announce a change.
        EventManager.Register<DragonPowerChangedEvent>(_ => changes++);
        Stage.Rebuild(static _ => { });
        Assert.Equal((before + (2 * Light), 0), (HomeManager.GetDragonPower(), changes));

        Player.Drag(home, At);
        Player.Wait(1);
        Assert.Equal(before + Light, HomeManager.GetDragonPower());

        Stage.Elements.GetMainElement(At)!.PopSelf();
        Assert.Equal(before, HomeManager.GetDragonPower());
    }

    /// <summary>
    /// Walks from At towards lower Y until the stone is of the light kind, so the camp needs such a
    /// stone in that column. If At itself were of that kind, At would be returned.
    /// </summary>
    private Vector2Int FindLampstone()
    {
        var tile = At;
        while (Stage.World.GetStoneLayer().GetStoneKind(tile) != StoneKind.Light)
            tile -= new Vector2Int(0, 1);
        return tile;
    }
}
