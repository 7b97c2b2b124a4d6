using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Book;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI.Home.Book;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Tests.Albums;

public sealed class BookTests : BuildingTest
{
    private const int Egg = 7001100;
    private const int Mossling = 1011;
    private const int Lampling = 1021;
    private const string Entry = "NavigationUI/Folder/Content/Book";
    private const string Offer = "BookUI/Content/Viewport/Content/BookShopItem";
    private const string Yes = "MessageBoxUI/Dialog/Button/Button1";

    private static List<SceneObject> Rows =>
        [.. Widgets.Shown().Where(static item => item.Find("MergeButton") is not null)];

    private static int Dot => Widgets.IsShown(Entry + "/RedDot") ? HomeManager.BookSys.AnyStateIsReady() : 0;

    [Theory]
    [InlineData(Mossling, 3, 0, 1)]
    [InlineData(Mossling, 4, 1, 1)]
    [InlineData(Mossling, 6, 1, 2)]
    [InlineData(Egg, 4, 1, 1)]
    [InlineData(Egg, 5, 0, 2)]
    public void ThreeOrFiveAreMergedFromAfarAfterAQuestion(int id, int count, int left, int made)
    {
        Have(id, count);
        Player.Tap(Entry);
        Assert.True(Stage.World.IsPause());
        Player.Tap(Rows[0].Find("MergeButton")!);
        Assert.Equal(Lang.Get(292, count - left), Widgets.Text("MessageBoxUI/Dialog/Name/NameText"));
        Player.Wait(0.4f);
        Player.Tap(Yes);
        Player.Wait(1.5f);

        var census = Stage.Census(HomeManager.GetWorldInfo());
        Assert.Equal((left, made), (census.GetValueOrDefault(id), census[id == Egg ? Mossling : id + 1]));
        Assert.Equal(
            (left + made, 0, false), (Stage.Workers.Count + Stage.TilesOf(Egg).Count, Dot, Stage.World.IsPause()));
    }

    [Fact]
    public void AnArrowStaysWithItsGlim()
    {
        Have(Mossling, 3);
        Have(Mossling + 1, 12);
        BookUI.Open((BaseNpc)BookSystem.GetEntityList(Mossling)[0]);
        Player.Step();
        Assert.True(Widgets.IsShown("ToastArrowUI"));

        Player.Wheel(Hands.ScreenMiddle, -30);
        Player.Wait(0.5f);

        Assert.False(Widgets.IsShown("ToastArrowUI"));
    }

    [Fact]
    public void TheTabOfAnUnmetFamilyIsSilent()
    {
        Have(Lampling, 1);
        Player.Tap(Entry);
        var offer = Widgets.Text(Offer + "/Name/NameText");
        Player.Tap("BookUI/TabList/Viewport/Content/Book1");
        Player.Wait(0.5f);

        Assert.True(Widgets.IsShown("Book1/Unmet"));
        Assert.Equal((offer, false), (Widgets.Text(Offer + "/Name/NameText"), Widgets.IsShown("ToastUI")));
    }

    [Fact]
    public void GoldenEggsHatchAnElderOfAFamilyFarAlongTheTabs()
    {
        foreach (var book in ConfigManager.Book.GetLineList().Values)
            Have(book.DetailIDList![0], 1);
        var family = ConfigManager.Book.GetKeyList().Last();
        var members = ConfigManager.Book[family]!.DetailIDList!;
        var (golden, elder) = (members[5], members[6]);
        Have(golden, 3);
        Player.Tap(Entry);
        Player.Tap($"BookUI/TabList/Viewport/Content/Book{family}");
        Player.Tap("MergeButton");
        Player.Wait(0.4f);
        Player.Tap(Yes);
        Player.Wait(1.5f);
        Assert.Equal(0, Stage.Census(HomeManager.GetWorldInfo()).GetValueOrDefault(golden));
        Assert.Contains(Stage.Workers, worker => worker.NpcID == elder && worker.Level == 6);
    }

    [Fact]
    public void NotNowMergesNothing()
    {
        Have(Mossling, 3);
        Player.Tap(Entry);
        Player.Tap("MergeButton");
        Player.Wait(0.4f);
        Assert.False(Widgets.IsShown("BookUI"));
        Player.Tap("MessageBoxUI/Dialog/Button/Button2");
        Player.Wait(1);
        Assert.Equal((3, 1), (Stage.Workers.Count, Dot));
    }

