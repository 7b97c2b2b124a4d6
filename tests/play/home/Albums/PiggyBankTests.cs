/*
 * Plays the piggy bank from the outside: points come in through merges, missions or AddScore, and
 * a full bank then counts down. It ends by purchase or by running out of time, and either way the
 * level moves on and the score returns to zero. The tests move time with Player.Restart or
 * Player.Wait, then compare level, score, gems and widgets. Player, Stage-driven camp and Gems are
 * shared through the base class, so each test sets the amounts it depends on first.
 */
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Albums;

public sealed class PiggyBankTests : BuildingTest
{
    private const string Entry = "NavigationUI/Folder/Content/PiggyBank";
    private const string Content = "PiggyBankUI/Dialog/Content/";

    /// <summary>
    /// Looked up on each use, so a test never holds on to the system it saw before a
    /// Player.Restart.
    /// </summary>
    private static PiggyBankSystem Bank => HomeManager.PiggyBankSys;

    private static int Patience => ConfigManager.CoreData.piggyBankAvailableTime;

    [Fact]
    public void MissionsAndNewWorkersOfTheCampFeedItUnseen()
    {
        // Merging plain things earns nothing. The egg merge earns perLevel, and the hatching,
        // worker merge and completed mission together add 2 * perLevel + 10.
        var perLevel = ConfigManager.CoreData.npcScorePerLevel;
        Stage.Put(1001101, At(0, 0), At(1, 0), At(3, 0));
        Player.Drag(At(3, 0), At(1, 0));
        Player.Wait(1);
        Assert.Equal(0, Bank.GetScore());

        Stage.Put(7001100, At(-3, 0), At(-3, 2), At(-3, -2));
        BookDataHandler.MergeEgg(7001100, 3);
        Player.Wait(1);
        Assert.Equal(perLevel, Bank.GetScore());
        Stage.Hatch(1011, At(0, 2));
        Stage.Hatch(1011, At(0, 2));
        BookDataHandler.MergeNpc(1011, 3);
        Stage.World.MissionSys.FillCollectCount(1);
        MissionDataHandler.CompleteMission(1);
        Player.Wait(1);
        Assert.Equal(3 * perLevel + 10, Bank.GetScore());
        Assert.False(Widgets.IsShown(Entry));

        // With level 1 open the same kind of event leaves the score as it was.
        Stage.Level(Player, 1);
        EventManager.Send(new WorldMissionCompletedEvent(1, 10001));
        Assert.Equal(3 * perLevel + 10, Bank.GetScore());
    }

    [Fact]
    public void AFullBankWaitsAWhileAndTheLastOneRepeats()
    {
        // Levels go 0 to 1 to 2 and then stay at 2, so the third pass shows the last bank
        // following itself.
        foreach (var next in new[] { 1, 2, 2 })
        {
            Bank.AddScore(5000);
            Player.Restart(Patience - 100);
            // A full bank takes no more points, and trying must not restart its countdown: about
            // 100 seconds remain, with some slack for the time the restart takes.
            Bank.AddScore(5);
            Assert.Equal(Bank.GetMaxScore(), Bank.GetScore());
            Assert.InRange(Bank.GetCountDown(), 90, 100);
            Player.Restart(100);
            Assert.Equal((next, 0, 0), (HomeManager.GetPiggyBankInfo().Level, Bank.GetScore(), Bank.GetCountDown()));
        }
    }

    [Fact]
    public void ItIsBoughtForWhatItHoldsOnceItHoldsEnough()
    {
        Gems = 0;
        // 79 points are too few, so Buy opens no store and the window shows a hint instead of its
        // button; 79 + 21 = 100 is enough.
        Bank.AddScore(79);
        PiggyBankDataHandler.Buy();
        Bank.ShowDialog();
        Player.Wait(0.5f);
        Assert.False(Widgets.IsShown("PracticeStoreUI") || Widgets.IsShown(Content + "BuyButton"));
        Assert.Equal(Lang.Get(641), Widgets.Text(Content + "Panel/HintText"));

        Bank.AddScore(21);
        Player.Tap(Content + "BuyButton");
        // A refused payment keeps the 100 points, which is why the same button can be tapped
        // again.
        Player.AnswerStore(false);
        Player.Wait(0.5f);
        Assert.Equal((0, 100), (Gems, Bank.GetScore()));
        Player.Tap(Content + "BuyButton");
        Player.AnswerStore(true);
        Player.WaitUntil(static () => !Widgets.IsShown("PiggyBankUI"));
        Assert.Equal((100, 1, 0), (Gems, HomeManager.GetPiggyBankInfo().Level, Bank.GetScore()));
    }

    [Theory]
    [InlineData(0, 160, 1)]
    [InlineData(2, 600, 2)]
    public void APaymentAfterItRanOutPaysAndLeavesTheNextBankAlone(int level, int gems, int next)
    {
        Gems = 0;
        HomeManager.GetPiggyBankInfo().Level = level;
        Bank.AddScore(5000);
        // Read while the full bank is still current, because the payment arrives only after the
        // next bank has begun.
        var product = Bank.GetChargeID();
        PiggyBankDataHandler.Buy();
        Player.Restart(Patience + 1);
        // These points belong to the next bank and must survive the late payment, which pays only
        // what the old one held: 5000 capped to 160 at level 0 or 600 at level 2.
        Bank.AddScore(10);

        Stage.Purchase(product);

        Assert.Equal((gems, next, 10), (Gems, HomeManager.GetPiggyBankInfo().Level, Bank.GetScore()));
    }

    [Fact]
    public void ItsButtonWouldShowTheScoreAndLeadToWindowAndHelp()
    {
        // The entry does not appear by itself here, so its object is switched on by hand.
        Widgets.Get("NavigationUI/Folder/Content").Find("PiggyBank")!.SetActive(true);
        Bank.AddScore(150);
        Assert.Equal("150", Widgets.Text(Entry + "/CountText"));
        // The 150 points are short of the 160 the first bank holds; this event fills it, which
        // brings up the countdown.
        EventManager.Send(new WorldMissionCompletedEvent(1, 10001));
        Assert.True(Widgets.IsShown("eff_point_piggy") && Widgets.IsShown(Entry + "/CountDownText"));
        Player.Wait(1.5f);
        Assert.Equal((Lang.Get(1815), false), (Widgets.Text(Entry + "/CountText"), Widgets.IsShown("eff_point_piggy")));

        Player.Tap(Entry);
        Assert.Equal(210, Widgets.Get(Content + "Panel/Progress/Reward0").Rect!.AnchoredPosition.X);
        Player.Tap("PiggyBankUI/Dialog/HelpButton");
        Player.Tap("PiggyBankHelpUI/Dialog/First/Bottom/Right");
        Player.Tap("PiggyBankHelpUI/Dialog/Second/Bottom/Left");
        Player.Tap("PiggyBankHelpUI/Dialog/CloseButton");

        // Runs the whole countdown out at once while the window is open, without moving the clock.
        Bank.TickSec(Patience);
        Player.Step();
        Assert.False(Widgets.IsShown(Content + "CountdownText") || Widgets.IsShown("eff_piggybox4"));
    }
}
