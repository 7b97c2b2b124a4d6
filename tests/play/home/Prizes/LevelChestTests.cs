/*
 * Follows level chests from their slot through unlocking, by time or for gems, to the camp's orbs.
 * Tests place chests with GiveChests, work the entrance panel by taps, and compare the widgets
 * with Chests, Gems and SentHome from the base class. Time passes in several ways, in play,
 * minimised or closed, and must count the same in each. Many cases repeat a click quickly, since
 * one press may change what lies under the next.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Data.Instruction;
using OrvoGame.Level;
using OrvoGame.Player;

namespace Tolvan.Play.Tests.Prizes;

/// <summary>A basket takes three minutes, a hamper six hours or 15 gems.</summary>
public sealed class LevelChestTests : PrizeTest
{
    private const string Entrance = "LevelChestEntranceUI/Content";
    private const string Offer = "LevelChestUnlockUI";

    [Fact]
    public void AChestOpensWhileTheGameIsClosedAndGoesHomeOnce()
    {
        GiveChests(2);
        Press(Entrance);
        Assert.Equal(1, Widgets.Get(Place(0, "Progress")).Get<Slider>()!.Value);
        PressTwiceAtOnce(Place(0, "ConfirmButton"));

        // 16200 of the hamper's 21600 seconds are three quarters, the 0.75 on the slider below.
        // The 5400 seconds of the next restart complete it.
        Player.Restart(secondsAway: 16200);
        Press(Entrance);
        Assert.Equal(0.75, Widgets.Get(Place(0, "Progress")).Get<Slider>()!.Value, 0.01);

        Player.Restart(secondsAway: 5400);
        Press(Entrance);
        PressTwiceAtOnce(Place(0, "ConfirmButton"));
        Assert.Equal("Sent to your home island", Widgets.Text("ToastUI/Value"));
        Assert.True(Widgets.IsShown("MyLevelChestItem0/EmptyGraphic"));
        Assert.False(Widgets.IsShown(Entrance + "/ChestImage/orb_0"));

        Player.Restart();
        // Two clicks at once on the finished chest must send one hamper, and the restart must not
        // send it again. The three idle slots show that its place is free.
        Assert.Equal([Hamper], SentHome);
        Assert.Equal(3, Chests.GetIdleChestCount());
    }

    [Fact]
    public void EverySecondCountsOnceInTheCampMinimisedAndThroughACrash()
    {
        GiveChests(2);
        Chests.Items[0].UnLock();
        var start = Player.Clock.UtcNow;

        Press("NavigationUI/NavCamp");
        Player.Wait(10);
        Player.LookAway(600);
        Player.Restart(secondsAway: 900);
        Gems++;
        Player.Step(2);
        // Without a save on leaving, the next restart acts like a crash, and the time since the
        // last save must still be counted.
        PlayerManager.ArchiveSys.SetSkipArchive();
        Player.Restart(secondsAway: 300);

        // The expected rest comes from the clock, so the short waits of the taps are included. The
        // tolerance of 5 seconds is half of the shortest span, the 10 seconds in the camp, so
        // leaving out or doubling any span shows.
        Assert.Equal(21600 - (Player.Clock.UtcNow - start).TotalSeconds, Chests.Items[0].RemainTime, 5.0);
    }

    [Fact]
    public void ADoubleClickOnThePriceOnlyAsks()
    {
        GiveChests(1, 1);
        Chests.Items[1].UnLock();
        Gems = 6;
        Press(Entrance);

        // The first click opens the offer; the second must not reach its buy button and spend the
        // gems.
        Player.DoubleClick(Place(1, "BuyButton"));

        Assert.Equal((true, 6), (Widgets.IsShown(Offer), Gems));
    }

    [Fact]
    public void ADoubleClickOnAFreeUnlockAsksForNoGems()
    {
        GiveChests(1);
        Press(Entrance);

        // After the first click the chest is unlocking, and a second one taken as a new press
        // could bring up the offer to finish it for gems.
        Player.DoubleClick(Place(0, "ConfirmButton"));

        Assert.Equal((LevelChestStatus.UnLocking, false), (Chests.Items[0].Status, Widgets.IsShown(Offer)));
    }

    [Fact]
    public void ASecondChestOpensOnlyForGems()
    {
        var collected = 0;
        EventManager.Register<CollectLevelChestEvent>(_ => collected++);
        GiveChests(1, 2);
        // One gem short of the hamper's 15, so the first purchase must change nothing and leave
        // the offer open for the second.
        Gems = 14;
        Press(Entrance);
        Press(Place(0, "ConfirmButton"));
        // The basket in slot 0 is already unlocking, so this press brings the offer instead of
        // starting a second countdown.
        Press(Place(1, "ConfirmButton"));

        Press(Offer + "/Dialog/BuyButton");
        Assert.Equal((LevelChestStatus.Lock, 14), (Chests.Items[1].Status, Gems));

        Gems = 15;
        Press(Offer + "/Dialog/BuyButton");
        Press(Place(1, "ConfirmButton"));
        Assert.Equal([Hamper], SentHome);
        Assert.Equal((LevelChestStatus.UnLocking, 0, 1), (Chests.Items[0].Status, Gems, collected));
    }

    [Fact]
    public void TheOfferEndsWhenTheChestOpensByItself()
    {
        GiveChests(2);
        Chests.Items[0].UnLock();
        // 5 seconds remain of 21600. The two presses use about 1.2 of them, so the offer is still
        // up when checked, and the wait of 5 runs past the end.
        Chests.TickSec(21595);
        Press(Entrance);
        Press(Place(0, "BuyButton"));
        Assert.True(Widgets.IsShown(Offer));

        Player.Wait(5);

        Assert.False(Widgets.IsShown(Offer));
        Assert.Equal("Open", Widgets.Text(Place(0, "ConfirmButton/Text")));
    }

    [Fact]
    public void TheEntranceComesWithItsFeature()
    {
        PlayerManager.GetInfo().InstructionData.SetCapacityState(InstructionActionType.OpenLevelChest, false);
        // The base constructor has already built a map, so it is built again with the feature
        // switched off.
        Stage.LevelMap(Player);
        Assert.False(Widgets.IsShown(Entrance));

        EventManager.Send(new InstructionEvent(InstructionActionType.OpenLevelChest));

        Assert.True(Widgets.IsShown(Entrance));
    }

    /// <summary>
    /// The place is measured once, because the first click may remove or change the widget, and no
    /// wait separates the clicks.
    /// </summary>
    private void PressTwiceAtOnce(string widget)
    {
        var place = Hands.PlaceOf(Widgets.Get(widget));
        for (var i = 0; i < 2; i++)
        {
            Player.Press(place);
            Player.Release(place);
        }

        Player.Wait(0.5f);
    }

    /// <summary>
    /// Slots count from 0. These parts belong to a filled slot; an empty one shows EmptyGraphic
    /// instead.
    /// </summary>
    private static string Place(int slot, string part) => $"MyLevelChestItem{slot}/ChestGraphic/{part}";
}
