/*
 * Tests a challenge level, which is played against the clock: when time runs, what more of it
 * costs, and what happens when it is up. Stage.Level starts a run, and with begin: false it stops
 * short of the play itself, so the full time can still be read. Most tests then set Left to a
 * small value and let the game notice by itself that time is up, which brings the offer of extra
 * time; declining that loses the run. Leaving or restarting shows what is kept for the next visit.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Level;

namespace Tolvan.Play.Tests.Levels;

public sealed class ChallengeRunTests : RunTest
{
    private const string Offer = "AddChallengeTimeUI/Dialog/";
    private const string Plus = "LevelClockUI/ClockPanel/AddTimeButton";

    private static float Left
    {
        get => ((ChallengeLevel)LevelManager.LevelController!).GetRemainTime();
        // Time left can't be set directly, so the difference is added to the time used: with 60
        // left, setting 10 adds 50. It needs a running challenge, since both accessors go through
        // the current controller.
        set => LevelManager.LevelController!.Record.ElapsedTime += Left - value;
    }

    /// <summary>
    /// Only looping sounds count as music, so a fanfare or a click does not appear here. The name
    /// is the last part of the event's path.
    /// </summary>
    private static IEnumerable<string> Musics => Host.Sound.Sounding
        .Where(static sound => sound.Event.Loops).Select(static sound => sound.Event.Path.Split('/')[^1]);

    [Fact]
    public void TheClockWaitsForTheCountdownAndForDialogs()
    {
        Stage.Level(Player, Challenge, begin: false);
        var limit = Left;
        Player.Type(Key.Escape);
        Player.Wait(2);
        Player.Type(Key.Escape);
        Assert.Equal("2", Widgets.Text("LevelCountDownUI/Root/TimeText"));
        Assert.Equal(limit, Left);
        // The countdown, held at 2 by the dialog, takes about 1.5 of these 3.5 seconds, so the
        // clock has lost 2.
        Player.Wait(3.5f);
        Assert.Equal(limit - 2, Left, 0.2f);

        Player.Type(Key.Escape);
        Player.Wait(5);
        Player.Tap("ExitChallengeLevelUI/Dialog/QuitButton");
        Player.Tap("ExitCommonLevelUI/Dialog/ButtonPanel/Button0");
        // Neither the 5 seconds in the dialog nor an hour with the program closed may be taken
        // from the run.
        Player.Restart(3600);
        Stage.Level(Player, Challenge, begin: false);
        Assert.Equal(limit - 2, Left, 0.2f);
    }

    [Fact]
    public void TheFirstExtraTimeIsFreeAndThenItGetsDearer()
    {
        var (prices, seconds) = (ConfigManager.CoreData.addTimeCosts, ConfigManager.CoreData.addLevelTime);
        Stage.Level(Player, Challenge);
        Assert.False(Widgets.IsShown(Plus));
        // Having no gems at all proves that the first purchase is free.
        Gems = 0;
        Left = 10;
        Player.Tap(Plus);
        Player.Tap(Offer + "BuyButton");
        Assert.Equal(10 + seconds, Left, 0.5f);

        Player.Wait(1);
        // Now the time runs out and the offer comes unasked. One gem too few buys nothing and
        // leaves the clock at 0; the exact price empties the purse, and the run goes on with just
        // the added seconds.
        Left = 0.1f;
        Gems = prices[1] - 1;
        Player.Tap(Offer + "BuyButton");
        Assert.Equal((0f, prices[1] - 1), (Left, Gems));
        Gems = prices[1];
        Player.Tap(Offer + "BuyButton");
        Assert.Equal(0, Gems);
        Assert.Equal(seconds, Left, 0.5f);
    }

    [Fact]
    public void AMergeThatBeganInTimeStillWins()
    {
        const int Bud = 1001301;
        Stage.Level(Player, Challenge);
        var tiles = Stage.AwakeTiles.Where(Stage.Elements.IsEmptyPosition).Take(3).ToArray();
        Stage.Put(Bud, tiles);
        // Set last, so that time runs out while the merge begun on the next line is still under
        // way.
        Left = 0.1f;
        Stage.Elements.MergeController.MergeEntity(Stage.Elements.Matcher.WithID(Bud), tiles[0], 1);
        Player.Wait(0.5f);
        Assert.Equal(1, Stage.Record(Challenge).PassCount);
    }

    [Fact]
    public void AHandThatIsStillMergingBuysNoTime()
    {
        Stage.Level(Player, Challenge);
        Left = 0.1f;
        Player.WaitUntil(static () => Widgets.IsShown(Offer + "BuyButton"));
        Player.Wait(0.25f);
        // Keeps the bare spot, as a hand would that was tapping there before the offer came. The
        // taps fall about 0.25 and 0.55 seconds after the button appears. As the first extra time
        // is free, either would raise Left if it counted.
        var place = Hands.PlaceOf(Widgets.Get(Offer + "BuyButton"));
        Player.Tap(place);
        Player.Wait(0.3f);
        Player.Tap(place);
        Player.Wait(0.5f);
        Assert.Equal(0, Left);
    }

    [Fact]
    public void TheOffersNameTheSecondsThatThisRunHasOrGetsBack()
    {
        Stage.Level(Player, Challenge);
        Player.Wait(3.5f);
        Player.Type(Key.Escape);
        Player.Tap("ExitChallengeLevelUI/Dialog/AddTimeButton");
        Player.Wait(0.5f);
        // Only time already used can be given back, so after 3.5 seconds the offer is 4 and not
        // the full amount.
        Assert.Equal("+4s", Widgets.Text(Offer + "TimeText"));

        Player.Tap(Offer + "CloseButton");
        Player.Wait(1);
        Left = 7.9f;
        Player.Type(Key.Escape);
        Player.Tap("ExitChallengeLevelUI/Dialog/QuitButton");
        Player.Tap("ExitCommonLevelUI/Dialog/ButtonPanel/Button0");
        Player.WaitUntil(static () => Widgets.IsShown("LevelMapUI") && !Widgets.IsShown("ReadyUI"));
        LevelEntry.OpenDialog(LevelInfo.ID2Index(Challenge));
        // Time left is cut down to whole seconds: 7.9 reads as 7.
        Assert.Equal("7s", Widgets.Text("ChallengeDetailUI/Dialog/Content/Time/Text"));
    }

    [Fact]
    public void ItsMusicGivesWayToTheFanfareAndThenTheMapsTuneGoesOn()
    {
        Stage.Level(Player, Challenge);
        Assert.Equal(["m_chapter_2"], Musics);
        Stage.WinLevel();
        Player.WaitUntil(() => IsHeard(Configure.Audio.Level.LevelFinish));
        Assert.Empty(Musics);
        Player.Wait(5);
        // Keeps this very sound, to show below that the tune already playing behind the victory
        // goes on at the map and is not started afresh.
        var tune = Assert.Single(Host.Sound.Sounding, static sound => sound.Event.Loops);
        LevelManager.LeaveLevel(true);
        Player.Wait(3);
        Assert.Equal(["m_yingdi"], Musics);
        Assert.Contains(tune, Host.Sound.Sounding);
    }

    [Fact]
    public void TheClockStandsStillWhileTheWindowIsMinimised()
    {
        Stage.Level(Player, Challenge);
        var left = Left;
        Host.SetPaused(true);
        Player.Wait(5);
        Player.LookAway(3600);
        Assert.Equal(left, Left, 0.5f);
    }

    [Fact]
    public void AQuitRightAfterTheLossLeavesNoRunWithoutTimeAndSendsNothingHome()
    {
        Stage.Level(Player, Challenge, begin: false);
        var limit = Left;
        Stage.BeginLevel(Player);
        Left = 0.1f;
        Player.Tap(Offer + "CloseButton");
        // No wait before this: the loss must already be settled when the offer is declined, or the
        // next run would begin with an empty clock.
        Player.Restart();
        Assert.Empty(HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList);
        Stage.Level(Player, Challenge, begin: false);
        Assert.Equal(limit, Left);
    }

    [Fact]
    public void TheBackKeyDeclinesWhichLosesOnlyWhenTheTimeIsUp()
    {
        Stage.Level(Player, Challenge);
        var limit = Left;
        Left = 2;
        Player.Tap(Plus);
        Player.Type(Key.Escape);
        // Time was left, so closing the offer only goes back to the game. After the wait below it
        // has run out, and the same key means defeat.
        Assert.False(LevelManager.LevelController!.IsOver);

        Player.Wait(3);
        Player.Type(Key.Escape);
        // A win that comes after the defeat must not undo it, as the PassCount of 0 shows.
        Stage.WinLevel();
        Player.WaitUntil(() => Widgets.IsShown("ChallengeFailUI"));
        Player.Type(Key.Escape);
        Player.WaitUntil(() => IsOnLevelMap, 1);
        Assert.Equal(0, Stage.Record(Challenge).PassCount);

        Player.Wait(1);
        Stage.Level(Player, Challenge, begin: false);
        Assert.Equal(limit, Left, 0.5f);
    }

    /// <summary>One has no shop: nothing that it could sell would help.</summary>
    [Theory]
    [InlineData(Challenge, true)]
    [InlineData(165, false)]
    public void WhoLeavesOrLosesIsSentOnlyToAShopThatIsThere(int level, bool hasShop)
    {
        Stage.Level(Player, level);
        Player.Type(Key.Escape);
        Assert.Equal(hasShop, Widgets.IsShown("ExitChallengeLevelUI/Dialog/GoShopButton"));
        Player.Tap("ExitChallengeLevelUI/Dialog/CloseButton");
        // The shop has to be missing from both windows, the one for leaving and the one for
        // losing.
        Left = 0.1f;
        Player.Tap(Offer + "CloseButton");
        Player.WaitUntil(static () => Widgets.IsShown("ChallengeFailUI"));
        Assert.Equal(hasShop, Widgets.IsShown("ChallengeFailUI/Dialog/GoShop"));
    }
}
