/*
 * Follows a single run of a level through leaving, quitting, resuming, giving up and winning, and
 * checks what is kept each time. The tests drive the real windows by taps and keys, but fill
 * missions directly or call Stage.WinLevel where the way to the goal doesn't matter. Results are
 * read from the level's record, from the things on the isle and from the widgets. Star slots run
 * from 1 to 3, while their widgets are Mission0 to Mission2 and their history bits start at the
 * lowest.
 */
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;

namespace Tolvan.Play.Tests.Levels;

public sealed class LevelRunTests : RunTest
{
    private const int FirstOfTheDowns = 25;
    /// <summary>
    /// A number is appended to pick the button: 0 leads to the level map, 1 to the camp, and 2 asks
    /// whether to start over.
    /// </summary>
    private const string Exit = "ExitCommonLevelUI/Dialog/ButtonPanel/Button";
    private const string Skip = "LevelMainUI/MissionDetail/InProgress/Bottom/Skip/SkipButton";

    /// <summary>
    /// Counts by id, read anew at each use. Being sorted, two of them can be compared as wholes.
    /// </summary>
    private static SortedDictionary<int, int> Things => Stage.Census(LevelManager.Info.CurrentWordInfo);

    [Theory]
    [InlineData("map")]
    [InlineData("camp")]
    [InlineData("quit")]
    public void ARunGoesOnWhereItWasLeft(string way)
    {
        Stage.Level(Player, Starred);
        Mission(2).FillCollectCount();
        Player.Wait(2);
        // Taken before leaving, as the values that the resumed run is measured against.
        var (things, time) = (Things, Stage.Record(Starred).ElapsedTime);
        if (way != "quit")
        {
            Player.Tap("NavigationUI/NavBack");
            Player.Tap(Exit + (way == "map" ? 0 : 1));
            Player.Wait(2);
        }
        // All three ways end in a restart, so the state must come from the save and not from
        // memory. For "quit" this is the only step.
        Player.Restart();
        Assert.Equal(way == "camp", WorldHelper.IsCampWorld());
        Assert.Equal(way != "camp", IsOnLevelMap);

        Stage.Level(Player, Starred);
        Assert.Equal(things, Things);
        Assert.True(Stage.Record(Starred).ElapsedTime > time);
        Assert.True(Widgets.IsShown("LevelMainUI/Missions/Mission1/Star/Fill"));
        Stage.WinLevel();
        // Slot 2 is the second bit, so the star earned before the break counts with a win that
        // came after it.
        Assert.Equal(0b010, Stage.Record(Starred).MissionHistory);
    }

    [Fact]
    public void ARegionsTalkIsHeardOnce()
    {
        Stage.Level(Player, FirstOfTheDowns, begin: false);
        Player.WaitUntil(static () => Widgets.IsShown("TalkUI/Dialog"), 3);
        Stage.BeginLevel(Player);

        // Entering another level gives up the run, so the next visit starts a new one and yet must
        // skip the talk.
        Stage.Level(Player, Starred);
        Stage.Level(Player, FirstOfTheDowns, begin: false);
        Player.WaitUntil(static () => Widgets.IsShown("LevelGoalUI/Dialog"), 3);

        Stage.BeginLevel(Player);
        Stage.WinLevel();
        Stage.Level(Player, FirstOfTheDowns, begin: false);
        Player.WaitUntil(static () => Widgets.IsShown("LevelGoalUI/Dialog"), 3);
    }

    [Fact]
    public void ATalkThatAQuitCutShortComesAgainUntilItIsHeardOut()
    {
        // Twice, because being shown once more must not count as being heard either.
        for (var runs = 0; runs < 2; runs++)
        {
            Stage.Level(Player, FirstOfTheDowns, begin: false);
            Player.WaitUntil(static () => Widgets.IsShown("TalkUI/Dialog"), 3);
            Player.Restart();
        }

        // Here the level does begin, so the talk has been heard to its end before the restart.
        Stage.Level(Player, FirstOfTheDowns);
        Player.Restart();
        Stage.Level(Player, FirstOfTheDowns, begin: false);
        Player.WaitUntil(static () => Widgets.IsShown("LevelGoalUI/Dialog"), 3);
    }

