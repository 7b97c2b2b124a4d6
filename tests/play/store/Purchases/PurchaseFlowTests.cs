/*
 * Plays purchases against a store whose products a test can change, withhold or leave unfinished,
 * and checks what the game delivers. A test buys through the game's windows, through
 * Stage.Purchase, or by handing the purchase system a product itself. The outcome arrives as an
 * IAPPurchasesEvent, which the base class collects in Results, and the goods are looked for in the
 * gem count, the camp's orbs or the save file. A tap on the price of a product on sale asks a
 * question first, so a test has to answer it before goods can come.
 */
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Data.Behavior;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.UI;
using OrvoGame.UI.World;

namespace Tolvan.Play.Tests.Purchases;

public sealed class PurchaseFlowTests() : PurchaseTest(new TestPlayer(store: new OddStore()))
{
    private const string PriceButton = "BundleUI/Dialog/Button/PriceButton";

    private static OddStore Store => (OddStore)Host.Setup.Store;

    /// <summary>
    /// The pattern is anchored at both ends and wants exactly two decimals: "$1.99" passes, while
    /// "US$1.99" and "$2" do not.
    /// </summary>
    [Fact]
    public void ThePracticeStoreHasAPriceForEveryProduct() => Assert.All(
        ConfigManager.Charge.GetKeyList(),
        static id => Assert.Matches(@"^\$\d+\.\d\d$", PlayerManager.IAPSys.GetProductLocalPrice(id)));

    [Fact]
    public void APurchaseIsOnDiskBeforeAnybodyHearsOfIt()
    {
        PlayerInfo? saved = null;
        var gems = Gems;
        // The file is read inside the handler, so it shows what was on disk when the event went
        // out. A read after Purchase returns would also accept a save that came too late.
        EventManager.Register<IAPPurchasesEvent>(_ => saved = SaveFile.Read());
        Stage.Purchase(8);

        Assert.Equal((1.99f, 0), (saved!.IAP.TotalPrice, saved.IAP.IAPItemInfoList[8].Balance));
        Assert.Equal(gems + 100, saved.Currency.GetValue(CurrencyType.Gem));
        Assert.Equal([1001401, 1003301, 3000201], InOrbs(saved.Home.MainWorldInfo));
    }

    [Fact]
    public void APurchaseThatTheStoreHandsOverAsItOpensTakesNoneOfTheTimeAway()
    {
        const int Hour = 3600;
        var gems = Gems;
        // The expected power is one hour's refill and nothing else, so this cost must first bring
        // the power down to zero.
        HomeManager.CostUserPower(1000);
        Store.Unfinished = ConfigManager.Charge[8]!.BundleID;

        Player.Restart(Hour);

        Assert.Equal(
            (gems + 100, Hour / ConfigManager.CoreData.userPowerTime), (Gems, HomeManager.GetUserPower()));
    }

    /// <summary>
    /// The first product still maps to a charge id, 1020, which the failure has to carry; the
    /// second maps to none and gives -1. Neither may add to the total price or the success count.
    /// </summary>
    [Theory]
    [InlineData("tolvan.welcome.list", 1020)]
    [InlineData("tolvan.nothing", -1)]
    public void WhatNobodyDeliversHasFailed(string product, int chargeId)
    {
        Player.ExpectError(product);
        PlayerManager.IAPSys.OnPurchased(new StoreProduct(new StoreItem(product, default), "$1", 1, "USD", true), []);

        var result = Assert.Single(Results);
        Assert.Equal(
            (false, chargeId, PurchaseFailure.ProductUnavailable), (result.Success, result.ChargeID, result.Reason));
        Assert.Equal(
            (0f, 0), (PlayerManager.GetChargeTotalPrice(), BehaviorDataManager.Instance.GetPurchaseSuccessCount()));
    }

