/*
 * Buys gem packs, a limited offer and the month card, and checks the gems paid, the state of the
 * store window and the days on which the card pays. Some tests work through the store's widgets,
 * others call GemStoreDataHandler directly after Stage.Purchase. The card's tests move the
 * player's clock, since a claim depends on the date. Buying the card already pays its first day,
 * so later claims start from the second.
 */
using OrvoGame.Config;
using OrvoGame.Config.IAP;
using OrvoGame.DataHandler;
using OrvoGame.Player;

namespace Tolvan.Play.Tests.Purchases;

public sealed class GemStoreTests : PurchaseTest
{
    private const int Month = 7;
    private const string Dot = "CurrencyUI/Gem/IconImage/DotImage";

    private static ChargeRewardCfgLine MonthRow => ConfigManager.ChargeReward[Month]!;

    [Fact]
    public void AnOfferThatIsBoughtOutLeavesTheStoreAndAPackStays()
    {
        var gems = Gems;
        Player.Tap("CurrencyUI/Gem");
        Assert.True(Stage.World.IsPause());
        Assert.Equal("1 left", Widgets.Text(Stage.Offer(8) + "/Bg/RemainText"));
        Buy(8);
        Assert.DoesNotContain(Widgets.Shown(), static item => item.Name == "Offer8");

        // Offer 6 is scrolled into reach, and the wait lets the list settle before it is tapped.
        Player.Wheel(Hands.ScreenMiddle, -60);
        Player.Wait(1);
        Buy(6);
        Buy(6);
        Player.Wait(3);
        Assert.Equal(gems + 100 + 2 * 7600, Gems);
        // The window groups digits with spaces, so these are taken out before comparing.
        Assert.Equal($"{Gems}", Widgets.Text("IAPUI/Content/Bg/GemInfo/NumText").Replace(" ", ""));
        Assert.False(Widgets.IsShown(Stage.Offer(6) + "/Bg/RemainText"));
        Player.Type(Key.Escape);
        Assert.False(Stage.World.IsPause());
    }

    [Fact]
    public void AMonthCardInTheRightHandCellCallsAtMidnightAndPaysThere()
    {
        // Sorting row 8 to the front puts the month card at index 1, the right-hand cell.
        FindsTest.Change(ConfigManager.ChargeReward[8], "Sort", 0);
        var gems = Gems;
        Player.Tap("CurrencyUI/Gem");
        Assert.Equal(1, Widgets.Get(Stage.Offer(Month)).SiblingIndex);
        Buy(Month);
        Assert.True(Widgets.IsShown(Stage.Offer(Month) + "/Button/ClaimedButton"));
        Player.Tap("IAPUI/Content/Bg/CloseButton");
        Assert.False(Widgets.IsShown(Dot));

        Player.Clock.Advance(Day / 2 + 60);
        Player.Step(2);
        Assert.True(Widgets.IsShown(Dot));
        Player.Tap("CurrencyUI/Gem");
        Player.Tap(Stage.Offer(Month) + "/Button/ClaimButton");
        // Two payments of 40 make 80, one at purchase and one after midnight, which leaves 28 of
        // the 30 days.
        Assert.Equal((gems + 80, "28"), (Gems, Widgets.Text(Stage.Offer(Month) + "/Bg/Time/Count")));
        Assert.False(Widgets.IsShown(Dot));
    }

    [Fact]
    public void AMonthCardPaysOnceADayUntilAllItsDaysAreClaimed()
    {
        var gems = Gems;
        Assert.False(GemStoreDataHandler.ClaimMonthCard(MonthRow));
        Stage.Purchase(Month);
        PlayerManager.IAPSys.GetInfo(MonthRow).Balance = 0;
        // Setting the clock back a day must not open a new claim.
        Player.Restart(-Day);
        Assert.False(GemStoreDataHandler.ClaimMonthCard(MonthRow));
        // The purchase paid day 1, so 29 claims remain and the total is 30 * 40 = 1200. Each round
        // skips three days, which shows that missed dates cost no payment.
        for (var day = 2; day <= 30; day++)
        {
            Player.Clock.Advance(3 * Day);
            Assert.Contains(Month, PlayerManager.IAPSys.GetBagItemsIdList());
            Assert.True(GemStoreDataHandler.ClaimMonthCard(MonthRow));
            Assert.False(GemStoreDataHandler.ClaimMonthCard(MonthRow));
        }

        Player.Clock.Advance(Day);
        Assert.False(PlayerManager.IAPSys.IsAnyCanClaim());
        Assert.DoesNotContain(Month, PlayerManager.IAPSys.GetBagItemsIdList());
        Assert.Equal(gems + 30 * 40, Gems);
    }

    [Fact]
    public void AClockSetRightAcrossMidnightPaysNoSecondTimeOnThatDate()
    {
        Stage.Purchase(Month);
        // The steps land just past midnight, back before it, and past it again. Only the first,
        // being greater than 20, may pay; the last is exactly 20 and expects a refusal, as that
        // date has been paid.
        foreach (var seconds in new[] { Day / 2 + 5, -20, 20 })
        {
            Player.Clock.UtcNow += TimeSpan.FromSeconds(seconds);
            Player.Wait(2);
            Assert.Equal(seconds > 20, GemStoreDataHandler.ClaimMonthCard(MonthRow));
        }
    }
}
