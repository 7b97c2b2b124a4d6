/*
 * Checks that a won level pays once, whether the player quits, crashes or claims twice. Two tests
 * go through the victory widgets with restarts in between; the other two call LevelWin directly
 * and compare Parcels and Gems.
 */
using OrvoGame.Config.Level;
using OrvoGame.Home;
using OrvoGame.Level;

namespace Tolvan.Play.Tests.Levels;

public sealed class WinTests : RunTest
{
    private const string Victory = "LevelVictoryUI/Dialog/ConfirmButton";
    private const string Confirm = "LevelRewardUI/ConfirmButton";
    private const string Continue = "ChallengeVictoryUI/Dialog/Buttons/ContinueButton";

    /// <summary>Two are free, and one holds what the stars gave.</summary>
    private const int Gifts = 3;

    private static ChallengeALevelCfgLine ChallengeRow =>
        (ChallengeALevelCfgLine)LevelManager.GetLevelCfgByID(Challenge)!;

    /// <param name="stage">How far the player gets: the goal, the victory's dialog, the picker, its confirming.</param>
    [Theory]
    [InlineData(0, false)]
    [InlineData(0, true)]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(2, true)]
    [InlineData(3, false)]
    [InlineData(3, true)]
    public void AQuitAfterTheGoalNeitherLosesNorDoublesTheWin(int stage, bool isCrash)
    {
        Stage.Level(Player, Starred);
        var stars = HomeManager.GetStarCount();
        Stage.WinLevel(1, 2);
        // At stage 0 the quit comes 0.05 seconds after the goal; the later stages wait 3.5
        // seconds, so that the victory's button is there to tap.
        Player.Wait(stage == 0 ? 0.05f : 3.5f);
        if (stage >= 2)
            Player.Tap(Victory);
        if (stage == 3)
            TakeRewards();
        if (isCrash)
            Crash();
        else
            Player.Restart();
        // Stages 0 to 2 quit before confirming, so the restarted game has to offer the picker
        // again. At stage 3 the rewards were taken already, and a second offer would fail the
        // check of Confirm below.
        if (stage < 3)
            TakeRewards();

        Player.Restart();
        Assert.True(IsOnLevelMap && !Widgets.IsShown(Confirm));
        Assert.Equal((1, stars + 2), (LevelManager.GetLevelPassCount(Starred), HomeManager.GetStarCount()));
        Assert.Equal(Gifts, HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList.Count);
        Assert.Equal(1, LevelManager.Info.GetLevelChestUnlockInfo().GetLevelChestValidCount());
    }

    [Fact]
    public void EachOfThreePassesBringsItsWorkerOnceAcrossQuits()
    {
        for (var pass = 0; pass < 3; pass++)
        {
            Stage.Level(Player, Challenge, begin: false);
            Assert.Equal(ChallengeRow.TimeList[pass], ((ChallengeLevel)LevelManager.LevelController!).GetRemainTime());
            Stage.BeginLevel(Player);
            Stage.WinLevel();
            // Waits 0, 2 and 4 seconds, so each quit falls at a different moment after the win.
            Player.Wait(2 * pass);
            Player.Restart();
            Player.Tap(Continue);
            Player.Restart();
            Assert.False(Widgets.IsShown(Continue));
        }
        Assert.Equal(ChallengeRow.RewardList, Parcels);
        Assert.True(Stage.Record(Challenge) is { ChallengeFinish: true, PassCount: 3 });
        Assert.Equal(Challenge + 1, LevelManager.GetLastLevelId());
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 1)]
    public void ADoubleThatCannotBePaidIsASingle(int lacking, int workers)
    {
        Stage.Level(Player, Challenge);
        Stage.WinLevel();
        // With lacking = 1 the player is one gem short: the claim still succeeds, but brings one
        // worker and leaves the gems alone. With 0 it brings two and leaves no gems.
        var gems = Gems = ChallengeRow.DoubleList[0] - lacking;
        Assert.True(LevelWin.TakeChallengePrize(true));
        Assert.False(LevelWin.TakeChallengePrize(true));
        Assert.Equal(Enumerable.Repeat(ChallengeRow.RewardList[0], workers), Parcels);
        Assert.Equal(lacking == 0 ? 0 : gems, Gems);
    }

    [Fact]
    public void RewardsArePaidFirstAndGivenOnce()
    {
        const int Seed = 1001101;
        Stage.Level(Player, Starred);
        Stage.WinLevel();
        List<LevelRewardItem> offer =
            [new() { Type = LevelRewardItemType.PayItem, ID = Seed, Count = 2, Price = 3, SpendPrice = 6 }];
        bool Claim() => LevelWin.TakeRewards(offer, isChestInSlot: false);

        Gems = 5;
        Assert.False(Claim());
        Assert.Empty(Parcels);
        // Twelve gems would pay the price of 6 twice, so the second refusal can't come from a lack
        // of gems; 6 must be left.
        Gems = 12;
        Assert.True(Claim());
        Assert.False(Claim());
        Assert.Equal([Seed, Seed], Parcels);
        Assert.Equal(6, Gems);
    }

    private void TakeRewards()
    {
        Player.Tap(Confirm);
        Player.Step(2);
    }
}
