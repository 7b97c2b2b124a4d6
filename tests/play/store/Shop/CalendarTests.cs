/*
 * Tests the 28-day calendar whose days are bought one at a time, through its window and through
 * the order and payment behind it. An order remembers SelectedDay, and the payment that follows,
 * even after a restart, delivers that day's table row; days count from 0 and rows from 1. Bought
 * days add up to further gifts. PassDays moves the clock under the running game, and after 28 days
 * a new turn begins with its own marks.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Home;

namespace Tolvan.Play.Tests.Shop;

public sealed class CalendarTests : ShopTest
{
    private const string Window = "DailyChargeUI/Dialog";

    private static DailyChargeSystem Calendar => HomeManager.DailyChargeSys;

    [Fact]
    public void AMissedDayCanBeBoughtForTwoDays()
    {
        PassDays(8);
        var (gems, energy) = (Gems, HomeManager.GetUserPower());
        UIQueueHelper.Enqueue<DailyChargeUI>();
        // Today is day 8. Day 6 may still be chosen, but day 5 is too old and day 9 lies ahead, so
        // those taps leave the choice at 6.
        Tap("MonthPurchaseItem6");
        Tap("MonthPurchaseItem5");
        Tap("MonthPurchaseItem9");
        Order(false);
        Assert.Equal(0, Calendar.GetSumDay());
        Order(true);

        var row = ConfigManager.DailyCharge[7]!;
        Assert.Equal((gems + row.Gem, energy + row.Energy), (Gems, HomeManager.GetUserPower()));
        Assert.All(row.RewardList!.Chunk(2), static pair => Assert.Equal(pair[1], Owned(pair[0])));
        Assert.Equal(("0000001" + new string('0', 21), 8), (Calendar.GetDailyChargeList(), Calendar.SelectedDay));
        Tap("MonthPurchaseItem6");
        Assert.True(Widgets.IsShown(Window + "/IsPurchased"));
        DailyChargeDataHandler.Buy(9, "");
        Assert.False(Widgets.IsShown("PracticeStoreUI"));
    }

    /// <summary>
    /// Day 35 is day 7 of turn 1, and day 6 is ordered. Thirty days later turn 2 is running, so the
    /// gems still come but no day is marked.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(30, 0)]
    public void APaymentAfterARestartBringsTheDayThatWasOrdered(int daysAway, int marks)
    {
        PassDays(28 + 7);
        Calendar.SelectedDay = 6;
        DailyChargeDataHandler.Buy(8, "");
        Player.Restart(daysAway * 86400);
        var gems = Gems;
        Stage.Purchase(Configure.IAP.DAILY_CHARGE_ID);

        Assert.Equal((gems + ConfigManager.DailyCharge[7]!.Gem, marks), (Gems, Calendar.GetSumDay()));
        Assert.Equal(marks == 1, Calendar.IsDailyChargePurchase(6));
    }

    [Fact]
    public void ACrashAfterAnOrderDoesNotCountPlayedTimeAsTimeAway()
    {
        PassDays(1);
        HomeManager.DailySys.DailyChestGenerateNext();
        Player.Wait(20);
        var left = HomeManager.DailySys.GetDailyChestCountSeconds();
        Calendar.SelectedDay = Calendar.GetDailyChargeCurrentDay();
        DailyChargeDataHandler.Buy(1, "");
        PlayerManager.ArchiveSys.SetSkipArchive();
        Player.Restart();

        // The 20 played seconds are already off the countdown; taking them off again would land
        // below left - 5.
        Assert.InRange(HomeManager.DailySys.GetDailyChestCountSeconds(), left - 5, left);
    }

    [Fact]
    public void EveryReachedGiftComesOnceWithoutTheWindow()
    {
        PassDays(10 * 28 + 12);
        // Eleven days are set as bought and two purchases make thirteen. Three gifts are reached
        // by then, and the worker from the third must come once.
        HomeManager.GetDailyChargeInfo().State = 0b111_1111_1111;
        var worker = ConfigManager.DailyTier[3]!.Reward![2];
        Stage.Purchase(Configure.IAP.DAILY_CHARGE_ID);
        PassDays(1);
        Stage.Purchase(Configure.IAP.DAILY_CHARGE_ID);

        Assert.Equal((1, 0b111), (Owned(worker), HomeManager.GetDailyChargeInfo().SumState));
    }

    [Theory]
    [InlineData(2, 2 / 13.5f, 0)]
    [InlineData(3, 0, 1)]
    [InlineData(5, 2 / 18f, 1)]
    [InlineData(20, 10 / 18f, 4)]
    public void TheBarMovesOnToTheNextGift(int days, float value, int ticks)
    {
        PassDays(27);
        // Minus binds tighter than the shift: for 5 days this is (1 << 4) - 1, four marked days,
        // and the order adds the fifth.
        HomeManager.GetDailyChargeInfo().State = (1 << days - 1) - 1;
        UIQueueHelper.Enqueue<DailyChargeUI>();
        Order(true);
        Player.Wait(2.5f);

        // The bar starts again at a reached gift: 3 days tick the first gift and show 0, and 5
        // days stand 2 past it, 2 / 18.
        Assert.Equal(value, Widgets.Get(Window + "/SumCharge/Slider").Get<Slider>()!.Value, 0.001f);
        Assert.Equal(
            ticks,
            Enumerable.Range(0, 6).Count(i => Widgets.IsShown($"{Window}/SumCharge/ImageSlider/Image{i}/Image/Check")));
    }

    [Fact]
    public void ANewTurnClosesTheWindowAndTheOldOneComesBackWithTheClock()
    {
        PassDays(27);
        Stage.Purchase(Configure.IAP.DAILY_CHARGE_ID);
        UIQueueHelper.Enqueue<DailyChargeUI>();
        Assert.False(Calendar.IsRedDotShow());
        PassDays(1);
        Assert.Equal((1, 0, true), (Calendar.GetTurn(), Calendar.GetSumDay(), Calendar.IsRedDotShow()));
        Assert.False(Widgets.IsShown(Window));

        // Eight days back is turn 0 again, whose list still has its last day marked.
        PassDays(-8);
        Player.Restart();
        Assert.Equal(new string('0', 27) + '1', Calendar.GetDailyChargeList());
    }

    [Fact]
    public void ATurnThatNeverWasIsShutOnTheDayThatTheClockIsSetBack()
    {
        PassDays(60);
        PassDays(-28);
        // Day 32 lies in turn 1, which the jump to day 60 had passed by. It reads as fully bought
        // on the day of the setback and opens on the next.
        Assert.Equal(new string('1', 28), Calendar.GetDailyChargeList());

        PassDays(1);
        Assert.Equal(new string('0', 28), Calendar.GetDailyChargeList());
    }

    private void PassDays(int days)
    {
        Player.LookAway(days * 86400.0);
        Player.Wait(1.5f);
    }

    private void Order(bool yes)
    {
        Player.Tap(Window + "/PriceButton");
        Player.AnswerStore(yes);
        Player.Wait(1.5f);
    }
}
