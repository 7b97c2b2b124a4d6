/*
 * Sends the player's clock years ahead or back and checks that rewards, purchases and the count of
 * days outlast the mistake. Time moves only through the clock and the offsets given to Restart, in
 * seconds.
 */
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Home;
using OrvoGame.Player;

namespace Tolvan.Play.Tests.Dailies;

public sealed class ClockAheadTests
{
    private const double Day = 86400;
    private const int MonthCard = 7;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AYearThatWasWrongOnceTakesNothingAway(bool fromTheFirstStart)
    {
        // Not started yet, so that one case can have the wrong year from its very first start.
        using var player = new TestPlayer(isOnline: true, starts: false);
        if (!fromTheFirstStart)
            player.Start();
        player.Clock.Advance(3650 * Day);
        if (fromTheFirstStart)
            player.Start();
        else
            player.Restart();
        // Claimed in the wrong year, so the claim date lies ten years ahead once the clock is
        // right again.
        Assert.True(DailyRewardDataHandler.ClaimReward(false));
        Stage.Purchase(MonthCard);

        player.Restart(-3650 * Day);
        // Emptied here, so that mail found at the end has come since.
        HomeManager.GetMailInfo().MailList.Clear();
        player.Restart(8 * Day);

        Assert.Contains(HomeManager.DailyTaskSys.GetMissions(), static task => task is not null);
        Assert.True(DailyRewardDataHandler.ClaimReward(false));
        Assert.False(HomeManager.DailyChargeSys.IsDailyChargePurchase(8));
        Assert.True(GemStoreDataHandler.ClaimMonthCard(ConfigManager.ChargeReward[MonthCard]!));
        Assert.NotEmpty(HomeManager.MailSys.GetAllMail());
    }

    /// <summary>As with an empty battery.</summary>
    [Fact]
    public void AClockThatFellBackFortyYearsForgetsNothing()
    {
        using var player = new TestPlayer();
        player.Restart(60 * Day);
        HomeManager.GetDailyChargeInfo().SetPurchase(3);

        player.Restart(-40 * 365 * Day);
        // Both jumps cancel out, so the game day must be 60 again.
        player.Restart(40 * 365 * Day);

        Assert.Equal(60, PlayerManager.GetVersionInfo().GetGameDay());
        Assert.True(HomeManager.DailyChargeSys.IsDailyChargePurchase(3));
    }
}
