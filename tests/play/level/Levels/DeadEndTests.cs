/*
 * Tests how the game notices that a run can't reach its goal any more, and what the player may do
 * then. Clear empties the land and hands out free tiles, on which a test puts just what it needs;
 * after a few seconds the message box does or doesn't appear. Its Button1 gives the run up, and
 * Button2, which KeepGoing taps, goes on with it. The later tests follow the run through leaving,
 * restarting and starting over, and compare the cost and IsContinue of a LevelEntry, which tell a
 * free new start from a run that is resumed.
 */
using OrvoGame;
using OrvoGame.Level;

namespace Tolvan.Play.Tests.Levels;

/// <summary>On the first isle, which wants a bud, and nothing comes by air.</summary>
public sealed class DeadEndTests : RunTest
{
    private const int First = 1, RoomsInMist = 97, NothingComes = 6;
    private const int Seed = 1001101, Sprout = 1001201, SeedCase = 3511006, Hamper = 3000201;
    private const string Word = "MessageBoxUI/Dialog";
    /// <summary>
    /// Buttons of the exit dialog, not of the message box.
    /// </summary>
    private const string LevelMap = "Button0", StartOver = "Button2";

    /// <summary>
    /// Made anew at each use, so cost and state are those of the moment.
    /// </summary>
    private static LevelEntry Entry => new(LevelInfo.ID2Index(First));

    [Theory]
    [InlineData(0, 0, 0, true)]
    [InlineData(0, 2, 0, true)]
    [InlineData(2, 2, 0, true)]
    [InlineData(8, 0, 0, false)]
    [InlineData(7, 0, 0, true)]
    [InlineData(3, 2, 0, false)]
    [InlineData(0, 0, 9, false)]
    [InlineData(0, 0, 6, true)]
    [InlineData(2, 0, 6, false)]
    public void TheGameSaysSoAsSoonAsWhatIsLeftCantReachTheGoal(int seeds, int sprouts, int taps, bool isDeadEnd)
    {
        // Three sprouts are needed for the bud, and seeds can make up for missing ones: 3 seeds
        // and 2 sprouts suffice, 2 and 2 don't. Eight seeds alone are enough and seven are not.
        // Taps left in the seed case count as seeds, so 2 seeds and 6 taps make 8 as well.
        Stage.Level(Player, First);
        var tiles = Clear();
        Put(Seed, seeds);
        Put(Sprout, sprouts);
        // Without taps there is no case at all, rather than an empty one.
        if (taps > 0)
            Stage.Put(SeedCase, tiles.Pop()).Info.ClickRemain = taps;
        // Long enough for the message to come, which matters most in the cases where it must not.
        Player.Wait(4);
        Assert.Equal(isDeadEnd, Widgets.IsShown(Word));

        // Takes its tiles from the same stack as the case, so nothing is put on top of anything
        // else.
        void Put(int id, int count)
        {
            for (; count > 0; count--)
                Stage.Put(id, tiles.Pop());
        }
    }

    /// <summary>It sounds only in the music room, where the tile that still sleeps keeps it out.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARoomThatIsHalfAwakeIsNoRoomForAPiano(bool isAwake)
    {
        const int Piano = 3511033;
        Stage.Level(Player, 159);
        Stage.World.MissionSys.FillCollectCount(3); // its hamper might hold dew
        Player.Wait(3);
        Clear();
        Vector2Int[] room = [new(3, 4), new(4, 4), new(3, 5), new(4, 5)];
        // The slice leaves out (3, 4), so one of the room's four tiles stays asleep and the piano
        // has no place to go.
        foreach (var tile in isAwake ? room : room[1..])
            Stage.World.UnlockSys.UnlockPosition(tile);
        Stage.Put(Piano, new Vector2Int(0, 4));
        Player.Wait(4);
        Assert.Equal(!isAwake, Widgets.IsShown(Word));
    }