    [Fact]
    public void TheFirstParachuteOfANewRunIsInViewSoonAndARunThatGoesOnWaitsForIt()
    {
        Stage.Level(Player, FirstOfTheDowns);
        // Being there isn't enough: the item must have come in past the left edge within six
        // seconds.
        Player.WaitUntil(static () => Widgets.Find("Floating/element") is { } item && Hands.PlaceOf(item).X > 0, 6);

        Player.Restart();
        Stage.Level(Player, FirstOfTheDowns);
        Player.Wait(5);
        Assert.Null(Widgets.Find("Floating/element"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARunThatIsGivenUpLeavesNoStarsAndNoTime(bool forAnotherLevel)
    {
        Stage.Level(Player, Starred);
        Mission(1).FillCollectCount();
        Player.Wait(5);
        // Entering another level must have the same effect as choosing to start over and
        // confirming it.
        if (forAnotherLevel)
            Stage.Level(Player, 1);
        else
        {
            Player.Type(Key.Escape);
            Player.Tap(Exit + 2);
            Player.Tap("MessageBoxUI/Dialog/Button/Button1");
            Player.WaitUntil(() => IsOnLevelMap, 1);
        }

        Stage.Level(Player, Starred, begin: false);
        Assert.False(Mission(1).IsDone());
        Assert.Equal(0, Stage.Record(Starred).MissionStatus);
        // The new run's clock may have moved a little, but the five seconds of the old run must be
        // gone.
        Assert.InRange(Stage.Record(Starred).ElapsedTime, 0, 1);
    }

    [Fact]
    public void AWinTakesAwayTheQuestionOfStartingOver()
    {
        Stage.Level(Player, Starred);
        Player.Type(Key.Escape);
        Player.Tap(Exit + 2);
        // The win comes while the question is still open; a later yes would otherwise throw away a
        // level already won.
        Stage.WinLevel();
        Player.Wait(1);
        Assert.False(Widgets.IsShown("MessageBoxUI"));
    }

    [Fact]
    public void OnlyNewStarsCountAndNoneAfterTheGoal()
    {
        Stage.Level(Player, Starred);
        // Star 1 is marked as earned earlier. Winning with 1 and 3 then adds one star, not two,
        // and the history becomes 0b101.
        Stage.Record(Starred).MissionHistory = 0b001;
        var stars = HomeManager.GetStarCount();
        Stage.WinLevel(1, 3);
        // The level is over by now, so filling star 2 must change neither the count nor the
        // history nor its widget.
        Mission(2).FillCollectCount();

        Assert.Equal(stars + 1, HomeManager.GetStarCount());
        Assert.Equal(0b101, Stage.Record(Starred).MissionHistory);
        Assert.Equal(Starred + 1, LevelManager.GetLastLevelId());
        Assert.False(Widgets.IsShown("LevelMainUI/Missions/Mission1/Star/Fill"));
    }

    [Fact]
    public void TheBackKeyStartsTheLevelAndAGoalReachedBeforeThatWinsIt()
    {
        Stage.Level(Player, 1);
        Mission(0).CollectCurCount = Mission(0).CollectMaxCount;
        Stage.Level(Player, 1, begin: false);
        Player.Type(Key.Escape);
        Assert.Equal(1, Stage.Record(1).PassCount);
    }

    [Fact]
    public void AStarIsBoughtOnlyWithEnoughGemsAndWhileItIsMissing()
    {
        Stage.Level(Player, Starred);
        var (cost, reward) = (Mission(1).Cost, Mission(1).Reward);
        // The reward may not lie on the isle yet, in which case it counts as 0.
        var before = Things.GetValueOrDefault(reward);
        // One gem short: the tap must neither finish the mission nor close the way to the next
        // try.
        Gems = cost - 1;
        Player.Tap("LevelMainUI/Missions/Mission0");
        Player.Tap(Skip);
        Assert.False(Mission(1).IsDone());

        Gems = cost;
        Player.Tap(Skip);
        Assert.Equal((0, before + 1), (Gems, Things[reward]));
        Assert.True(Widgets.IsShown("LevelMainUI/Missions/Mission0/Star/Fill"));

        Gems = 100;
        Player.Tap("LevelMainUI/Missions/Mission1");
        // The star is earned while its window is open, so the tap on the skip button comes too
        // late and must cost nothing.
        Mission(2).FillCollectCount();
        Player.Tap(Skip);
        Assert.Equal(100, Gems);
    }

    [Fact]
    public void CountsStopAt255()
    {
        // The largest value of a byte. Neither one more start nor one more win may carry the
        // counts past it or back to 0.
        Stage.Record(1).PlayCount = 255;
        Stage.Record(1).PassCount = 255;
        Stage.Level(Player, 1);
        Assert.Equal(255, Stage.Record(1).PlayCount);
        Stage.WinLevel();
        Assert.Equal(255, Stage.Record(1).PassCount);
    }

    [Theory]
    [InlineData("no record")]
    [InlineData("no row")]
    [InlineData("finished")]
    [InlineData("no map")]
    public void WhatCannotBePlayedLeadsBackToTheMapAndKeepsTheSavedRun(string flaw)
    {
        Stage.Level(Player, 1);
        var run = LevelManager.Info.CurrentWordInfo;
        LevelManager.LeaveLevel(false);
        var id = flaw == "no row" ? 999 : Challenge;
        // For "no record" the record isn't even touched; in the other cases it is fetched here,
        // and only "finished" closes the challenge.
        if (flaw != "no record")
            Stage.Record(id).ChallengeFinish = flaw == "finished";
        // Must be announced before EnterLevel, which is where the missing map is looked for.
        if (flaw == "no map")
            Player.ExpectError("map09999");

        // EnterLevel takes a number one below the level's id, so challenge 8 is entered as 7.
        Assert.False(LevelManager.EnterLevel(id - 1, flaw == "no map" ? 9999 : LevelManager.GetLevelMapID(Challenge)));
        Player.Wait(2);
        Assert.True(IsOnLevelMap && WorldHelper.IsNotWorld());
        Assert.Same(run, LevelManager.Info.CurrentWordInfo);
    }
}