    [Fact]
    public void EscapeSaysNoToTheQuestionAndToNothingElse()
    {
        var gems = Gems;
        Player.Tap("CurrencyUI/Gem");
        Player.Tap(Stage.Offer(8) + "/Button/BuyButton");
        Player.Wait(10);
        Player.Type(Key.Escape);
        Player.Wait(1);

        Assert.Equal(PurchaseFailure.UserCancelled, Assert.Single(Results).Reason);
        Assert.Equal(gems, Gems);
        Assert.True(Widgets.IsShown("IAPUI"));
    }

    [Fact]
    public void AQuitDuringTheQuestionBuysNothingAndADoubleYesBuysOnce()
    {
        var gems = Gems;
        Player.Tap("CurrencyUI/Gem");
        Player.Tap(Stage.Offer(8) + "/Button/BuyButton");
        Player.Restart();
        Assert.Equal((gems, false), (Gems, Stage.World.IsPause()));

        Player.Tap("CurrencyUI/Gem");
        Player.Tap(Stage.Offer(8) + "/Button/BuyButton");
        Player.Wait(1);
        // The place is kept before the first click, since the button may be gone by the second.
        // One purchase adds 100 gems; a second would make it 200.
        var yes = Hands.PlaceOf(Widgets.Get("PracticeStoreUI/Dialog/YesButton"));
        Player.Press(yes);
        Player.Release(yes);
        Player.Tap(yes);
        Player.Wait(1);
        Assert.Equal((gems + 100, false), (Gems, Widgets.IsShown("PracticeStoreUI")));
    }

    [Fact]
    public void AYesAfterTheOfferAndTheWorldHaveGoneStillDelivers()
    {
        MiscHelper.OpenBundleUI(1001, 3, 3);
        Player.Tap(PriceButton);
        Ferry.ToLevelMap("camp");
        Player.WaitUntil(static () => WorldHelper.IsNotWorld() && !Widgets.IsShown("BundleUI"));
        // By now the offer is closed and the camp is left, yet the question still stands. The
        // goods are looked for in the camp's orbs after the return.
        Player.AnswerStore(true);
        Player.Tap("NavigationUI/NavCamp");
        Player.WaitUntil(static () => WorldHelper.IsCampWorld() && !Stage.World.IsPause());

        Assert.True(Assert.Single(Results).Success);
        Assert.Contains(1084, InOrbs(HomeManager.GetWorldInfo()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AProductThatIsNotOnSaleFailsAndLeavesTheButtonAlive(bool isKnown)
    {
        // True keeps the product but marks it unavailable; false makes the store know nothing of
        // it.
        Store.Change = product => isKnown ? product with { IsAvailable = false } : null;
        MiscHelper.OpenBundleUI(1001);
        Player.Tap(PriceButton);
        Player.Step(2);
        Assert.False(Assert.Single(Results).Success);
        Assert.False(Widgets.IsShown("LoadingUI"));
        Assert.True(Widgets.IsShown("ToastUI"));

        Store.Change = static product => product with { LocalPrice = "US$2.50" };
        // The open window reads its price again on this event, so the changed store shows without
        // reopening.
        EventManager.Send(new IAPInitFinishEvent(true));
        Assert.Equal("$2.50", Widgets.Text(PriceButton + "/DiscountPrice"));
        Player.Tap(PriceButton);
        Player.AnswerStore(true);
        Assert.Contains(1084, InOrbs(HomeManager.GetWorldInfo()));
    }

    [Fact]
    public void LandWithoutAPriceIsOfferedUntilTheStoreNamesOne()
    {
        const string button = "WorldFogPaidUI/Dialog/UnlockButton";
        HomeManager.AddDragonPower(9);
        Store.Change = static _ => null;
        UIQueueHelper.Enqueue<WorldFogPaidUI>(Stage.World.GetFogLayer().GetChunk(255));
        Player.WaitUntil(static () => Widgets.IsShown(button));
        Assert.Equal("???", Widgets.Text(button + "/PriceText"));
        Player.Tap(button);
        Assert.False(Assert.Single(Results).Success);
        Assert.True(Widgets.IsShown("ToastUI"));

        Store.Change = static product => product;
        EventManager.Send(new IAPInitFinishEvent(true));
        Assert.Equal("$3.99", Widgets.Text(button + "/PriceText"));
    }
}