    [Fact]
    public void SleepersAreMergedOutOfTheirBeds()
    {
        Stage.Put(1600101, At(-3, 2));
        var house = Buildings.HouseContainer.GetBuildList()[0];
        Have(Mossling, 3);
        Stage.Workers.ForEach(worker => house.ApplySleep(worker, true));
        Player.Wait(0.5f);

        BookDataHandler.MergeNpc(Mossling, 3);
        Player.Step(2);
        Assert.All(Stage.Workers, static worker => Assert.True(worker.IsActive() && worker.Scale.X > 0));
        Player.Wait(1.5f);

        Assert.True(Assert.Single(Stage.Workers) is { NpcID: Mossling + 1, Work.IsSleeping: false });
        Assert.Empty(house.Info.SleepList);
        Assert.False(Widgets.IsShown("WorldHouseUI"));
    }

    [Theory]
    [InlineData(Egg, 2, 2)]
    [InlineData(Egg, 4, 1)]
    [InlineData(Mossling + 4, 3, 3)]
    public void TheHandlerCountsForItself(int id, int count, int left)
    {
        Have(id, count);
        BookDataHandler.MergeEgg(id, 5);
        BookDataHandler.MergeNpc(id, 5);
        Player.Wait(1);
        Assert.Equal(left, Stage.Census(HomeManager.GetWorldInfo())[id]);
    }

    [Fact]
    public void TheDotCountsTheKindsThatCanBeMerged()
    {
        Have(Mossling + 4, 3);
        Have(Lampling, 2);
        Assert.Equal(0, Dot);
        Have(Lampling, 2);
        Have(Egg, 5);
        Assert.Equal("2", Widgets.Text(Entry + "/RedDot/NumText"));
        PlayerManager.SettingSys.SetMergeFive(true);
        Assert.Equal(1, Dot);
        Player.Restart();
        Assert.Equal((1, 2), (Dot, HomeManager.BookSys.GetDiscoveredCount()));

        Stage.Rebuild(static camp => camp.Reset());
        Assert.False(Widgets.IsShown(Entry + "/RedDot"));
    }

    [Fact]
    public void AnEggThatSleepsTakesNothingFromThoseAwake()
    {
        Have(Egg, 3);
        var asleep = Stage.Put(Egg, At(3, 3));
        asleep.SetUnlockState(false, false, false);
        asleep.PopSelf();
        Assert.Equal(1, Dot);
    }

    [Fact]
    public void ItOpensAtTheLastFamilyWithAMergeAndReportsThatTab()
    {
        Have(Mossling, 3);
        Have(1041, 3);
        Have(1055, 3);
        var reports = new List<string>();
        void Hear(string message, string trace, LogKind kind) => reports.Add(message);
        Log.Subscribe(Hear);
        var jumped = MissionGuideHelper.JumpToTarget(2, "mission");
        Log.Unsubscribe(Hear);

        Assert.True(jumped);
        Assert.Single(reports, static line => line.Contains("dlg_book - show_tab - 4_1"));
        var tabs = Widgets.Get("BookUI/TabList/Viewport/Content");
        Assert.Equal(["Book1", "Book4", "Book5", "Book2"], Enumerable.Range(0, 4).Select(i => tabs.Child(i).Name));
        Player.Tap(tabs.Child(3));
        Assert.Equal(WorldHelper.GetElementName(7001400), Widgets.Text(Offer + "/Name/NameText"));
        Assert.Equal("0 / 6", Widgets.Text(Offer + "/Text/TextAndIcon/BlueText"));
        Assert.False(Widgets.IsShown(Offer + "/BuyButton"));
        Player.Tap(tabs.Child(2));
        Assert.Equal((3, false), (Rows.Count, Widgets.IsShown("MergeButton")));
    }

    [Fact]
    public void EggsAreBoughtAtRisingPricesWhileTheCoinsLast()
    {
        Own(CurrencyType.Coin, 60);
        Player.Tap(Entry);
        for (var i = 0; i < 3; i++)
            Player.Tap(Offer + "/BuyButton");

        Assert.Equal((10, 2, 2), (PlayerManager.GetCurrency(CurrencyType.Coin), Stage.TilesOf(Egg).Count, Rows.Count));
        Assert.Equal(
            ("40", Lang.Get(689)),
            (Widgets.Text(Offer + "/BuyButton/PriceText"), Widgets.Text(Offer + "/Text/RedText")));
        Assert.Equal($"Families: 1 of {ConfigManager.Book.LineCount}", Widgets.Text("BookUI/Info/Discovered/Text"));
        Player.Type(Key.Escape);
        Player.Step();
        Assert.False(UIManager.IsOpened<BookUI>() || Stage.World.IsPause());
    }