    /// <summary>The last one put there is thrown away.</summary>
    [Theory]
    [InlineData(8, 0, false, TextId.GoalNeedsIt)]
    [InlineData(8, 0, true, TextId.GoalNeedsLuck)]
    [InlineData(8, 1, false, TextId.AskThrowAway)]
    public void TheBinSaysSoWhenTheGoalNeedsTheThing(int seeds, int sprouts, bool hasHamper, int text)
    {
        Stage.Level(Player, First);
        var tiles = Clear();
        if (hasHamper)
            Stage.Put(Hamper, tiles.Pop());
        Vector2Int last = default;
        // Sprouts come after the seeds, so the thing thrown away is a sprout if there is one. Of 8
        // seeds alone, losing one leaves 7, too few unless the hamper helps; with a sprout to
        // throw away, all 8 seeds remain.
        for (var i = 0; i < seeds + sprouts; i++)
            Stage.Put(i < seeds ? Seed : Sprout, last = tiles.Pop());
        Player.LookAt(last);
        Player.Tap(last);
        Player.Tap("WorldStatusUI/Content/DestroyButton");
        Player.Wait(0.5f);
        Assert.StartsWith(Lang.Get(text), Widgets.Text(Word + "/Desc/Text"), StringComparison.Ordinal);
    }

    [Fact]
    public void WhatHangsInABubbleComesByAirOrLiesInTheMistIsNotLost()
    {
        Stage.Level(Player, First);
        // Three sprouts would be enough for the bud, but they still hang in the air, where Clear
        // doesn't reach them.
        Stage.World.GetLootOrbLayer().PushOrb(Stage.World.BeginPos, Sprout, 3);
        AssertQuiet();
        Stage.Level(Player, Starred);
        AssertQuiet();
        Stage.Level(Player, RoomsInMist);
        AssertQuiet();

        void AssertQuiet()
        {
            // With the land empty, only what is still to come can keep the game quiet.
            Clear();
            Player.Wait(4);
            Assert.False(Widgets.IsShown(Word));
        }
    }

    /// <summary>Whoever thinks it over may start over later, also after a visit to the level map.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(StartOver)]
    [InlineData(LevelMap)]
    public void AfterADeadEndTheIsleStartsAnewForNothingOnce(string? laterExit)
    {
        // Read before the first run, because after giving up the entry costs nothing.
        var price = Entry.Cost;
        Stage.Level(Player, First);
        GiveUp();
        Assert.Equal((0, false), (Entry.Cost, Entry.IsContinue));

        // The free start must survive a restart of the program and a run on another level.
        Player.Restart();
        Stage.Level(Player, First + 1);
        Stage.LevelMap(Player, First + 1);
        LevelEntry.OpenDialog(Entry.Index);
        Assert.False(Widgets.IsShown("GuideLevelDetailUI/Dialog/Content/StartButton/Power"));
        Player.StartLevel(Entry);
        // Things on the land show that the isle has begun anew and is not the one that was
        // cleared.
        Assert.NotEmpty(Stage.Things);
        GiveUp();
        // The free start is used up: giving up a second time brings back the full price.
        Assert.Equal((price, false), (Entry.Cost, Entry.IsContinue));

        void GiveUp()
        {
            Clear();
            if (laterExit is not null)
            {
                KeepGoing();
                Player.Type(Key.Escape);
                Player.Tap("ExitCommonLevelUI/Dialog/ButtonPanel/" + laterExit);
                Player.Wait(0.5f);
            }
            if (laterExit == LevelMap)
            {
                Player.WaitUntil(static () => IsOnLevelMap);
                LevelEntry.OpenDialog(Entry.Index);
                Player.StartLevel(Entry);
            }
            // All three ways end at the same button: at once, after asking to start over, or after
            // coming back to the run from the map.
            Player.Tap(Word + "/Button/Button1");
            Player.WaitUntil(static () => IsOnLevelMap);
        }
    }

