/*
 * Plays the in-game shop through its widgets and checks coins, gems, goods, prices and tabs
 * afterwards. Most tests set a balance with Have, open a tab with Open or the navigation button,
 * tap cards, then compare what was paid with what Owned counts. Some call ShopSystem or
 * ShopDataHandler directly, to reach a state quickly or to show that a refusal doesn't depend on
 * the window. Offers are named by their config line, such as 101, and the things they deliver by
 * element id, such as Egg.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;
using OrvoGame.UI.Shop;

namespace Tolvan.Play.Tests.Shop;

public sealed class ItemShopTests : ShopTest
{
    private const int Egg = 7001300, House = 1600101, Basket = 3000201, Challenge = 8;
    private const string EggDot = "ShopUI/Content/NpcUI/TitleButton/Icon/Dot";

    /// <summary>
    /// Reads the log anew on each access, so lines written by earlier taps of the same test are
    /// included.
    /// </summary>
    private string[] Reports => File.ReadAllLines(Path.Combine(Player.Folders.Persistent, "analytics.log"));

    private static AShopUIStatus Tab => UIManager.FindUI<ShopUI>()!.CurrentStatus;

    [Fact]
    public void CoinsBuyAtOnceAtARisingPriceUntilTheyRunOut()
    {
        // The first egg costs 20 and the second 30, which leaves 5 of the 55 coins. The third tap
        // meets a price of 40 and only brings up the toast.
        Have(CurrencyType.Coin, 55);
        Tap("NavigationUI/NavShop");
        Assert.True(Stage.World.IsPause());
        Assert.Equal("3", Widgets.Text(EggDot + "/NumText"));

        for (var i = 0; i < 3; i++)
            Tap(Card(101));

        Assert.Equal((5, 2, "40"), (Coins, Owned(Egg), PriceOn(101)));
        Assert.False(Widgets.IsShown(EggDot));
        Assert.Equal(Lang.Get(442), Widgets.Text("ToastUI/Value"));
        Assert.All(Stage.TilesOf(Egg), tile => Assert.InRange(Math.Abs(tile.X - At(0, 0).X), 0, 2));
        Close();
        Assert.False(Stage.World.IsPause());
        // The price comes from how often the offer was bought, so both the eggs and the price of
        // 40 have to outlast a restart.
        Player.Restart();
        Assert.Equal((2, 40), (Owned(Egg), Shop.GetNormalItemPrice(101)));
    }

    [Fact]
    public void ADoubleClickBuysOnceAndNothingThatComesUpUnderIt()
    {
        Have(CurrencyType.Coin, 100);
        Open(1);
        // This tap goes to the card's place directly after opening, with no wait before it, and
        // must not buy.
        Player.Tap(Hands.PlaceOf(Widgets.Get(Card(101))));
        Player.Wait(0.5f);
        Assert.Equal(100, Coins);

        Player.DoubleClick(Card(101));
        Assert.Equal((80, 1), (Coins, Owned(Egg)));
    }

    [Fact]
    public void ManyQuickTapsBuyManyEggsButNothingUnderAQuestion()
    {
        Have(CurrencyType.Coin, 1000);
        Open(1);
        Player.Wait(0.5f);
        TapOn(Hands.PlaceOf(Widgets.Get(Card(101))));
        // Six taps a tenth of a second apart must buy more than one egg, yet need not all count.
        Assert.InRange(Owned(Egg), 2, 5);
        Close();

        Open(2);
        Tap(Card(204));
        var coins = Coins;
        // The place is shifted from the middle of the button. The first taps may answer the
        // question, and the later ones fall on whatever lies there once it has closed; one basket
        // and unchanged coins show that they bought nothing more.
        TapOn(Hands.PlaceOf(Widgets.Get(Yes)) - new Vector2(80, 20));
        Assert.Equal((coins, 1), (Coins, Owned(Basket)));

        void TapOn(Vector2 place)
        {
            for (var taps = 0; taps < 6; taps++)
            {
                Player.Tap(place);
                Player.Wait(0.1f);
            }
        }
    }

    [Fact]
    public void WhatWasBoughtLightsUpInItsOwnSizeWhenTheShopCloses()
    {
        Have(CurrencyType.Coin, 100);
        Open(1);
        Tap(Card(101));
        Close();

        // Single also demands that exactly one egg stands on the field and that it carries exactly
        // one reward effect.
        var egg = Stage.Elements.Matcher.WithID(Egg, false).Single().GetTransform();
        var light = Enumerable.Range(0, egg.ChildCount).Select(egg.Child)
            .Single(static child => child.Name.StartsWith("eff_common_reward"));
        Assert.InRange(light.LocalScale.X, 0.5f, 2);
    }

    [Fact]
    public void ATabThatOpensWhileOneIsThereCanBeEntered()
    {
        const int treasure = 2;
        // The tab is drawn locked and its state changes only while the window is open, so the tap
        // has to go by the new state and not by the one the shop opened with.
        PlayerManager.GetInfo().InstructionData.SetShopState(treasure, false);
        Open(1);
        Assert.True(Widgets.IsShown("ShopUI/Content/TreasureUI/TitleButton/Icon/LockImage"));

        PlayerManager.GetInfo().InstructionData.SetShopState(treasure, true);
        Have(CurrencyType.Coin, 100);
        Tap("ShopUI/Content/TreasureUI/TitleButton");

        Assert.True(Widgets.IsShown("ShopUI/Content/TreasureUI/ContentUI"));
    }

    [Fact]
    public void TheReportsTellHowManyOffersCanBeBought()
    {
        Have(CurrencyType.Coin, 0);
        var poor = Shop.GetAllAvailableCount();
        Have(CurrencyType.Coin, 1_000_000);
        var rich = Shop.GetNormalAvailableCountByType(1);
        Assert.True(rich > 0 && Shop.GetAllAvailableCount() >= poor + rich);

        Tap("NavigationUI/NavShop");
        Tap("ShopUI/Content/NpcUI/TitleButton");

        // The expected number is worked out after the taps, with the same million coins that were
        // there when the line was logged. The tab's own report must carry the count taken for type
        // 1.
        Assert.Contains(Reports, line => line.EndsWith($"click_shop={Shop.GetAllAvailableCount()}"));
        Assert.Contains(Reports, line => line.EndsWith($"show_tab=npc_{rich}"));
    }

    [Fact]
    public void APriceStopsAtItsCap()
    {
        Have(CurrencyType.Coin, 5000);
        // Setting the count directly spares 500 purchases. One more purchase on top of it must
        // still leave the price at 60.
        Shop.ShopInfo.GetNormalItemInfo(201)!.BuyCount = 500;
        ShopDataHandler.BuyNpcInBook(201);
        Assert.Equal(60, Shop.GetNormalItemPrice(201));
    }

    [Fact]
    public void GemsAreSpentOnlyAfterAYes()
    {
        var gems = Gems;
        Open(2);
        Tap(Card(204));
        // Closing the question counts as a no: neither gems nor baskets change. Only the second
        // round, answered with Yes, takes the 12 gems.
        Tap("MessageBoxUI/Dialog/CloseButton");
        Assert.Equal((gems, 0), (Gems, Owned(Basket)));

        Tap(Card(204));
        Assert.Equal(Lang.Get(161, WorldHelper.GetElementName(Basket)), Widgets.Text("MessageBoxUI/Dialog/Desc/Text"));
        Tap(Yes);
        Assert.Equal((gems - 12, 1), (Gems, Owned(Basket)));
    }

    [Fact]
    public void StarsAndATapOpenAnOffer()
    {
        Have(CurrencyType.Coin, 100);
        Open(1);
        Tap(Card(104));
        Assert.Equal("0/6", Widgets.Text(Card(104) + "/Locked/StarContent/Text"));
        // A direct purchase is refused too, so the lock doesn't rest on the card alone.
        Assert.False(ShopDataHandler.BuyNpcInBook(104));
        Close();

        HomeManager.AddStarCount(6, Configure.Key.From.mission);
        Assert.Equal($"{Shop.GetAllAvailableCount()}", Widgets.Text("NavigationUI/NavShop/RedDot/NumText"));
        Open(1);
        // With six stars the first tap only opens the offer and costs nothing; the second one
        // buys, and 100 - 40 leaves 60.
        Tap(Card(104));
        Assert.Equal((100, "40"), (Coins, PriceOn(104)));
        Tap(Card(104));
        Assert.Equal(60, Coins);
    }

    [Fact]
    public void NobodyPaysTwiceForAnArea()
    {
        const int line = 211, deed = 3504021, area = 255;
        Stage.Put(deed, At(0, 0));
        Assert.Contains(Shop.GetCurrentNormalItemCfgListByType(1), IsDeed);

        PlayerManager.GetHomeInfo().AddPaidChunk(area); // bought in the store while the deed lies about
        var gems = Gems;
        Player.Tap(Stage.Elements.GetMainElement(At(0, 0))!.GetTransform());
        Player.Wait(1);
        Assert.Equal((gems + Shop.GetNormalItemPrice(line), 0), (Gems, Owned(deed)));
        Assert.DoesNotContain(Shop.GetCurrentNormalItemCfgListByType(1), IsDeed);

        static bool IsDeed(NormalShopCfgLine offer) => offer.ID == line;
    }

    [Fact]
    public void ABuildingCostsMoreForEachThatStandsAwake()
    {
        Stage.Put(House, At(-4, -4), At(-2, -4));
        var large = Stage.Put(House + 100, At(2, 2));
        Assert.Equal((60 + 5 * 10, 80), (Shop.GetNormalItemPrice(301), Shop.GetNormalItemPrice(302)));

        large.SetUnlockState(false, false, false);
        Stage.Elements.PopElement(large);
        Assert.Equal(60 + 2 * 10, Shop.GetNormalItemPrice(301));
        HomeManager.LeaveHome();
        // Away from home no offer counts as available.
        Assert.Equal(0, Shop.GetAllAvailableCount());
        HomeManager.EnterHome();
        Have(CurrencyType.Wood, 120);
        Open(3);
        Tap(Card(301));
        // The purchase arrives as element 9900989, not as a standing house, and the price stays at
        // 80.
        Assert.Equal((1, "80"), (Owned(9900989), PriceOn(301)));
    }

    [Fact]
    public void WithoutRoomABuildingIsRefusedAndAnEggComesInAnOrb()
    {
        // PushElement returns null once no tile is free, which ends the loop with a full field.
        while (Stage.Elements.PushElement(1001101, At(0, 0), false, false) is not null)
        {
        }
        Have(CurrencyType.Coin, 100);
        Open(3);
        Tap(Card(303));
        Assert.Equal((100, Lang.Get(158)), (Coins, Widgets.Text("MessageBoxUI/Dialog/Name/NameText")));
        Tap(Yes);

        Tap("ShopUI/Content/NpcUI/TitleButton");
        Tap(Card(101));
        Assert.Equal((80, 1), (Coins, Owned(Egg)));
        // Owned finds the egg although no tile holds it, so a full field doesn't cost the customer
        // what was paid for.
        Assert.Empty(Stage.TilesOf(Egg));
    }

    [Fact]
    public void TheShopRemembersItsTabAndHowFarItWasScrolled()
    {
        Have(CurrencyType.Coin, 100);
        Open(1);
        Player.Wait(0.5f);
        var start = Hands.PlaceOf(Widgets.Get(Card(103)));
        Player.Drag(start, start + new Vector2(0, 150), 30);
        Player.Wheel(start, -1);
        // Lets the list come to rest before its place is noted. The drag starts on a card, so the
        // unchanged coins show that scrolling doesn't buy.
        Player.Wait(3);
        var scrolled = Hands.PlaceOf(Widgets.Get(Card(103))).Y;
        Assert.True(Math.Abs(scrolled - start.Y) > 100);
        Assert.Equal(100, Coins);

        Tap("ShopUI/Content/TreasureUI/TitleButton");
        Close();
        // The navigation button is used here because Open names a tab and would hide whether the
        // last one was remembered.
        Tap("NavigationUI/NavShop");
        Assert.Equal(2, Tab.Index);
        Tap("ShopUI/Content/NpcUI/TitleButton");
        Assert.Equal(scrolled, Hands.PlaceOf(Widgets.Get(Card(103))).Y, 2f);
    }

    [Fact]
    public void ALockedTabGivesWayToTheLastOpenOneAndTakesNoTap()
    {
        PlayerManager.GetInfo().InstructionData.SetShopState(2, false);
        PlayerManager.GetInfo().InstructionData.SetShopState(3, false);
        // Tab 2 is asked for while 2 and 3 are locked, so the shop falls back to tab 1, and a tap
        // on the lock of the building tab leaves it there.
        Open(2);
        Player.Wait(0.5f);
        Player.Tap(Hands.PlaceOf(Widgets.Get("ShopUI/Content/BuildUI/TitleButton/Icon/LockImage")));
        Player.Wait(0.5f);
        Assert.Equal(1, Tab.Index);
    }

    [Theory]
    [InlineData(101)]
    [InlineData(105)]
    [InlineData(108)]
    [InlineData(303)]
    public void AMissionLeadsToItsOffer(int line)
    {
        // Starts the first tab from a scrolled position, so the jump has to bring the card into
        // view itself.
        Shop.OffsetList[1] = 0.5f;
        Assert.True(MissionGuideHelper.JumpToTarget(line, "mission"));
        Player.Wait(0.5f);
        Assert.InRange(Hands.PlaceOf(Widgets.Get(Card(line))).Y, 200, 1280 - 500);
        // Compares only the tail of the parent's path, as long as the card's own path, because
        // Card gives no path from the root.
        Assert.Equal(Card(line), Widgets.PathOf(Widgets.Get("ToastArrowUI").Parent)[^Card(line).Length..]);
        Player.Wait(3);
        Assert.False(Widgets.IsShown("ToastArrowUI"));
    }

    [Fact]
    public void AStoreThatIsFullLeadsToTheBuildings()
    {
        Tap("CurrencyUI/Wood");
        Tap("ResourceInfoUI/Dialog/ShopButton");
        Assert.True(Widgets.IsShown(Card(302)));
    }

    [Fact]
    public void AChallengeSellsItsOwnFewGoodsWhileItsClockStands()
    {
        Stage.Level(Player, Challenge);
        Tap("NavigationUI/NavShop");
        Assert.Equal(222, Assert.Single(Tab.GetAllItems()).Cfg.ID);
        Player.Wait(200);
        var gems = Gems;
        // The stock is three. The three purchases cost 18 gems together, after which the card
        // shows as sold out and a direct Buy is refused without payment.
        for (var i = 0; i < 3; i++)
        {
            Tap(Card(222));
            Tap(Yes);
        }
        Assert.True(Widgets.IsShown(Card(222) + "/SoldOut"));
        Assert.False(ShopDataHandler.Buy(1001301, ShopItemType.Normal, default, ConfigManager.NormalShop[222]!, ""));
        Assert.Equal(gems - 18, Gems);
        Close();
        Assert.False(Stage.World.IsPause());

        Shop.SetShowGuideItem(true);
        Assert.Equal(2, Shop.GetCurrentNormalItemCfgListByType(1).Count);
        Stage.Level(Player, 1);
        Assert.False(Widgets.IsShown("NavigationUI/NavShop"));
        Stage.Level(Player, Challenge);
        Assert.Single(Shop.GetCurrentNormalItemCfgListByType(1));
        Assert.Equal(3, Shop.ShopInfo.GetNormalItemInfo(222)!.Balance);
    }
}
