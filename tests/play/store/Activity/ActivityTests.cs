/*
 * Plays events against the built-in server from the announcement through island, shop, missions
 * and leaderboard to the rewards and the change to the next event. Tests set the scene with
 * Stage.Activity or Stage.NextActivity, act by tapping widget paths or sending game events, and
 * move time with Clock.Advance, LookAway or Restart. Gifts are checked by the item IDs in orbs:
 * OrbsOf reads them from a world's record, even when that world isn't shown, and Spread brings the
 * tables' pairs into the same form.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World.LootOrb;

namespace Tolvan.Play.Tests;

/// <summary>An event from its poster to its island, with the built-in server.</summary>
public sealed class ActivityTests : OnlineTest
{
    private const int Day = 86400;
    private const int LanternBoat = 2200501;
    private const int Hamper = 3000501;
    private const string Entry = "NavigationUI/Activity";
    private const string ShopCount = "ActivityMainUI/Shop/RedDot/NumText";

    private static ActivitySystem Activities => PlayerManager.ActivitySys;

    private static int Gems => PlayerManager.GetCurrency(CurrencyType.Gem);

    private static List<int> CampOrbs => OrbsOf(HomeManager.GetWorldInfo());

    [Fact]
    public void AnEventIsAnnouncedADayAheadAndBeginsWhileThePosterIsOpen()
    {
        // A day and 30 seconds before the start the entry is still hidden; it has to appear within
        // the 45 seconds that follow.
        var data = Stage.NextActivity(Player, -Day - 30);
        Assert.False(Widgets.IsShown(Entry));
        Player.WaitUntil(() => Widgets.IsShown(Entry), 45);
        Assert.Equal(data.StartTime, Activities.Calendar.GetActivityFirstOpenTimestamp());

        Player.Tap(Entry);
        Player.WaitUntil(() => Widgets.IsShown("ActivitySplashUI"));
        // The day away passes the start with the poster open, so the poster must give way to the
        // invitation by itself.
        Player.LookAway(Day);
        Player.WaitUntil(() => Widgets.IsShown("ActivityRewardUI") && !Widgets.IsShown("ActivitySplashUI"), 12);
        Assert.Equal(data.EndTime, Activities.Calendar.GetActivityFirstEndTimestamp());

        Player.Restart();
        Player.Wait(11);
        Assert.True(Widgets.IsShown(Entry + "/ActivityIconImage/Bg"));
        // The invitation was shown before the restart and doesn't open a second time for the same
        // event; only the entry remains.
        Assert.False(Widgets.IsShown("ActivityRewardUI"));
    }

    [Fact]
    public void TheIslandIsKeptThroughAnEventAndIsNewForTheNext()
    {
        Stage.Activity(Player);
        var tile = Stage.World.BeginPos;
        // The boat on this tile and the 7 points mark the island. Both must outlast a restart a
        // day later, and both must read 0 once the next event has built it anew.
        Stage.Put(LanternBoat, tile);
        EventManager.Send(new ActivityCollectEvent(7));
        Player.Type(Key.Escape);
        Player.WaitUntil(WorldHelper.IsCampWorld);
        Player.Restart(Day);
        GoToIsland();
        Assert.Equal((LanternBoat, 7), (Stage.IdAt(tile), Activities.Info.CollectProgress));

        // Two weeks on it is the same event again, and the game was never closed.
        Player.Tap("ActivityMainUI/Back");
        Player.WaitUntil(WorldHelper.IsCampWorld);
        Player.LookAway(14 * Day);
        Player.Wait(11);
        Player.Tap("ActivityRewardUI/Dialog/Button");
        Player.WaitUntil(WorldHelper.IsActivityWorld);
        Assert.Equal((0, 0), (Stage.IdAt(tile), Activities.Info.CollectProgress));
    }

    [Fact]
    public void WhoWakesOnTheIslandAfterTheEndIsTakenHomeAtTheNextFiveMinuteMark()
    {
        Stage.Activity(Player);
        Player.Wait(1);
        Player.Clock.Advance(10 * Day);
        Player.FrameSeconds = 0.1f;
        // The island must still be shown after 290 seconds and the camp within the next 20, so the
        // move comes at the mark and not at once on waking.
        Player.Wait(290);
        Assert.True(WorldHelper.IsActivityWorld());
        Player.WaitUntil(WorldHelper.IsCampWorld, 20);
    }

    [Fact]
    public void PointsCarryOverThroughTheTiersAndEachGiftGoesHomeOnce()
    {
        var row = Activities.GetActivityCfg(Stage.Activity(Player).ID)!;
        var tiers = row.CollectTierList!;
        Stage.Put(LanternBoat, Stage.World.BeginPos);
        Player.Tap(Stage.World.BeginPos);
        Player.WaitUntil(() => Widgets.IsShown("ActivityRewardDialog"));
        // The boat gives 200 points. The first two tiers are taken off and the rest stays as
        // progress on the third, whose index is 2.
        Assert.Equal(
            (2, 200 - tiers[0] - tiers[1]), (Activities.Info.CollectTierIndex, Activities.Info.CollectProgress));
        // Each tier gives one pair of ID and count, so two tiers are the first four numbers.
        Assert.Equal(Spread(row.CollectRewardList![..4]), CampOrbs);

        // Far more points than the tiers still need: the index stops at their number, the progress
        // at the size of the last tier, and no gift is given twice.
        EventManager.Send(new ActivityCollectEvent(tiers.Sum()));
        EventManager.Send(new ActivityCollectEvent(tiers.Sum()));
        Assert.Equal((tiers.Length, tiers[^1]), (Activities.Info.CollectTierIndex, Activities.Info.CollectProgress));
        Assert.Equal(Spread(row.CollectRewardList), CampOrbs);
        Assert.Equal("100%", Widgets.Text("ActivityMainUI/Content/Collect/Collect/Slider/ProgressText"));
    }

    [Fact]
    public void TheArrowsLeadThroughALongRowOfGifts()
    {
        var row = Activities.GetActivityCfg(Stage.Activity(Player).ID)!;
        // Winning five tiers at once makes a row of gifts long enough to scroll; position 0 is its
        // left end and 1 its right.
        EventManager.Send(new ActivityCollectEvent(row.CollectTierList![..5].Sum()));
        Player.Wait(1);
        var view = Widgets.Get("ActivityRewardDialog/Dialog/Rewards").Get<ScrollView>()!;
        Assert.Equal(0, view.NormalisedPosition.X, 0.01f);
        foreach (var (arrow, end) in new[] { ("Right", 1f), ("Left", 0f) })
        {
            Player.Tap($"ActivityRewardDialog/Dialog/Desc/{arrow}");
            Player.Wait(1);
            Assert.Equal(end, view.NormalisedPosition.X, 0.01f);
        }
    }

    [Fact]
    public void TheLastMissionOpensItsGiftWhichIsGivenOnce()
    {
        var row = Activities.GetActivityCfg(Stage.Activity(Player).ID)!;
        // Marks the bundle's offer as seen, so that it doesn't open over the mission windows at
        // the first claim.
        Host.Preferences.Set(PlayerPrefsKey.BundleId, row.SeasonBundleID);
        // One mission short, so the direct claim is refused. ClaimMission then supplies the last
        // one.
        Activities.Info.MissionProgress = row.MissionTier - 1;
        Assert.False(ActivityDataHandler.ClaimMissionReward());

        ClaimMission();
        Player.Tap("ActivityMissionRewardUI/Dialog/ClaimButton");
        // Opens the gift's window again and taps claim a second time; the camp must still hold a
        // single set.
        Player.Tap("ActivityMissionProgressUI/ProgressBar/BoxButton");
        Player.Tap("ActivityMissionRewardUI/Dialog/ClaimButton");
        Assert.Equal(Spread(row.MissionRewardList!), CampOrbs);
    }

    /// <summary>
    /// In the first case the progress is full. In the second it is one short, but a finished
    /// mission that nobody claimed makes up for it. In the third nothing is finished, so no gift
    /// comes.
    /// </summary>
    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(1, 1, true)]
    [InlineData(1, 0, false)]
    public void TheMissionsGiftThatNobodyTookComesHomeWithTheNextEvent(int missing, int done, bool isWon)
    {
        var row = Activities.GetActivityCfg(Stage.Activity(Player).ID)!;
        Activities.Info.MissionProgress = row.MissionTier - missing;
        for (var slot = 1; slot <= done; slot++)
            Stage.World.MissionSys.FillCollectCount(slot);
        Player.Tap("ActivityMainUI/Back");
        Player.WaitUntil(WorldHelper.IsCampWorld);
        Player.Restart(7 * Day);
        Player.Wait(1);

        Assert.Equal(0, Activities.Info.MissionProgress);
        Assert.Equal(isWon ? Spread(row.MissionRewardList!) : [], CampOrbs);
    }

    [Fact]
    public void WhatWasBoughtForTheIslandAndWaitsThereComesHomeOnceWithTheNextEvent()
    {
        var id = Stage.Activity(Player).ID;
        var bundle = ConfigManager.Bundle[Activities.GetActivityCfg(id)!.SeasonBundleID]!;
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, 1000);
        Assert.True(ActivityDataHandler.BuyActivity(2, Activities.GetActivityShopCfg(id)!, id));
        Stage.Purchase(bundle.ChargeID);
        // Taken from both worlds, because a bundle is split between the island and the camp. The
        // shop's offer accounts for 4 of the things.
        List<int> bought = [.. OrbsOf(Activities.Info.WorldInfo), .. CampOrbs];
        Assert.Equal(4 + Spread(bundle.RewardsList!).Count, bought.Count);
        bought.Remove(LanternBoat); // of use only on the island
        Stage.World.GetLootOrbLayer().PushOrb(Stage.World.BeginPos, LanternBoat, 1);
        Player.Tap("ActivityMainUI/Back");
        Player.WaitUntil(WorldHelper.IsCampWorld);

        // The clock goes a week on, a week back and on again. The bought things must be in the
        // camp in the same number each time, and going back finds the old island with just the
        // boat in its orbs.
        foreach (var days in new[] { 7, -7, 7 })
        {
            Player.Restart(days * Day);
            Player.Wait(1);
            Assert.Equal(bought.Order(), CampOrbs.Where(bought.Contains).Order());
            Assert.Equal(days > 0 ? [] : [LanternBoat], OrbsOf(Activities.Info.WorldInfo));
        }
    }

    [Fact]
    public void WhatOnlyIslandsHaveStaysThereAndAllElseThatEventsSellComesHome()
    {
        Stage.Activity(Player);
        var offers = ConfigManager.ActivityShop.GetLineList().Values.SelectMany(static shop => shop.ItemList).ToList();
        // PushOrb takes IDs and counts in turn, so each offer becomes its DetailID and the IDs it
        // contains, one of each.
        foreach (var offer in offers)
            Buy([offer.DetailID, 1, .. offer.ContainIDList!.SelectMany(static id => new[] { id, 1 })]);
        Buy([LanternBoat, 1]);
        Player.Tap("ActivityMainUI/Back");
        Player.WaitUntil(WorldHelper.IsCampWorld);
        Player.Restart(7 * Day);
        Player.Wait(1);

        // Each offer comes home as one orb without its contained thing at index 1, which stays
        // behind. The orb that held nothing but the boat doesn't come at all.
        Assert.Equal(
            offers.Select(static offer => new[] { offer.DetailID, offer.ContainIDList![0], offer.ContainIDList[2] }),
            HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList
                .Select(static orb => orb.ItemList.Select(static item => item.ID).ToArray()));

        static void Buy(int[] goods) =>
            Activities.Island.PushOrb(goods, TextId.EventShop, LootOrbQuality.Level3, needShowSfx: false);
    }

    [Fact]
    public void TheShopSellsWhatIsInStockAndPaidFor()
    {
        var id = Stage.Activity(Player).ID;
        var shop = Activities.GetActivityShopCfg(id)!;
        var last = shop.ItemList[2];
        var sales = 0;
        EventManager.Register<ActivityShopBuyEvent>(_ => sales++);
        // Refused for want of gems. The next line adds enough for two, so the later refusal of the
        // same item can only come from its being sold out.
        Assert.False(ActivityDataHandler.BuyActivity(2, shop, id));
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, 2 * last.Cost);
        var gems = Gems;
        Assert.Equal("3", Widgets.Text(ShopCount));

        Player.Tap("ActivityMainUI/Shop");
        // Widgets count from 1, so ShopItem3 is the offer at index 2.
        Player.Tap("ActivityShopUI/Dialog/Content/ShopItem3/PriceButton");
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Assert.True(Widgets.IsShown("ActivityShopUI/Dialog/Content/ShopItem3/SoldOut"));
        Assert.False(ActivityDataHandler.BuyActivity(2, shop, id));
        Assert.Equal((gems - last.Cost, "2"), (Gems, Widgets.Text(ShopCount)));
        Assert.Equal([last.DetailID, .. last.ContainIDList!], OrbsOf(Activities.Info.WorldInfo));

        Assert.True(ActivityDataHandler.BuyActivity(0, shop, id));
        // The tapped purchase and the direct one of offer 0 sent the event; the two refused ones
        // sent none.
        Assert.Equal(2, sales);
        var orbs = Activities.Info.WorldInfo.LootOrbInfo.LootOrbInfoList;
        // Two purchases must not put their orbs on the same spot.
        Assert.NotEqual(orbs[0].Position, orbs[1].Position);
    }

    /// <summary>
    /// The three scores put the player at different places of the board, so the list has to scroll
    /// by different amounts.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1000)]
    [InlineData(1_000_000)]
    public void TheBoardOpensAtThePlayersOwnRow(int score)
    {
        Stage.Activity(Player, 2 * Day);
        Stage.World.AddPoint(score, null);
        Player.Tap("ActivityMainUI/Content/Rank/Rank");
        Player.Wait(1);

        var own = Assert.Single(Widgets.Shown(), static item => item.Get<Label>()?.Text == "You");
        var middle = Hands.PlaceOf(Widgets.Get("ActivityLeaderBoardUI/Dialog/MyRankList"));
        // The player's row must lie within 300 units above or below the list's middle.
        Assert.InRange(Hands.PlaceOf(own).Y - middle.Y, -300, 300);
    }

    [Fact]
    public void TheBundleIsOfferedAtTheFirstMissionAndHalfOfItLandsOnTheIsland()
    {
        var bundle = ConfigManager.Bundle[Activities.GetActivityCfg(Stage.Activity(Player).ID)!.SeasonBundleID]!;
        Assert.False(Widgets.IsShown("ActivityMainUI/Content/SeasonBundle"));
        ClaimMission();
        Player.WaitUntil(static () => Widgets.IsShown("BundleUI"));
        Player.Type(Key.Escape);
        // The second mission doesn't open the offer again, but its button stays on the island's
        // main window.
        ClaimMission();
        Player.Wait(1);
        Assert.False(Widgets.IsShown("BundleUI"));
        Assert.True(Widgets.IsShown("ActivityMainUI/Content/SeasonBundle"));

        Stage.Purchase(bundle.ChargeID);
        Player.Wait(1);
        // The first two pairs land on the island and the rest in the camp.
        Assert.Equal(Spread(bundle.RewardsList![..4]), OrbsOf(Activities.Info.WorldInfo));
        Assert.Equal(Spread(bundle.RewardsList[4..]), CampOrbs);
    }

    [Fact]
    public void AGiftForTheIslandGoesHomeWhileThereIsNoIslandToVisit()
    {
        Stage.NextActivity(Player);
        // The event is running, but its invitation is closed and the island not yet entered, so
        // the gift goes to the camp.
        Player.Tap("ActivityRewardUI/Dialog/CloseButton");
        Give();
        Assert.Equal([Hamper], CampOrbs);

        GoToIsland();
        Give();
        var place = Stage.World.GetTileWorldPosWithIndex(Stage.World.BeginPos);
        Player.Tap("ActivityMainUI/Back");
        Player.WaitUntil(WorldHelper.IsCampWorld);
        // Once the island has been entered, gifts go into its record even while the camp is shown.
        Give();
        // Given a place, PushOrb must keep it exactly. This is the third hamper for the island.
        Activities.Island.PushOrb(place, Hamper, 1, 502, LootOrbQuality.Level3, false);
        Assert.Equal(place, Activities.Info.WorldInfo.LootOrbInfo.LootOrbInfoList[^1].Position);
        Assert.Equal([Hamper, Hamper, Hamper], OrbsOf(Activities.Info.WorldInfo));

        // The event is over by now, so this hamper joins the first one in the camp.
        Player.Clock.Advance(5 * Day);
        Give();
        Assert.Equal([Hamper, Hamper], CampOrbs);

        static void Give() => Activities.Island.PushOrb([Hamper, 1], 502, LootOrbQuality.Level3, false);
    }

    [Fact]
    public void AfterTheEndThePlayerIsTakenHomeAndGetsTheRewardForTheLastScoreOnce()
    {
        // Leaves 100 seconds of the four days, enough to score before the end.
        var data = Stage.Activity(Player, 4 * Day - 100);
        Stage.World.AddPoint(1_000_000, null);
        Player.FrameSeconds = 0.1f;
        // The way home opens at a five-minute mark, so 301 seconds are enough wherever the clock
        // stands.
        Player.WaitUntil(WorldHelper.IsCampWorld, 301);
        Player.Tap(Entry);
        // Meanwhile the entry offers it again.
        Player.Wait(11);
        Player.Tap("ActivityRankRewardViewUI/Dialog/OkButton");
        Player.Wait(1);
        Assert.False(Widgets.IsShown(Entry));

        var first = Activities.GetActivityRankRewardCfg(data.ID, 1)!;
        // A second claim, made past the window, and then a restart: the camp must still hold the
        // reward of rank 1 once.
        ActivityDataHandler.ClaimRankReward(data, first);
        Player.Wait(1);
        Player.Restart();
        Player.Wait(1);
        Assert.Equal(Spread(first.RewardList!), CampOrbs);
        Assert.False(Widgets.IsShown(Entry));
    }

    [Fact]
    public void AClaimStaysWithItsEventWhenTheNextHasBegun()
    {
        var data = Stage.Activity(Player);
        Stage.World.AddPoint(1, null);
        Player.Restart(5 * Day);
        Player.Tap(Entry);
        // The reward window was opened for the old event and stays open while the next one begins,
        // so the claim must go by the window's event and not by the calendar's first.
        Player.Clock.Advance(3 * Day);
        Assert.NotEqual(data.ID, Activities.Calendar.GetFirst()!.ID);
        Player.Wait(11);

        Player.Tap("ActivityRankRewardViewUI/Dialog/OkButton");
        Player.Wait(1);
        Assert.False(Widgets.IsShown("ActivityRankRewardViewUI"));
        // A score of 1 earns the last tier. The reward comes from the old event's table, and the
        // new event isn't marked as claimed.
        Assert.Equal(Spread(Activities.GetRankTiers(data.ID)[^1].RewardList!), CampOrbs);
        Assert.False(Activities.Calendar.GetFirst()!.HasClaimed);
    }

    /// <summary>
    /// The week passes with the game closed, with it open but unattended, or with a look into the
    /// camp after five days and two more days away.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 0)]
    [InlineData(false, 5)]
    public void WhoPlaysOnlyAtWeekendsIsBroughtTheRewardBeforeTheNextEvent(bool isRestarted, int daysInCamp)
    {
        var data = Stage.Activity(Player);
        Stage.World.AddPoint(1_000_000, null);
        Player.Tap("ActivityMainUI/Back");
        Player.WaitUntil(WorldHelper.IsCampWorld);
        Player.LookAway(daysInCamp * Day);
        Player.Wait(11);
        if (isRestarted)
            Player.Restart(7 * Day);
        else
            Player.LookAway((7 - daysInCamp) * Day);
        Player.Wait(11);
        // The old event's result comes first; the new invitation has to wait behind it.
        Assert.False(Widgets.IsShown("ActivityRewardUI"));
        Assert.EndsWith("rank 1!", Widgets.Text("ActivityRankRewardViewUI/Dialog/ResultText"));

        // Put off, it comes again after the island.
        Player.Tap("ActivityRankRewardViewUI/Dialog/CloseButton");
        Player.Tap("ActivityRewardUI/Dialog/Button");
        Player.Tap("ActivityMainUI/Back");
        Player.Tap("ActivityRankRewardViewUI/Dialog/OkButton");
        Player.Wait(1);
        Player.Restart();
        Player.Wait(1);
        Assert.Equal(Spread(Activities.GetActivityRankRewardCfg(data.ID, 1)!.RewardList!), CampOrbs);
        // After the claim and a restart no window may be left that offers the reward again.
        Assert.Null(UIManager.FindNotPermanentUi());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheInvitationWaitsUntilTheCampsShopIsClosed(bool byQuitting)
    {
        // The event begins in five seconds, while the shop is open, so the 20 seconds below run
        // well past the start.
        Stage.NextActivity(Player, -5);
        Player.Tap("NavigationUI/NavShop");
        Player.Wait(20);
        Assert.False(Widgets.IsShown("ActivityRewardUI"));
        // Leaving the shop by a restart must bring the invitation just as closing it does.
        if (byQuitting)
            Player.Restart();
        else
            Player.Type(Key.Escape);
        Player.WaitUntil(static () => Widgets.IsShown("ActivityRewardUI"));
    }

    /// <summary>
    /// Both the first and the second finger hold the invitation back while they are down.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TheInvitationDoesntOpenUnderAFinger(int finger)
    {
        Stage.NextActivity(Player, -5);
        Player.Press(Hands.ScreenMiddle, finger);
        Player.Wait(20);
        Assert.False(Widgets.IsShown("ActivityRewardUI"));
        Player.Release(Hands.ScreenMiddle, finger);
        Player.WaitUntil(static () => Widgets.IsShown("ActivityRewardUI"));
    }

    [Fact]
    public void TheInvitationWaitsForTheEveningAtTheJourneysEnd()
    {
        Stage.NextActivity(Player, -5);
        Stage.Level(Player, LevelManager.LevelCount);
        Player.Wait(20);
        Stage.WinLevel();
        // The entry takes an index from 0, so the last level is the count less one.
        Player.LeaveWonLevel(new LevelEntry(LevelManager.LevelCount - 1));
        HearOut();
        Player.TapThroughCurtain("NavigationUI/NavCamp");
        HearOut();
        HearOut();
        Player.Tap("MailDetailUI/Dialog/ClaimButton");
        Player.WaitUntil(static () => Widgets.IsShown("ActivityRewardUI"), 20);

        // Waits for the next talk, makes sure the invitation hasn't opened over it, and lets it
        // end. One talk follows the level and two more the return to the camp, before the mail.
        void HearOut()
        {
            Player.WaitUntil(static () => UIManager.FindUI<TalkUI>() is not null, 20);
            Assert.False(Widgets.IsShown("ActivityRewardUI"));
            Stage.HearOut(Player);
        }
    }

    [Fact]
    public void TheInvitationWaitsUntilMistHasLiftedButWhatThePlayerOpensDoesNot()
    {
        Stage.NextActivity(Player, -5);
        Player.Tap("NavigationUI/NavShop");
        Player.Wait(20);
        // The mist begins to lift behind the open shop, so half a second after the shop closes it
        // alone still holds the invitation back.
        HomeManager.GetNextFogChunk()!.Unlock(false);
        Player.Type(Key.Escape);
        Player.Wait(0.5f);
        Assert.False(Widgets.IsShown("ActivityRewardUI"));
        // What the player taps opens at once, mist or not.
        Player.Tap("NavigationUI/Folder/Content/Setting");
        Assert.True(Widgets.IsShown("SettingUI"));
        Player.Type(Key.Escape);
        Player.WaitUntil(static () => Widgets.IsShown("ActivityRewardUI"));
    }

    [Fact]
    public void AfterTheEndTheShopTakesNoGems()
    {
        Stage.Activity(Player);
        var gems = Gems;
        Player.Tap("ActivityMainUI/Shop");
        Player.Tap("ActivityShopUI/Dialog/Content/ShopItem1/PriceButton");
        // The event ends between the price button and the confirmation, so the end has to be
        // checked when the purchase is confirmed. The gems stay and a toast tells why.
        Player.Clock.Advance(4 * Day);
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Assert.Equal((gems, "The event is over"), (Gems, Widgets.Text("ToastUI/Value")));
    }

    [Fact]
    public void AnEventThatWasLeftOutHidesNoLaterOne()
    {
        Stage.NextActivity(Player);
        Player.Tap("ActivityRewardUI/Dialog/CloseButton");
        // Events begin a week apart, so the next one is less than a day off and already announced.
        // The entry must lead to its poster, although the earlier event was never visited.
        Player.LookAway(6.5 * Day);
        Player.Wait(11);
        Player.Tap(Entry);
        Player.WaitUntil(() => Widgets.IsShown("ActivitySplashUI"));
    }

    [Fact]
    public void AnIslandsTasksThatEndedBeforeSavesToldWhichWereDoneDontComeAgain()
    {
        Stage.Activity(Player);
        var missions = Activities.Info.WorldInfo.MissionSysInfo;
        var others = missions.MissionList[2..].Select(static mission => mission?.ID).ToList();
        // Gives the record the shape of such a save: slot 1 is empty and nothing tells that its
        // mission was done.
        missions.MissionList[1] = null;
        Array.Clear(missions.DoneList);

        Player.Restart();
        GoToIsland();

        missions = Activities.Info.WorldInfo.MissionSysInfo;
        // Slot 1 must stay empty and the later slots keep their missions. Slot 0 isn't compared.
        Assert.Equal([null, .. others], missions.MissionList[1..].Select(static mission => mission?.ID));
    }

    private static List<int> OrbsOf(OrvoGame.World.WorldInfo world) =>
        [.. world.LootOrbInfo.LootOrbInfoList.SelectMany(static orb => orb.ItemList).Select(static item => item.ID)];

    /// <summary>
    /// Repeats each ID by its count: 5, 2, 7, 1 becomes 5, 5, 7.
    /// </summary>
    private static List<int> Spread(int[] pairs) =>
        [.. pairs.Chunk(2).SelectMany(static pair => Enumerable.Repeat(pair[0], pair[1]))];

    /// <summary>
    /// Fills the mission in slot 1 of the shown world and taps its button, so the island must be on
    /// screen.
    /// </summary>
    private void ClaimMission()
    {
        Stage.World.MissionSys.GetMission(1)!.FillCollectCount();
        Player.Tap("MissionUI/Mission/Mission1/Complete");
    }

    private void GoToIsland()
    {
        Player.Tap(Entry);
        // The world is loaded before its opening window is gone, so both are awaited; a tap before
        // that could hit the window.
        Player.WaitUntil(static () => WorldHelper.IsActivityWorld() && !Widgets.IsShown("ReadyUI"));
    }
}
