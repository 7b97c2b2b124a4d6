/*
 * Checks what it costs to enter a level, when coming back is free, and which levels can't be
 * entered. The tests go from the level map through a level's dialog to its start button, then
 * compare energy, play count and current level with what they were. Restarting the program in
 * between shows what was saved. Levels are addressed in two ways: the map and LevelEntry take an
 * index from 0, Stage.Record and Stage.Level an id that is one higher.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Level;

namespace Tolvan.Play.Tests;

public sealed class LevelEntryTests : PlayTest
{
    /// <summary>
    /// Leaves out the window's name, so the same path serves the guide, the ordinary and the
    /// challenge dialog.
    /// </summary>
    private const string Start = "Dialog/Content/StartButton";

    /// <summary>Who has only begun to learn may leave as often as he likes.</summary>
    [Theory]
    [InlineData(3, false, false)]
    [InlineData(3, true, false)]
    [InlineData(0, false, true)]
    public void ARunThatEndedWithTheProgramGoesOnForNothingButNotOneThatThePlayerLeft(
        int index, bool crash, bool isFreeForever)
    {
        var node = $"LevelSceneItem_{index}/Content/ClickArea";
        Stage.LevelMap(Player, index);
        Player.Tap(node);
        var cost = int.Parse(Widgets.Text($"{Start}/Power/Text"));
        Player.Tap(Start);
        // A second tap on the same spot, while the first is already starting the level, must
        // neither charge again nor count as another play.
        Player.Tap(Hands.PlaceOf(Widgets.Get(Start)));
        Stage.BeginLevel(Player);
        Player.Wait(1);
        Assert.True(cost > 0 && WorldHelper.IsLevelWorld());
        Assert.Equal((30 - cost, 1), (HomeManager.GetUserPower(), (int)Stage.Record(index + 1).PlayCount));

        // With a crash only the autosave may survive: it is written first, and saving is switched
        // off before the restart.
        if (crash)
        {
            PlayerManager.ArchiveSys.OnAutoSaveArchive();
            Player.Wait(1);
            PlayerManager.ArchiveSys.SetSkipArchive();
        }

        Player.Restart();
        Player.Tap(node);
        Assert.Equal("Continue", Widgets.Text($"{Start}/StartText"));
        Assert.False(Widgets.IsShown($"{Start}/Power"));
        Player.StartLevel(new LevelEntry(index));
        Assert.Equal(30 - cost, HomeManager.GetUserPower());

        // Leaving through the dialog is the player's own choice, so going on has its price again,
        // except at index 0.
        Player.Tap("NavBack");
        Player.TapThroughCurtain("ExitCommonLevelUI/Dialog/ButtonPanel/Button0");
        Player.Tap(node);
        Assert.Equal("Continue", Widgets.Text($"{Start}/StartText"));
        Assert.Equal(isFreeForever, !Widgets.IsShown($"{Start}/Power"));
        Assert.Equal(isFreeForever ? 0 : cost, new LevelEntry(index).Cost);
    }

    [Fact]
    public void QuittingBehindTheCurtainCostsNothing()
    {
        Stage.LevelMap(Player);
        Player.Tap("LevelSceneItem_0/Content/ClickArea");
        Player.Tap(Start);
        Assert.True(Widgets.IsShown("ReadyUI"));
        // The curtain is still down here, so energy must not yet have been saved as spent.
        Player.Restart();
        Assert.Equal(30, HomeManager.GetUserPower());
    }

    [Fact]
    public void ALevelThatRefusesCostsNothingAndIsNotAnnounced()
    {
        var entered = new List<int>();
        EventManager.Register<LevelEnterEvent>(level => entered.Add(level.LevelId));
        Stage.LevelMap(Player, 9);
        Stage.Record(8).ChallengeFinish = true;
        LevelEntry.OpenDialog(7);
        Player.Tap(Start);
        Player.Wait(1);
        Assert.True(Widgets.IsShown("LevelMapUI"));
        Assert.Equal((30, 9), (HomeManager.GetUserPower(), LevelManager.Info.CurrentLevelIndex));
        Assert.Empty(entered);
        // The counterpart: a level that does open is announced, which proves that the empty list
        // above was not due to a deaf listener.
        Stage.Level(Player, 4, begin: false);
        Assert.Equal([4], entered);
    }

    [Fact]
    public void AFinishedChallengeAndAnUnknownLevelHaveNoStartButton()
    {
        Stage.LevelMap(Player, 9);
        UIQueueHelper.Enqueue<LevelDetailUI>(999);
        Player.Wait(0.5f);
        Assert.False(Widgets.IsShown("LevelDetailUI"));

        // Three wins finish a challenge: the third reward is ticked and the start button is gone.
        Stage.Record(8).PassCount = 3;
        UIQueueHelper.Enqueue<ChallengeDetailUI>(7);
        Assert.True(Widgets.IsShown("ChallengeDetailUI/Dialog/Content/Reward/Reward2/Status/Yes"));
        Assert.False(Widgets.IsShown(Start));
    }

    [Fact]
    public void AChallengeAsksTheEnergyOfItsNextRound()
    {
        Stage.LevelMap(Player, 9);
        Stage.Record(8).PassCount = 2;
        var row = (OrvoGame.Config.Level.ChallengeALevelCfgLine)LevelManager.GetLevelCfgByID(8)!;
        // Two rounds are won, so entry 2 of the lists holds for the third. This leaves one point
        // less than it asks: at a price of 5, 26 are spent and 4 remain.
        HomeManager.CostUserPower(30 - row.ActionPointList[2] + 1);
        LevelEntry.OpenDialog(7);
        Assert.Equal(MiscHelper.FormatDate(row.TimeList[2]), Widgets.Text("Dialog/Content/Time/Text"));
        Player.Tap(Start);
        Player.Wait(1);

        Assert.True(Widgets.IsShown("GetUserPowerUI") && WorldHelper.IsNotWorld());
        Assert.Equal((9, 0), (LevelManager.Info.CurrentLevelIndex, (int)Stage.Record(8).PlayCount));
    }
}
