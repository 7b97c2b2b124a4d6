/*
 * Checks what comes of a click when something else happens before it takes effect: a second
 * button, the back key, another click or a toast. Click only presses and releases on the middle of
 * a widget, and the tests send the next input before they wait, so both fall into that short
 * moment. Afterwards they look at the windows, the world and what the player owns.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;

namespace Tolvan.Play.Tests;

/// <summary>A button acts a moment after its click, and something else may be quicker.</summary>
public sealed class HastyClickTests : OnlineTest
{
    [Theory]
    [InlineData("NavShop", "NavLevel", true)]
    [InlineData("NavLevel", "NavShop", false)]
    public void OfTwoButtonsAtOnceTheFirstCounts(string first, string second, bool endsInShop)
    {
        Click(first);
        Click(second);
        Player.Wait(2);

        // The shop and the camp go together: either both are there or neither is. A shop opened
        // over a level map would fail.
        Assert.Equal((endsInShop, endsInShop), (Widgets.IsShown("ShopUI"), WorldHelper.IsCampWorld()));
    }

    [Fact]
    public void ALevelsDialogDoesNotComeAlongToTheCamp()
    {
        Stage.LevelMap(Player, won: 5);
        Player.Wait(1);

        Click("LevelSceneItem_5/Content/ClickArea");
        // Escape leads from the map back to the camp while the dialog of level 5 is still on its
        // way.
        Player.Type(Key.Escape);
        Player.Wait(2);

        Assert.True(WorldHelper.IsCampWorld() && !Widgets.IsShown("LevelDetailUI"));
    }

    /// <summary>These have no animation at their end: their widgets are gone before the click comes.</summary>
    [Theory]
    [InlineData("Folder/Content/Book", "BookShopItem/BuyButton")]
    [InlineData("TopRightPanel/Pass/Pass", "Normal/FreeRewards/Items/ClaimButton")]
    public void BackRightAfterAClickOnlyClosesTheWindow(string entry, string button)
    {
        // Coins for the book and points for the pass, so that either button would have something
        // to give if its click went through.
        PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Coin, 60);
        PlayerManager.PassSys.AddPoint(40);
        Player.Tap($"NavigationUI/{entry}");
        Player.Wait(1);
        var before = Stage.Owned();

        Click(button);
        Player.Type(Key.Escape);
        Player.Wait(1);

        // Nothing may have been bought or claimed, and the window must be closed.
        Assert.Equal((before, false), (Stage.Owned(), Sight.HasWindow));
    }

    [Fact]
    public void ADoubleClickInTheBookBuysOnceAndAToastStopsNoClick()
    {
        PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Coin, 200);
        Player.Tap("NavigationUI/Folder/Content/Book");
        Player.Wait(1);
        var things = Stage.Things.Count;

        Player.DoubleClick("BookShopItem/BuyButton");
        // This is checked without a wait: by now the double click has bought exactly one thing.
        Assert.Equal(things + 1, Stage.Things.Count);

        var toast = UIManager.OpenUI<ToastUI>("Over the button", null)!;
        // The toast is laid right over the button, so that the next clicks have to get past it.
        toast.UITransform.Position = Widgets.Get("BookShopItem/BuyButton").Position;
        Click("BookShopItem/BuyButton");
        Click("BookShopItem/BuyButton"); // two thumbs click twice
        Player.Wait(1);

        // The two quick clicks together add one more thing, not two.
        Assert.Equal(things + 2, Stage.Things.Count);
    }

    private void Click(string widget)
    {
        // The place is worked out once, so the release lands where the press did even if the
        // widget has moved or gone.
        var place = Hands.PlaceOf(Widgets.Get(widget));
        Player.Press(place);
        Player.Release(place);
    }
}
