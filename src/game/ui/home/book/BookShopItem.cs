/*
 * Shows a family's shop entry as locked by stars, as a hint or as an offer with a price, and hides
 * it for any other book type. BookUI calls Show for a new tab and again when the currency changes;
 * the entry is repainted from config and player state each time, as nothing is kept between calls.
 * Buying itself is left to the onBuy callback.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Book;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.UI.Home.Book;

/// <summary>The head of a family's list: it sells the egg, or tells where to find it.</summary>
internal sealed class BookShopItem : WidgetRoot
{
    private const int Sells = 1;
    private const int Tells = 2;

    public BookShopItem(SceneObject row, Action onBuy)
    {
        UITransform = row;
        this.AddButton("BuyButton", onBuy);
    }

    /// <summary>
    /// Zero while the row is hidden, so that the list below, which takes this as head room, leaves
    /// no gap. Read it only after Show.
    /// </summary>
    public float Height => UITransform.ActiveSelf ? UIRectTransform.Size.Y : 0;

    /// <summary>A click on its button pays at once.</summary>
    public void SwallowDoubleClick() => UITransform.SwallowDoubleClick();

    public void Show(int bookId)
    {
        var book = ConfigManager.Book[bookId]!;
        SetActive(book.Type is Sells or Tells);
        this.SetText("Name/NameText", WorldHelper.GetElementName(book.ElementID));
        this.SetSprite("IconBg/IconImage", WorldHelper.GetElementIconUri(book.ElementID));
        this.SetText("Name/TitleText", Lang.Get(book.Type == Tells ? TextId.BookTells : TextId.BookSells));
        var stars = HomeManager.GetStarCount();
        // Only a selling book asks for stars; the others need 0. With 8 stars and a need of 10 the
        // row is locked and reads "8 / 10", and at 10 it opens.
        var need = book.Type == Sells ? PlayerManager.ShopSys.GetNormalItemUnlock(book.Params) : 0;
        var isLocked = stars < need;
        SetActive("Info", book.Type == Tells);
        SetActive("IconBg", !isLocked);
        SetActive("BuyButton", book.Type == Sells && !isLocked);
        SetActive("Text/TextAndIcon", isLocked);
        if (isLocked)
        {
            this.SetText("Text/TextAndIcon/BlueText", $"{stars} / {need}");
            // Clears both lines, which may still show from the book before.
            Say(good: null, bad: null);
        }
        else if (book.Type == Tells)
        {
            this.SetText("Info/InfoText", Lang.Get(book.Params));
            Say(good: TextId.WhereToFind, bad: null);
        }
        else if (book.Type == Sells)
        {
            ShowPrice(BookSystem.GetShopItemType(bookId), BookSystem.GetShopItemPrice(bookId));
        }
    }

    /// <summary>Missing gems leave the button alive: it leads to the store.</summary>
    private void ShowPrice(CurrencyType currency, int price)
    {
        // The first arm below takes every price that can be paid, whatever the currency, so the
        // later arms deal only with a shortage.
        var canPay = PlayerManager.CheckCurrencyEnough(currency, price);
        var (look, reason) = currency switch
        {
            _ when canPay => (ButtonLook.Green, (int?)null),
            CurrencyType.Gem => (ButtonLook.TooDear with { Face = ButtonLook.Purple.Face }, TextId.OfferNeedsGems),
            CurrencyType.Coin => (ButtonLook.TooDear, TextId.OfferNeedsCoins),
            _ => (ButtonLook.TooDear, null),
        };
        Say(canPay ? TextId.ReadyToBuy : null, reason);
        this.SetButtonLook("BuyButton", look, "PriceText");
        this.SetSprite("BuyButton/Icon", WorldHelper.GetCurrencyTypeIcon(currency));
        // Short of anything but gems, the button goes dead. As a click can come through without
        // enough gems, BookUI's handler checks the funds again.
        GetComponent<Button>("BuyButton")!.Interactable = canPay || currency == CurrencyType.Gem;
        this.SetText("BuyButton/PriceText", $"{price}");
    }

    private void Say(int? good, int? bad)
    {
        Say("Text/BlueText", good);
        Say("Text/RedText", bad);
    }

    private void Say(string path, int? text)
    {
        SetActive(path, text is not null);
        if (text is { } id)
            this.SetText(path, Lang.Get(id));
    }
}