    [Fact]
    public void ALongListHasFewRowsAndScrollsByWheelAndDrag()
    {
        Have(Mossling, 30);
        Have(Mossling + 2, 1);
        var (first, last) = ($"Book{Stage.Workers[0].ID}", $"Book{Stage.Workers[^1].ID}");
        Player.Tap(Entry);
        Assert.InRange(Rows.Count, 6, 8);

        Player.Wheel(Hands.ScreenMiddle, -100);
        Player.Wait(1);
        Player.Tap(last);
        for (var i = 0; i < 8; i++)
            Player.Drag(Hands.ScreenMiddle, Hands.ScreenMiddle * new Vector2(1, 0.2f), 6);
        Player.Wait(2);
        Assert.True(Widgets.IsShown(first) && !Widgets.IsShown(last));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-100)]
    public void AWindowMadeTallerIsFilledWithRows(int wheel)
    {
        Have(Mossling, 30);
        Player.Tap(Entry);
        Player.Wheel(Hands.ScreenMiddle, wheel);
        Player.Wait(1);

        Player.Resize(540, 1260);
        Player.Wait(1);

        var list = Widgets.Get("BookUI/Content").Get<ScrollView>()!;
        var seen = new HashSet<string>();
        foreach (var steps in new[] { 0, 100 }.Concat(Enumerable.Repeat(-3, 14)))
        {
            Player.Wheel(Hands.ScreenMiddle, steps);
            Player.Wait(0.6f);
            var rows = Rows.OrderByDescending(static row => row.LocalPosition.Y).ToList();
            var (top, bottom) = (-rows[0].Rect!.AnchoredPosition.Y - 70, -rows[^1].Rect!.AnchoredPosition.Y + 80);
            Assert.True(top <= Math.Max(list.ContentPosition.Y + 1, 179), "A gap at the top");
            Assert.True(bottom >= list.ContentPosition.Y + list.Viewport!.Size.Y - 1, "A gap at the bottom");
            Assert.Equal(150 * rows.Count, bottom - top, 1f);
            seen.UnionWith(rows.Select(static row => row.Name));
        }
        Assert.Equal(30, seen.Count);
    }

    [Fact]
    public void ADoubleClickDoesNotAnswerItsOwnQuestion()
    {
        Have(Mossling, 4);
        foreach (var row in new[] { 0, 1, 2, 3 })
        {
            Player.Tap(Entry);
            var button = Hands.PlaceOf(Rows[row].Find("MergeButton")!) - new Vector2(40, 0);
            Player.Tap(button);
            Player.Tap(button);
            Player.Wait(1);
            Assert.True(Widgets.IsShown(Yes));
            Player.Type(Key.Escape);
            Player.Wait(0.5f);
        }
    }

    [Fact]
    public void AnEggThatFindsNoRoomWaitsInABubbleAndTheBookCloses()
    {
        FindsTest.FillCamp();
        Own(CurrencyType.Coin, 60);
        Player.Tap(Entry);
        Player.Tap(Offer + "/BuyButton");
        Player.Wait(0.5f);

        Assert.False(UIManager.IsOpened<BookUI>());
        Assert.Equal(40, PlayerManager.GetCurrency(CurrencyType.Coin));
        var bubble = Assert.Single(HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList);
        Assert.Contains(Egg, bubble.GetSortedItemList());
    }

    [Fact]
    public void MissingGemsLeadToTheStoreAndTheOfferFollowsThePurse()
    {
        var offer = ConfigManager.NormalShop[ConfigManager.Book[1]!.Params];
        FindsTest.Change(offer, "Currency", (int)CurrencyType.Gem + 1);
        Gems = 19;
        Player.Tap(Entry);
        Assert.Equal(Lang.Get(690), Widgets.Text(Offer + "/Text/RedText"));
        Player.Tap(Offer + "/BuyButton");
        Player.Wait(0.5f);
        Assert.Equal((true, 19, 0), (Widgets.IsShown("IAPUI"), Gems, Stage.TilesOf(Egg).Count));

        Gems = 20;
        Player.Type(Key.Escape);
        Player.Wait(0.5f);
        Assert.Equal(Lang.Get(688), Widgets.Text(Offer + "/Text/BlueText"));
        Player.Tap(Offer + "/BuyButton");
        Assert.Equal((0, 1), (Gems, Stage.TilesOf(Egg).Count));
    }

    [Fact]
    public void AFamilyThatIsNotForSaleTellsWhereToFindIt()
    {
        const int Hint = 293;
        FindsTest.Change(ConfigManager.Book[1], "Type", 2);
        FindsTest.Change(ConfigManager.Book[1], "Params", Hint);
        Player.Tap(Entry);

        Assert.Equal(Lang.Get(Hint), Widgets.Text(Offer + "/Info/InfoText"));
        Assert.Equal(Lang.Get(691), Widgets.Text(Offer + "/Text/BlueText"));
        Assert.False(Widgets.IsShown(Offer + "/BuyButton") || Widgets.IsShown(Offer + "/Text/TextAndIcon"));
    }

    private void Have(int id, int count)
    {
        for (var i = 0; i < count; i++)
            if (WorldHelper.IsNpc(id))
                Stage.Hatch(id, At(0, 0)).Work.CanAutoWork = false;
            else
                Stage.Put(id, At(2 * i - 4, -3));
    }
}
