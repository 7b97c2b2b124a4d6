/*
 * Plays levels roughly and checks that the way home stays open and the camp stays as it was. The
 * first test fumbles at random with wins and timeouts thrown in, audits after each fumble, and
 * then lets GoHome find the camp again. The second lets a HabitPlayer play a level and compares a
 * text summary of the camp from before, during and after.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.Level;
using Tolvan.Play.Habits;
using Tolvan.Play.Rough;

namespace Tolvan.Play.Tests.Levels;

public sealed class RoughLevelTests : RunTest
{
    [Theory]
    [InlineData(Challenge, 2)]
    [InlineData(15, 51)]
    public void WhateverHappensWheneverTheBackKeyLeadsHome(int levelId, int seed)
    {
        // Both draw from the same fixed seed, so a failing case can be repeated.
        var (hands, random) = (new RoughHands(Player, seed), new Random(seed));
        var audit = new Audit(Player);
        for (var round = 0; round < 12; round++)
        {
            // Wins of earlier rounds would otherwise carry over, and each round is to meet the
            // level as one not yet passed.
            Stage.Record(levelId).PassCount = 0;
            Stage.Level(Player, levelId, begin: random.Next(2) == 0);
            for (var fumbles = random.Next(40); fumbles > 0; fumbles--)
            {
                // About one fumble in ten sets off a win or a timeout up to a second later, so
                // that it strikes in the middle of what the hands do next, or on the way home.
                if (random.Next(10) == 0)
                    Tween.After(random.NextSingle(), random.Next(2) == 0 ? Win : RunOutOfTime);
                hands.Fumble();
                audit.Check();
            }

            Player.Resize(720, 1280);
            if (random.Next(3) == 0)
                Player.Restart();
            GoHome();
        }
    }

    /// <summary>Levels with a house, with workers to hatch, and with stores.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(12)]
    public void WhatIsHatchedOrBuiltInALevelLeavesTheCampAlone(int levelId)
    {
        Stage.Hatch(1021, Stage.Lawn(Player));
        Stage.LevelMap(Player);
        var before = Camp();
        Stage.Level(Player, levelId);
        var (level, limit) = (LevelManager.LevelController!, Player.Clock.Seconds + 300);
        // Ends with the level or after 300 seconds of game time. Whether it is won doesn't matter
        // here.
        new HabitPlayer(Player, 1) { Aims = [0] }.PlayUntil(() => level.IsOver || Player.Clock.Seconds > limit);
        // Compared once while the level is still loaded and again after leaving, since a leak
        // could happen at either point.
        Assert.Equal(before, Camp());
        LevelManager.LeaveLevel(true);
        Assert.Equal(before, Camp());

        static string Camp()
        {
            var camp = HomeManager.GetWorldInfo();
            camp.LootOrbInfo.LootOrbInfoList.Clear(); // only what stars gave comes home
            return string.Join(' ', Stage.Census(camp))
                + string.Join(' ', Enum.GetValues<CurrencyType>().Select(PlayerManager.GetCurrencyLimit))
                + $" light {HomeManager.GetDragonPower()} workers {camp.NpcInfo.NpcInfoList.Count}";
        }
    }

    private static void Win()
    {
        // Runs with a delay, when the level may have been left already.
        if (WorldHelper.IsLevelWorld())
            Stage.WinLevel();
    }

    private static void RunOutOfTime()
    {
        // Adding just what remains brings the time left to zero. Common levels and finished
        // challenges are left alone.
        if (LevelManager.LevelController is ChallengeLevel { IsOver: false } level)
            level.Record.ElapsedTime += level.GetRemainTime();
    }

    /// <summary>With the back key alone, but for the windows that ask for a choice.</summary>
    private void GoHome()
    {
        Player.Wait(2);
        if (Host.HasQuit)
            Player.Start();
        // Home means the camp with no passing window open. After 20 steps without getting there
        // the test names the window it is stuck at.
        for (var tries = 0; !WorldHelper.IsCampWorld() || UIManager.FindNotPermanentUi() is not null; tries++)
        {
            Assert.True(tries < 20, $"Stuck at {UIManager.FindNotPermanentUi()?.Name}");
            var button = UIManager.FindNotPermanentUi() switch
            {
                ExitChallengeLevelUI => "ExitChallengeLevelUI/Dialog/QuitButton",
                ExitCommonLevelUI => "ExitCommonLevelUI/Dialog/ButtonPanel/Button1",
                CommonLevelRewardUI => "LevelRewardUI/ConfirmButton",
                GuideLevelRewardUI => "GuideLevelRewardUI/ConfirmButton",
                _ => null,
            };
            // An open detail window is closed by the back key first, before the button of the
            // other window is tapped.
            if (button is not null && !UIManager.IsOpened<ElementDetailUI>())
                Player.Tap(button);
            else
                Player.Type(Key.Escape);
            Player.Wait(1);
        }

        Assert.False(Stage.World.IsPause());
        Assert.DoesNotContain(["LevelMainUI", "LevelClockUI", "LevelMapUI"], Widgets.IsShown);
    }
}