    [Fact]
    public void WhoeverKeepsGoingIsLeftInPeace()
    {
        Stage.Level(Player, First);
        Stage.Put(Seed, Clear().Pop());
        KeepGoing();
        // Even taking away the last seed, which makes things worse, must not bring the message
        // back.
        Stage.Things[0].PopSelf();
        Player.Wait(4);
        Assert.False(Widgets.IsShown(Word));
    }

    [Theory]
    [InlineData(First, false, true)]
    [InlineData(NothingComes, false, false)]
    [InlineData(NothingComes, true, true)]
    public void TheWayOutKeepsTheRunAndSaysWhetherComingBackCostsEnergy(int level, bool isLost, bool isFree)
    {
        Stage.Level(Player, level);
        Player.Wait(1);
        if (isLost)
        {
            Stage.Put(Seed, Clear().Pop());
            KeepGoing();
        }
        // Counted before leaving, to prove afterwards that the same run goes on and not a new one.
        var things = Stage.Things.Count;
        Player.Type(Key.Escape);
        Assert.Equal(!isFree, Widgets.Text("ExitCommonLevelUI/Dialog/HintText").Contains("energy"));
        Player.Tap("ExitCommonLevelUI/Dialog/ButtonPanel/" + LevelMap);
        Player.WaitUntil(static () => IsOnLevelMap);

        var entry = new LevelEntry(LevelInfo.ID2Index(level));
        // The run is kept in each case, but only the first isle and a lost run may be resumed for
        // nothing.
        Assert.Equal((true, isFree), (entry.IsContinue, entry.Cost == 0));
        LevelEntry.OpenDialog(entry.Index);
        Player.StartLevel(entry);
        Assert.Equal(things, Stage.Things.Count);
    }

    [Fact]
    public void ALostRunThatPatienceHasSavedCanBeLeftAndGoneOnWith()
    {
        Stage.Level(Player, First);
        var tiles = Clear();
        KeepGoing();
        // Enough for the bud, so the run is no longer lost. Finding all three after coming back
        // shows that it was resumed, not started afresh.
        for (var i = 0; i < 3; i++)
            Stage.Put(Sprout, tiles.Pop());
        Leave();
        LevelEntry.OpenDialog(Entry.Index);
        Player.StartLevel(Entry);
        Assert.Equal(3, Stage.TilesOf(Sprout).Count);
    }

    [Fact]
    public void TheFreeStartOutlivesALostRunThatGivesWayToAnother()
    {
        Stage.Level(Player, NothingComes);
        Stage.Put(Seed, Clear().Pop());
        KeepGoing();
        Leave();
        // A run on another level takes the place of the lost one. There is nothing left to resume,
        // but the free start stays.
        Stage.Level(Player, First);
        Stage.LevelMap(Player, First);

        var entry = new LevelEntry(LevelInfo.ID2Index(NothingComes));
        Assert.Equal((0, false), (entry.Cost, entry.IsContinue));
    }

    /// <summary>
    /// Needs the message box, so the land must already be a dead end.
    /// </summary>
    private void KeepGoing()
    {
        Player.Tap(Word + "/Button/Button2");
        Player.Wait(1);
    }

    private void Leave()
    {
        Player.Type(Key.Escape);
        Player.Tap("ExitCommonLevelUI/Dialog/ButtonPanel/" + LevelMap);
        Player.WaitUntil(static () => IsOnLevelMap);
    }

    /// <summary>Returns the free tiles, no two of them side by side.</summary>
    private static Stack<Vector2Int> Clear()
    {
        Stage.Things.ForEach(static thing => thing.PopSelf());
        // Like the squares of one colour on a chessboard: (2, 2) and (3, 3) are taken, (2, 3) is
        // not. What is put there lies apart until a test moves it.
        return new Stack<Vector2Int>(Stage.AwakeTiles.Where(static tile => (tile.X + tile.Y) % 2 == 0));
    }
}
