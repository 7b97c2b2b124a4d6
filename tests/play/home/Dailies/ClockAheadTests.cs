/*
 * Starts games under a clock that is far ahead or behind, sets it right again, and checks that
 * daily gifts, month card, tasks, mail and purchases still follow the true day. Each test makes
 * its own TestPlayer, since some need the clock moved before the first Start. Time passes mainly
 * through Restart, whose argument may be negative.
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
        using var player = new TestPlayer(isOnline: true, starts: false);
        // Either the game first starts in the wrong year, or it starts on the right day and meets
        // the wrong year at a restart.
        if (!fromTheFirstStart)
            player.Start();
        player.Clock.Advance(3650 * Day);
        if (fromTheFirstStart)
            player.Start();
        else
            player.Restart();
        Assert.True(DailyRewardDataHandler.ClaimReward(false));
        Stage.Purchase(MonthCard);

        player.Restart(-3650 * Day);
        // Emptied so that mail found at the end must have come after the clock was set right.
        HomeManager.GetMailInfo().MailList.Clear();
        player.Restart(8 * Day);

        Assert.Contains(HomeManager.DailyTaskSys.GetMissions(), static task => task is not null);
        Assert.True(DailyRewardDataHandler.ClaimReward(false));
        Assert.False(HomeManager.DailyChargeSys.IsDailyChargePurchase(8));
        Assert.True(GemStoreDataHandler.ClaimMonthCard(ConfigManager.ChargeReward[MonthCard]!));
        Assert.NotEmpty(HomeManager.MailSys.GetAllMail());
    }

    [Fact]
    public void WhatWasHadOnAWrongDayIsMissedOnThatDayAlone()
    {
        using var player = new TestPlayer();
        player.Restart(20 * Day);
        Assert.True(DailyRewardDataHandler.ClaimReward(false));
        Stage.Purchase(MonthCard);
        player.Restart(-20 * Day);

        // ToList plays the 22 days once. Left lazy, each of the two checks below would claim and
        // restart all over again.
        var gifts = Enumerable.Range(0, 22).Select(_ =>
        {
            var gift = DailyRewardDataHandler.ClaimReward(false);
            var gems = GemStoreDataHandler.ClaimMonthCard(ConfigManager.ChargeReward[MonthCard]!);
            player.Restart(Day);
            return (gift, gems);
        }).ToList();

        // Index 0 is the day the clock returned to, and index 20 is the day whose gift was already
        // taken while the clock was ahead.
        Assert.Equal([0, 20], gifts.Index().Where(static day => !day.Item.gift).Select(static day => day.Index));
        Assert.Equal([0], gifts.Index().Where(static day => !day.Item.gems).Select(static day => day.Index));
    }

    /// <summary>The clock was wrong only when the game began.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void AFirstDayThatWasWrongStaysMendedWhenItComes(int days)
    {
        using var player = new TestPlayer(starts: false);
        player.Clock.Advance(days * Day);
        player.Start();
        player.Restart(-days * Day);
        // Ten weeks carry the game past the wrong first day, 10 or 60 days ahead, and the day must
        // still count from the true start: 10 * 7 = 70.
        for (var week = 0; week < 10; week++)
            player.Restart(7 * Day);

        Assert.Equal(70, PlayerManager.GetVersionInfo().GetGameDay());
    }

    /// <summary>As with an empty battery, until the network sets it right in the open game.</summary>
    [Theory]
    [InlineData(60, 40 * 365)]
    [InlineData(60, 4 * 365)]
    [InlineData(10, 20)]
    public void AClockThatFellBackForTwoDaysForgetsNothing(int age, int days)
    {
        using var player = new TestPlayer();
        player.Restart(age * Day);
        HomeManager.GetDailyChargeInfo().SetPurchase(3);

        // The steps cancel out: back by days, forward 1, then forward days - 1 in the running
        // game. So the game day must again equal age, and the purchase marked before must still be
        // there.
        player.Restart(-days * Day);
        player.Restart(Day);
        player.Clock.UtcNow += TimeSpan.FromDays(days - 1);
        player.Wait(2);

        Assert.Equal(age, PlayerManager.GetVersionInfo().GetGameDay());
        Assert.True(HomeManager.DailyChargeSys.IsDailyChargePurchase(3));
    }
}
