/*
 * Tests the daily trade: a draw of offers with three pieces each, and a secret offer that opens
 * once the others are sold out. Tests buy by tapping cards and answering the question, or call
 * Buy, which goes straight to the shop handler. Info is the shop's own state, so changing it
 * changes what the game sees.
 */
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;

namespace Tolvan.Play.Tests.Shop;

public sealed class DailyTradeTests : ShopTest
{
    private const int Day = 86400;

    private static ShopInfo Info => Shop.ShopInfo;

    [Fact]
    public void TheSecretOfferOpensWhenTheOthersAreSoldOut()
    {
        Have(CurrencyType.Gem, 500);
        var secret = Line(Info.LockItemInfo);
        Open(0);
        foreach (var offer in Info.ShopDailyItemInfoList.Select(Line))
        {
            // The secret offer is tried before each purchase and has to stay locked while another
            // offer has stock.
            Tap(Card(secret.ID));
            Assert.False(Buy(secret) || Info.LockItemInfo.Unlock);
            Tap(Card(offer.ID));
            Tap(Yes);
            // The tap bought one piece, and these two calls buy the rest of the three; the fourth
            // must fail.
            Assert.True(Buy(offer) && Buy(offer));
            Assert.False(Buy(offer));
            Assert.Equal(3, Owned(offer.ItemID));
        }
        var gems = 500 - 3 * Info.ShopDailyItemInfoList.Sum(static offer => offer!.Price);
        Assert.Equal((gems, 1), (Gems, Shop.GetDailyAvailableCount()));
        Have(CurrencyType.Gem, secret.Price - 1);
        Assert.Equal(0, Shop.GetDailyAvailableCount());
        Have(CurrencyType.Gem, gems);

        // A double click unlocks without paying; the two single taps then buy the one piece there
        // is.
        Player.DoubleClick(Card(secret.ID));
        Assert.Equal((gems, true), (Gems, Info.LockItemInfo.Unlock));
        Tap(Card(secret.ID));
        Tap(Card(secret.ID));
        Assert.Equal((gems - secret.Price, 1), (Gems, Owned(secret.ItemID)));
        Assert.False(Widgets.IsShown("ShopUI/Content/DailyUI/TitleButton/Icon/Dot"));
        Player.Restart();
        Assert.Equal(ShopItemStatus.SoldOut, Shop.GetCfgStatus(secret));
    }

    [Theory]
    [InlineData(Day / 2, false)]
    [InlineData(7 * Day + 600, true)]
    [InlineData(-3 * Day, false)]
    public void TimeAwayKeepsTheHourOfTheDraw(int away, bool isRedrawn)
    {
        Buy(Line(Info.ShopDailyItemInfoList[0]));
        Player.Restart(away);
        Player.Wait(1.1f);

        // Whole days drop out: 7 days and 600 seconds leave 86400 - 600 = 85800. A clock set back
        // counts as no time away and leaves a full day.
        var due = Day - Math.Max(away, 0) % Day;
        Assert.InRange(Info.Countdown, due - 15, due);
        Assert.Equal(isRedrawn ? 3 : 2, Info.ShopDailyItemInfoList[0]!.Balance);
    }

    [Fact]
    public void ADrawUnderTheOpenShopChangesItsCardsAndEndsItsQuestion()
    {
        var old = Line(Info.ShopDailyItemInfoList[0]);
        HomeManager.AddDragonPower(50 - HomeManager.GetDragonPower());
        Open(0);
        Tap(Card(old.ID));
        // With one second left, the wait brings the new draw while the question about the old
        // offer is open.
        Info.Countdown = 1;
        Player.Wait(2);

        Assert.False(Widgets.IsShown(Card(old.ID)) || Widgets.IsShown("MessageBoxUI") || Buy(old));
        Assert.Equal(
            MiscHelper.FormatDate(Info.Countdown), Widgets.Text("ShopUI/Content/DailyUI/Hint/TimeBg/TimeText"));
        var offer = Info.ShopDailyItemInfoList[0]!;
        // At dragon power 50 the first offer is expected among ids 210 to 219.
        Assert.Equal(21, offer.ID / 10);
        Tap(Card(offer.ID));
        Tap(Yes);
        Assert.Equal((2, 1), (offer.Balance, Owned(Line(offer).ItemID)));
    }

    [Fact]
    public void OffersThatTheTablesNoLongerKnowLeaveTheShopWorking()
    {
        // An id without a table row, an empty slot and a fresh secret offer are saved; the third
        // offer must still sell.
        Info.ShopDailyItemInfoList[0]!.ID = 999;
        Info.ShopDailyItemInfoList[1] = null;
        Info.LockItemInfo = new ShopInfo().LockItemInfo;
        Player.Restart();
        Open(0);

        Tap(Card(Info.ShopDailyItemInfoList[2]!.ID));
        Tap(Yes);
        Assert.Equal(2, Info.ShopDailyItemInfoList[2]!.Balance);
    }

    private static TradeShopCfgLine Line(ShopItemInfo? offer) => ConfigManager.TradeShop[offer!.ID]!;

    private bool Buy(TradeShopCfgLine line) =>
        ShopDataHandler.Buy(line.ItemID, ShopItemType.Daily, At(0, 0), line, "trade");
}
