/*
 * Runs single guide lessons on a prepared beginner and checks their steps, their aims, and what a
 * restart, a popup or a missing target does to them. In these tests a step's number divided by ten
 * gives its group, so 372 belongs to group 37. A Graduate is built for the groups under test,
 * Reach brings a group about, and Attend follows the steps and returns their numbers, up to and
 * including `until` where that is given. AttendUntil bundles these calls, while HasReachedAim and
 * AssertFree judge how a lesson left the game.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.Home.Book;
using OrvoGame.UI.Home.DailyTask;
using OrvoGame.UI.Shop;
using OrvoGame.UI.World;
using OrvoGame.World;

namespace Tolvan.Play.Tests.Guide;

/// <summary>The lessons that come after the return from the first levels, in whatever order.</summary>
public sealed class LaterLessonTests() : PlayTest(new TestPlayer(isOnline: true, isBeginner: true))
{
    private static int Gems => PlayerManager.GetCurrency(CurrencyType.Gem);

    [Theory]
    [InlineData(17, "171 172 173")]
    [InlineData(18, "181")]
    [InlineData(19, "191")]
    [InlineData(20, "201 202 203 204")]
    [InlineData(21, "211 212 213 214")]
    [InlineData(22, "221 222")]
    [InlineData(23, "231")]
    [InlineData(24, "241 242 243")]
    [InlineData(25, "251 252")]
    [InlineData(26, "261 262 263")]
    [InlineData(27, "271")]
    [InlineData(28, "281")]
    [InlineData(33, "331")]
    [InlineData(34, "341")]
    [InlineData(35, "351")]
    [InlineData(36, "361")]
    [InlineData(37, "371 372 373")]
    [InlineData(38, "381 382 383")]
    [InlineData(39, "391")]
    public void ALessonBeginsByItselfAndLeadsToItsAim(int group, string steps)
    {
        var pupil = new Graduate(Player, group);
        // Taken before the lesson is brought about, because the aim of group 22 is a rise above
        // this count.
        var gems = Gems;
        pupil.Reach(group);
        // The whole sequence is compared as one string, so a step that is missing, repeated or out
        // of order fails the row.
        Assert.Equal(steps, string.Join(' ', pupil.Attend(group)));
        Player.Wait(1);
        Assert.True(HasReachedAim(group, gems));
        AssertFree();
    }

    [Fact]
    public void NobodyIsSentToAShopThatIsNotThere()
    {
        const int challenge = 165, lesson = 38;
        _ = new Graduate(Player, lesson);
        Stage.Level(Player, challenge);
        Stage.Record(challenge).ElapsedTime = 60;
        Player.Wait(1);
        // Zero means that no step of the lesson is current. Both values are compared together, so
        // a failure shows whether the lesson or the shop button was the surprise.
        Assert.Equal((0, false), (Graduate.StepOf(lesson), Widgets.IsShown("NavigationUI/NavShop")));
    }

    /// <param name="rest">What the next start shows: nothing where the lesson's window is gone.</param>
    [Theory]
    [InlineData(172, "172 173")]
    [InlineData(173, "173")]
    [InlineData(181, "181")]
    [InlineData(191, "191")]
    [InlineData(202, "202 203 204")]
    [InlineData(204, "202 203 204")]
    [InlineData(213, "211 212 213 214")]
    [InlineData(214, "")]
    [InlineData(222, "")]
    [InlineData(231, "")]
    [InlineData(243, "242 243")]
    [InlineData(252, "251 252")]
    [InlineData(262, "")]
    [InlineData(271, "")]
    [InlineData(281, "")]
    [InlineData(331, "")]
    [InlineData(341, "341")]
    [InlineData(351, "351")]
    [InlineData(361, "361")]
    [InlineData(372, "")]
    [InlineData(382, "")]
    [InlineData(391, "391")]
    public void AQuitInTheMiddleLocksNothing(int step, string rest)
    {
        // A restart does not simply resume the step that was cut short: 173 comes back alone, 204
        // goes back to 202, 213 goes back to 211, and 214 brings nothing at all.
        var group = step / 10;
        var pupil = new Graduate(Player, group);
        pupil.Reach(group);
        Assert.Equal(step, pupil.Attend(group, until: step)[^1]);
        Player.Restart();
        Assert.Equal(rest, string.Join(' ', pupil.Attend(group)));
        Player.Wait(1);
        // A row with an empty rest has no finished lesson to judge, so its aim is not asked for.
        // The gem count matters only to group 22, whose one row here has an empty rest and stops
        // before the call.
        Assert.True(rest == "" || HasReachedAim(group, Gems));
        AssertFree();
    }

    /// <param name="step">The game ends while it is shown.</param>
    /// <param name="rest">What the next look at its window brings, before it is heard out.</param>
    [Theory]
    [InlineData(214, "214")]
    [InlineData(221, "221 222")]
    [InlineData(222, "221 222")]
    [InlineData(231, "231")]
    [InlineData(261, "261 262 263")]
    [InlineData(263, "263")]
    [InlineData(271, "271")]
    [InlineData(331, "331")]
    [InlineData(341, "341")]
    [InlineData(371, "371 372 373")]
    [InlineData(373, "373")]
    public void WhatAQuitCutShortComesWithTheNextLookAndThenNeverAgain(int step, string rest)
    {
        var pupil = AttendUntil(step);
        // The first look must bring the cut lesson back and hear it out; only then can the empty
        // second look show that it stays finished. For step 222 the answers are "221 222" and then
        // nothing.
        Assert.Equal(rest, LookAgain());
        Assert.Equal("", LookAgain());

        // Restarts before each look, so the second answer also depends on the finished lesson
        // having been kept across a start.
        string LookAgain()
        {
            Player.Restart();
            pupil.OpenWindow(step / 10);
            Player.Wait(1);
            return string.Join(' ', pupil.Attend(step / 10));
        }
    }

    /// <summary>
    /// Step 172 is still current before and after the restart, yet the three buttons are shown both
    /// times, so they cannot depend on the lesson's end.
    /// </summary>
    [Fact]
    public void WhatTheReturnHomeHasOpenedWaitsForNoLesson()
    {
        string[] features = ["Content/Mail", "Content/Chain", "Content/Book"];
        AttendUntil(172);
        Assert.All(features, static feature => Assert.True(Widgets.IsShown(feature)));
        Player.Restart();
        Assert.Equal(172, Graduate.StepOf(17));
        Assert.All(features, static feature => Assert.True(Widgets.IsShown(feature)));
    }

    [Theory]
    [InlineData(214, typeof(DailyTaskUI))]
    [InlineData(231, typeof(BookUI))]
    public void WhoeverHasLongUsedAWindowIsNotTaughtItAfterAll(int step, Type window)
    {
        var pupil = AttendUntil(step);
        // Makes the window count as used 30 times more before the restart. Without it, steps 214
        // and 231 would come back with the next look, as the rows of
        // WhatAQuitCutShortComesWithTheNextLookAndThenNeverAgain show.
        PlayerManager.GetInfo().BehaviorData.UiData.IncrementUiOpenTime(window, 30);
        Player.Restart();
        pupil.OpenWindow(step / 10);
        Player.Wait(1);
        Assert.Empty(pupil.Attend(step / 10));
    }

    [Fact]
    public void TheArrowToTheLevelsComesBackWhenTheWorkersAreTiredAgain()
    {
        var pupil = AttendUntil(281);
        Player.Restart();
        // A restart alone does not bring 281 back, as its empty row in
        // AQuitInTheMiddleLocksNothing shows. The workers are woken first, so that Reach can bring
        // the lesson about a second time.
        EventManager.Send(new InstructionEvent(InstructionActionType.AwakenAllNpc));
        pupil.Reach(28);
        Assert.Equal([281], pupil.Attend(28));
    }

    [Fact]
    public void AMaskStandsAsideForAPopupAndComesBack()
    {
        var pupil = AttendUntil(213);
        MessageBoxHelper.ShowOkBox(103, 758, 385);
        Player.Wait(2);
        Assert.Null(Sight.Pointer);
        Player.Type(Key.Escape);
        // Attend begins with the step that is current, so a list starting at 213 means that the
        // popup only interrupted the lesson and did not send it back to 211.
        Assert.Equal([213, 214], pupil.Attend(21));
    }

    [Fact]
    public void ATargetOutOfSightIsFetchedBack()
    {
        var pupil = AttendUntil(213);
        WorldManager.GetMap().MoveTo(new Vector2Int(2, 29), 0.1f);
        Player.Wait(0.5f);
        // Proves that the view has really left the target; otherwise the steps below would say
        // nothing about fetching it back.
        Assert.Null(Sight.Pointer);
        Assert.Equal([213, 214], pupil.Attend(21));
    }

    [Fact]
    public void ALessonWaitsUntilThePlayerHasLeftTheWindowThatHidesItsTarget()
    {
        var pupil = new Graduate(Player, 17);
        // The shop has to be open before the lesson is brought about, so that it already covers
        // the target when the talk of step 171 ends.
        Player.Tap("NavigationUI/NavShop");
        pupil.Reach(17);
        // The condition itself taps at each check, which turns the pages until the talk closes.
        // Attend is not used here because the next step cannot show its target yet.
        Player.WaitUntil(() =>
        {
            Player.Tap(Hands.ScreenMiddle);
            return UIManager.IsClosed<TalkUI>();
        });
        Assert.Null(Sight.Pointer);
        Player.Tap("ShopUI/Content/TitlePanel/CloseButton");
        Assert.Equal([172, 173], pupil.Attend(17));
    }

    [Fact]
    public void TwoLessonsAtOnceTakeTurns()
    {
        var pupil = new Graduate(Player, 17, 24, 25, 36, 37);
        // Both groups are brought about before either is attended, so they are pending together.
        // The lists of steps are not checked, only that both aims are reached and nothing stays
        // locked.
        pupil.Reach(17);
        pupil.Reach(24);
        foreach (var group in new[] { 17, 24, 25 })
            pupil.Attend(group);
        Assert.True(HasReachedAim(17, Gems) && HasReachedAim(24, Gems));
        AssertFree();
    }

    [Fact]
    public void WithoutRoomForTheCoinStoreThePlayerMayLeaveTheShop()
    {
        var pupil = new Graduate(Player, 24);
        // Crowds the world so that element 1700000 finds no place. The count must exceed the free
        // room: with a tile left over, the store could be set down and the check for its absence
        // would fail.
        for (var i = 0; i < 200; i++)
            Stage.Elements.PushElement(1001101, Stage.World.BeginPos, false, false);
        pupil.Reach(24);
        pupil.Attend(24);
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Player.Tap("ShopUI/Content/TitlePanel/CloseButton");
        Assert.Empty(Stage.TilesOf(1700000));
        AssertFree();
    }

    [Theory]
    [InlineData("ShopUI/Content/TitlePanel/CloseButton")]
    [InlineData(null)]
    public void TheShopCanBeLeftWithoutAnEgg(string? way)
    {
        // Read before the lesson begins, so the comparison at the end also covers whatever steps
        // 371 and 372 do to the purse.
        var coins = PlayerManager.GetCurrency(CurrencyType.Coin);
        AttendUntil(372);
        // Null stands for leaving with Escape instead of a button.
        if (way is null)
            Player.Type(Key.Escape);
        else
            Player.Tap(way);
        Player.Wait(1);
        Assert.Equal((true, coins), (UIManager.IsClosed<ShopUI>(), PlayerManager.GetCurrency(CurrencyType.Coin)));
        AssertFree();
    }

    [Fact]
    public void EscapeTurnsNoPageInALesson()
    {
        new Graduate(Player, 37).Reach(37);
        Player.WaitUntil(static () => UIManager.FindUI<TalkUI>() is { Line: not null });
        Player.Wait(1);
        var line = UIManager.FindUI<TalkUI>()!.Line;
        Player.Type(Key.Escape);
        Player.Wait(1);
        // The line noted before is not null, so this fails on a turned page and on a closed window
        // alike.
        Assert.Equal(line, UIManager.FindUI<TalkUI>()?.Line);
    }

    [Fact]
    public void AnyEggEndsTheLessonOfTheShop()
    {
        var pupil = AttendUntil(372);
        Player.Tap("ShopUI/Content/DailyUI/TitleButton");
        Player.Wait(1);
        // On another tab the egg is out of sight and the pointer must go; back on its own tab the
        // pointer must return, with the list still free to scroll.
        Assert.Null(Sight.Pointer);
        Player.Tap("ShopUI/Content/NpcUI/TitleButton");
        Player.Wait(1);
        Assert.NotNull(Sight.Pointer);
        Assert.True(Widgets.Get("ShopItem_102").GetUpward<ScrollView>()!.Enabled);
        // Buys a different egg from the one that HasReachedAim counts, which is item 101. That is
        // why the test asks only for step 373 and a free player, not for the aim of group 37.
        Player.Tap("ShopItem_102/Content");
        Assert.Equal([373], pupil.Attend(37));
        AssertFree();
    }

    /// <summary>The label would say "12K" for the dear one.</summary>
    [Theory]
    [InlineData(21)]
    [InlineData(12000)]
    public void AnEggBeyondThePurseIsSkipped(int price)
    {
        var pupil = new Graduate(Player, 37);
        // The price is set before the lesson is brought about. The full lesson is 371, 372, 373;
        // with an egg that costs too much, 372 must drop out and the talk go straight on to 373.
        PlayerManager.GetShopInfo().GetNormalItemInfo(101)!.Price = price;
        pupil.Reach(37);
        Assert.Equal([371, 373], pupil.Attend(37));
    }

    [Fact]
    public void NoHandHoldsThePlayerOnAChestThatIsNotThere()
    {
        var pupil = new Graduate(Player, 20);
        // Opens the level map itself instead of calling Reach. The full lesson ends with 204,
        // which must be left out here, and the player must not stay locked.
        Stage.LevelMap(Player, won: 4);
        Assert.Equal([201, 202, 203], pupil.Attend(20));
        AssertFree();
    }

    [Fact]
    public void NoHandHoldsThePlayerOnAFindThatPaysNothing()
    {
        var pupil = new Graduate(Player, 22);
        // Opens the chain window directly on one element. Only 221 is expected, so the step that
        // would lead to the gems is passed over.
        ChainSystem.OpenUIWithChainID(ConfigManager.Element[1001401]!.ChainID, 1001401);
        Player.Wait(0.3f);
        Assert.Equal([221], pupil.Attend(22));
        AssertFree();
    }

    [Fact]
    public void TheClockOfAChallengeStandsStillOnTheWayToItsGift()
    {
        var pupil = AttendUntil(382);
        var time = Stage.Record(8).ElapsedTime;
        Player.Wait(5);
        pupil.Attend(38);
        // The five seconds of waiting alone would move a running clock far beyond the tolerance of
        // 0.1. Closing the shop must start it again, which the gain of over 0.9 within one second
        // shows.
        Assert.Equal(time, Stage.Record(8).ElapsedTime, 0.1f);
        Player.Tap("ShopUI/Content/TitlePanel/CloseButton");
        Player.Wait(1);
        Assert.True(Stage.Record(8).ElapsedTime > time + 0.9f);
    }

    [Fact]
    public void TheGiftOfAChallengeIsStillThereAfterAQuit()
    {
        var pupil = AttendUntil(383);
        Player.Restart();
        // A fresh pupil plays on after the restart until lesson 38 has begun again, for half a
        // minute at most. The lesson must then run from 381, although it had already got to 383.
        new Pupil(Player) { LevelsToWin = 8 }.PlayUntil(static () => Graduate.StepOf(38) > 0, minutes: 0.5f);
        Assert.Equal([381, 382, 383], pupil.Attend(38));
        Assert.True(HasReachedAim(38, Gems));
    }

    [Fact]
    public void EscapeClosesAWindowWhileAnArrowWaits()
    {
        AttendUntil(361);
        Player.Tap("NavigationUI/Folder/Content/Book");
        Player.Wait(1);
        Player.Type(Key.Escape);
        Player.Wait(1);
        // Escape may close only the book: the arrow's step must still be current afterwards.
        Assert.Equal((false, 361), (Sight.HasWindow, Graduate.StepOf(36)));
    }

    [Fact]
    public void APlotThatWokeInTheCampIsNotTaughtInALevel()
    {
        _ = new Graduate(Player, 25);
        Stage.Elements.PushElement(1700000, Stage.World.BeginPos, true, true);
        Stage.Level(Player, 8);
        // The same visit is made twice, first in a level and then in the camp. The lesson must
        // stay unstarted after the first and be at 251 after the second, so the level delays it
        // without using it up.
        VisitShop();
        Assert.True(GuideManager.IsGuideGroupNotStart(Lesson.BuildCoinStore));
        Stage.LevelMap(Player, won: 7);
        Player.TapThroughCurtain("NavigationUI/NavCamp");
        VisitShop();
        Assert.Equal(251, Graduate.StepOf(25));

        void VisitShop()
        {
            Player.Tap("NavigationUI/NavShop");
            Player.Tap("ShopUI/Content/TitlePanel/CloseButton");
            Player.Wait(1);
        }
    }

    [Fact]
    public void NoHandPushesThePlayerIntoAChallengeWithoutEnergy()
    {
        var pupil = new Graduate(Player, 26);
        // Spends exactly what is there, leaving no energy. Steps 262 and 263 must then be left
        // out, so the aim of group 26, being in a challenge, is not checked.
        HomeManager.CostUserPower(HomeManager.GetUserPower());
        pupil.Reach(26);
        Assert.Equal([261], pupil.Attend(26));
        AssertFree();
    }

    [Fact]
    public void TheOfferOfAnAreaDoesNotFollowThePlayerOutOfTheCamp()
    {
        HearOfPaidAreas();
        Player.TapThroughCurtain("NavigationUI/NavLevel");
        Player.Wait(1);
        Assert.Equal((false, 0), (Sight.HasWindow, Graduate.StepOf(35)));
    }

    [Fact]
    public void TheOfferOfAnAreaWaitsUntilTheBookIsClosed()
    {
        HearOfPaidAreas();
        Player.Tap("NavigationUI/Folder/Content/Book");
        Player.Wait(2);
        // The offer is due but must stay closed while the book is open; once Escape has closed the
        // book, it has three seconds to appear.
        Assert.True(UIManager.IsClosed<WorldFogPaidUI>());

        Player.Type(Key.Escape);
        Player.WaitUntil(UIManager.IsOpened<WorldFogPaidUI>, 3);
        Assert.Equal(0, Graduate.StepOf(35));
    }

    [Fact]
    public void AnArrowStandsAsideForAHand()
    {
        var pupil = new Graduate(Player, 28);
        pupil.Reach(28);
        Player.WaitUntil(static () => Widgets.IsShown("ToastArrowGoLevelUI"));
        var plot = Stage.Put(1700000, MiscHelper.FindPositionOnGetNewItem(new Vector2Int(2, 2)));

        // Starts the hand's step directly while the arrow is showing. The arrow must give way to
        // it and return once the double tap on the plot has done what the hand asks.
        GuideManager.StartGuide(252);
        Player.Wait(0.7f);
        Assert.False(Widgets.IsShown("ToastArrowGoLevelUI"));

        Player.DoubleTap(plot.Location.Position);
        Player.WaitUntil(static () => Widgets.IsShown("ToastArrowGoLevelUI"));
    }

    [Fact]
    public void TheShopsArrowWaitsUntilTheBannersGoalIsReached()
    {
        var pupil = new Graduate(Player, 36);
        // The banner must be queued before the lesson is brought about, or the arrow could appear
        // before there is anything to hold it back.
        HeadUpDataHandler.Enqueue(71162, 72162, "", Configure.Guide.DO_MISSION_GOAL);
        pupil.Reach(36);
        Player.Wait(2);
        Assert.False(Widgets.IsShown("ToastArrowUI"));

        HeadUpDataHandler.ForceCompleteMission(Configure.Guide.DO_MISSION_GOAL);
        Player.WaitUntil(static () => Widgets.IsShown("ToastArrowUI"));
    }

    [Theory]
    [InlineData(28, "ToastArrowGoLevelUI")]
    [InlineData(36, "ToastArrowUI")]
    public void AnArrowThatABannerHeldBackWaitsForTheWayHome(int group, string arrow)
    {
        var pupil = new Graduate(Player, group);
        HeadUpDataHandler.Enqueue(71162, 72162, "", Configure.Guide.DO_MISSION_GOAL);
        pupil.Reach(group);
        Player.TapThroughCurtain("NavigationUI/NavLevel");
        Player.Wait(2);
        Assert.False(Widgets.IsShown(arrow));

        Player.TapThroughCurtain("NavigationUI/NavCamp");
        // The goal is completed only back in the camp, so the pending arrow has to outlast the
        // trip to the levels and home again.
        HeadUpDataHandler.ForceCompleteMission(Configure.Guide.DO_MISSION_GOAL);
        Player.WaitUntil(() => Widgets.IsShown(arrow));
    }

    [Fact]
    public void AnAreaThatIsEarnedBehindAWindowBlocksNothing()
    {
        var pupil = new Graduate(Player);
        Player.LookAway(300);
        Player.Tap("NavigationUI/NavShop");
        Graduate.GainLight(9);
        GuideManager.StartGuide(401);
        Player.Wait(3);
        Player.Tap("ShopUI/Content/TitlePanel/CloseButton");
        // The guide was started at 401 behind the open shop. By the time the shop is closed that
        // step is past, and the rest must follow from 402 without a gap.
        Assert.Equal([402, 403, 404, 405], pupil.Attend(40));
    }

    [Fact]
    public void TheMistHasLiftedBeforeAnybodySpeaksOfIt()
    {
        var pupil = new Graduate(Player);
        Graduate.GainLight(9);
        GuideManager.StartGuide(401);
        pupil.Attend(40, until: 403);
        Player.WaitUntil(static () => UIManager.FindUI<TalkUI>()?.Line is { ID: 17501 });
        foreach (var tile in Stage.World.Tiles)
            Assert.False(Stage.World.GetFogLayer().GetFog(tile) is { IsUnlocking: true });
    }

    [Fact]
    public void TheRaftIsThereWithItsChestThoughTheGameEndedWhileTheMistLifted()
    {
        var pupil = new Graduate(Player);
        Graduate.GainLight(9);
        GuideManager.StartGuide(401);
        pupil.Attend(40, until: 402);
        // Attend stopped with 402 shown but not carried out, so its target is tapped by hand. The
        // restart follows as soon as 403 is current, to fall into the lifting of the mist.
        Player.Tap(Hands.PlaceOf(Sight.Pointer!.Center));
        Player.WaitUntil(static () => Graduate.StepOf(40) == 403);
        Player.Restart();
        Assert.Equal([403, 404, 405], pupil.Attend(40));
        Assert.Null(Stage.World.GetFogLayer().GetChunk(2));
    }

    [Fact]
    public void TheLightStaysOffAnEggThatIsScrolledUnderTheTabs()
    {
        // The low window makes the list long enough to scroll the egg out of sight. The pointer
        // must vanish with it and return when the wheel is turned back by the same amount.
        Player.Resize(2560, 600);
        AttendUntil(372);
        Player.Wheel(Hands.ScreenMiddle, -3);
        Player.Wait(3);
        Assert.Null(Sight.Pointer);
        Player.Wheel(Hands.ScreenMiddle, 3);
        Player.WaitUntil(static () => Sight.Pointer is not null);
    }

    [Fact]
    public void NoMaskHoldsThePlayerOnAPresentThatIsTaken()
    {
        _ = new Graduate(Player);
        Stage.Level(Player, 3);
        Stage.WinLevel();
        Player.Wait(4);
        Player.TapThroughCurtain("LevelVictoryUI/Dialog/ConfirmButton");
        Player.Tap("LevelRewardItem_0");
        // The step starts only after the present has been taken. The confirm button can be reached
        // only if no mask is left waiting for that present.
        GuideManager.StartGuide(142);
        Player.Wait(2);
        Player.TapThroughCurtain("GuideLevelRewardUI/ConfirmButton");
    }

    /// <summary>
    /// Reads the state of the game that a lesson should lead to. Groups without an entry count as
    /// successful, so for them only the list of steps proves anything; a lesson with a visible
    /// result needs its own entry here.
    /// </summary>
    private static bool HasReachedAim(int group, int gemsBefore) => group switch
    {
        17 => HomeManager.GetStarCount() > 0,
        20 => LevelManager.Info.GetLevelChestUnlockInfo().GetUnLockingItem() is not null,
        21 => UIManager.IsOpened<DailyTaskUI>(),
        22 => Gems > gemsBefore,
        24 => UIManager.IsClosed<ShopUI>() && Stage.TilesOf(1700000).Count == 1,
        26 => LevelManager.LevelController is ChallengeLevel,
        34 => PlayerManager.StarChestSys.CurrentLevel() == 1,
        35 => UIManager.IsOpened<WorldFogPaidUI>(),
        37 => PlayerManager.GetShopInfo().GetNormalItemInfo(101)!.BuyCount == 1,
        38 => PlayerManager.GetShopInfo().GetNormalItemInfo(221)!.IsSoldOut,
        _ => true,
    };

    /// <summary>
    /// Looks for every kind of hold checked here: a mask or hand, forced guiding, a waiting arrow,
    /// a shown scroll view that is switched off, and a map that cannot be dragged. Without a world
    /// the map is not asked, since the condition stops at the null.
    /// </summary>
    private static void AssertFree()
    {
        Assert.False(Sight.IsLed || Sight.HasHand || GuideManager.IsForceGuiding());
        Assert.False(Widgets.IsShown("ToastArrowUI") || Widgets.IsShown("ToastArrowGoLevelUI"));
        Assert.DoesNotContain(Widgets.Shown(), static item => item.Get<ScrollView>() is { Enabled: false });
        Assert.True(WorldManager.GetWorld() is null || WorldManager.GetMap().EnableDrag);
    }

    /// <summary>The view is on its way to the first of them.</summary>
    private void HearOfPaidAreas()
    {
        AttendUntil(351);
        // Each check also taps, which turns the page of 351; the wait ends as soon as 352 is
        // current.
        Player.WaitUntil(() =>
        {
            Player.Tap(Hands.ScreenMiddle);
            return Graduate.StepOf(35) == 352;
        });
    }

    /// <summary>
    /// Leaves the step shown but not carried out, and returns the pupil so that a test can
    /// interrupt and then go on from there. For 372 the integer division gives group 37.
    /// </summary>
    private Graduate AttendUntil(int step)
    {
        var pupil = new Graduate(Player, step / 10);
        pupil.Reach(step / 10);
        pupil.Attend(step / 10, until: step);
        return pupil;
    }
}
