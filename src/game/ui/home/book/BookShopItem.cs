using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Book;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using Resource;

namespace OrvoGame.UI.Home.Book;

/// <summary>The head of a family's list: it sells the egg, or tells where to find it.</summary>
internal sealed class BookShopItem
{
    private const int Sells = 1;
    private const int Tells = 2;

    private readonly SceneObject _row;

    public BookShopItem(SceneObject row, Action onBuy)
    {
        _row = row;
        row.Find("BuyButton").AddButton(onBuy);
    }

    public float Height => _row.ActiveSelf ? _row.Rect!.Size.Y : 0;

    public void Show(int bookId)
    {
        var book = ConfigManager.Book[bookId]!;
        _row.SetActive(book.Type is Sells or Tells);
        _row.SetText("Name/NameText", WorldHelper.GetElementName(book.ElementID));
        _row.SetSprite("IconBg/IconImage", WorldHelper.GetElementIconUri(book.ElementID));
        _row.SetText("Name/TitleText", Lang.Get(book.Type == Tells ? 687 : 686));
        var stars = HomeManager.GetStarCount();
        var need = book.Type == Sells ? PlayerManager.ShopSys.GetNormalItemUnlock(book.Params) : 0;
        var isLocked = stars < need;
        UIHelper.SetActive(_row, "Info", book.Type == Tells);
        UIHelper.SetActive(_row, "IconBg", !isLocked);
        UIHelper.SetActive(_row, "BuyButton", book.Type == Sells && !isLocked);
        UIHelper.SetActive(_row, "Text/TextAndIcon", isLocked);
        if (isLocked)
        {
            _row.SetText("Text/TextAndIcon/BlueText", $"{stars} / {need}");
            Say(good: null, bad: null);
        }
        else if (book.Type == Tells)
        {
            _row.SetText("Info/InfoText", Lang.Get(book.Params));
            Say(good: 691, bad: null);
        }
        else if (book.Type == Sells)
        {
            ShowPrice(BookSystem.GetShopItemType(bookId), BookSystem.GetShopItemPrice(bookId));
        }
    }

    /// <summary>Missing gems leave the button alive: it leads to the store.</summary>
    private void ShowPrice(CurrencyType currency, int price)
    {
        var canPay = PlayerManager.CheckCurrencyEnough(currency, price);
        var (face, reason) = currency switch
        {
            _ when canPay => (Configure.Common.Button.GreenButton1, (int?)null),
            CurrencyType.Gem => (Configure.Common.Button.PurpleButton1, 690),
            CurrencyType.Coin => (Configure.Common.Button.GrayButton1, 689),
            _ => (Configure.Common.Button.GrayButton1, null),
        };
        Say(canPay ? 688 : null, reason);
        _row.SetSprite("BuyButton", face);
        _row.SetSprite("BuyButton/Icon", WorldHelper.GetCurrencyTypeIcon(currency));
        _row.Find("BuyButton")!.Get<Button>()!.Interactable = canPay || currency == CurrencyType.Gem;
        var label = _row.Find("BuyButton/PriceText")!.Get<Label>()!;
        label.Text = $"{price}";
        label.Font = AssetManager.CreateAssetSync<Font>(canPay ? ResDefine.Font.Font9 : ResDefine.Font.Font13);
    }

    private void Say(int? good, int? bad)
    {
        Say("Text/BlueText", good);
        Say("Text/RedText", bad);
    }

    private void Say(string path, int? text)
    {
        UIHelper.SetActive(_row, path, text is not null);
        if (text is { } id)
            _row.SetText(path, Lang.Get(id));
    }
}
