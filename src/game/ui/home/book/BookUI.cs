/*
 * Runs the book's screen: a tab per family, and under the chosen one a shop entry and a row for
 * each entity. OnOpen builds these parts and picks the first book; from then on ShowBook is the
 * one place that changes _currentBookId and _entityList. It must set the list before it shows the
 * rows, since they read it by index. Events repaint the tabs, totals or shop entry only, while the
 * entity list stays as ShowBook last fetched it.
 */
using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Book;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Npc;
using Resource;

namespace OrvoGame.UI.Home.Book;

/// <summary>The camp's eggs and workers, a tab for each family. Here they are merged, and eggs are bought.</summary>
public sealed class BookUI() : PageUI(UIDepthMode.Top, 1)
{
    private static readonly Vector3 BesideTheButton = new(150, 0, 0);

    private readonly List<BookTabItem> _tabList = [];
    private readonly BookSystem _books = HomeManager.BookSys;
    private List<WorldBaseEntity> _entityList = [];
    private RowList<BookItem> _rows = null!;
    private BookShopItem _shopItem = null!;
    private int _currentBookId;

    /// <param name="merge">The book opens at this worker, and points at the button that merges its kind.</param>
    public static BookUI? Open(BaseNpc? merge = null) => UIManager.OpenUI<BookUI>(merge);

    public override void OnBack()
    {
        Analyzer.DlgBook.ClickClose(_currentBookId);
        UIManager.CloseUI(this);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        CurrencyItemOnMask.AddTo(this);
        _shopItem = new BookShopItem(FindChild("Content/Viewport/Content/BookShopItem")!, OnBuyBtnClick);
        // The last lambda reads the field at each call and so finds the list that ShowBook put
        // there most recently, not the empty one of this moment.
        _rows = new RowList<BookItem>(
            FindChild("Content")!, ResDefine.UiHomeBook.BookItem, static row => new BookItem(row),
            (row, index) => row.RefreshInfo(_entityList[index]));
        var ids = _books.GetSortBookIdList();
        foreach (var id in ids)
            _tabList.Add(new BookTabItem(FindChild("TabList/Viewport/Content")!, id, OnTabClick));
        // The type pattern does not match null, so a call of Open without a worker ends up as a
        // plain opening.
        var merge = paramsList is [BaseNpc npc] ? npc : null;
        // A worker decides the book. Otherwise it is the last one in sort order with something to
        // merge, or the first of all if none has. There must be at least one id, as ids[0] is read
        // in any plain opening.
        var first = merge?.Config.BookID ?? ids.LastOrDefault(_books.HasCanMergeInBookId, ids[0]);
        ShowBook(first);
        ScrollTo(ids.IndexOf(first));
        if (merge is not null)
            PointAt(merge);
        this.AddButton("Name/CloseButton", OnBack);
        AudioManager.PlaySound(Configure.Audio.DialogOpenUri);
        Listen<BookStateChangedEvent>(RefreshInfo);
        Listen<PlayerCurrencyChangedEvent>(OnCurrencyChanged);
        Analyzer.DlgBook.Show(_books.GetDiscoveredCount());
    }

    protected override void OnClose()
    {
        AudioManager.PlaySound(Configure.Audio.DialogCloseUri);
        PlayerManager.ShopSys.PlayPurchasedItemsSfx();
    }

    /// <summary>Only as far as it takes to see the whole tab.</summary>
    private void ScrollTo(int tab)
    {
        var view = GetComponent<ScrollView>("TabList")!;
        view.NormalisedPosition = Vector2.Zero;
        // Takes the tabs to be equally wide. With tabs of 100 and a viewport of 350, tab 2 ends at
        // 300 and nothing moves; tab 5 ends at 600, so the content shifts by 250. The shift is
        // relative, hence the reset to the start before it.
        var width = view.Content!.Size.X / _tabList.Count;
        view.ContentPosition -= new Vector2(Math.Max((tab + 1) * width - view.Viewport!.Size.X, 0), 0);
    }

    private void PointAt(BaseNpc merge)
    {
        // The worker has to be in the list that ShowBook has just loaded for its book; otherwise
        // this gives -1 and there is no row to point at.
        var index = _entityList.IndexOf(merge);
        _rows.Show(_entityList.Count, index, _shopItem.Height);
        ArrowHelper.ExecuteRightUIMotion(_rows.FindRow(index)!, BesideTheButton, 0.7f);
    }

    private void OnTabClick(int bookId)
    {
        AudioManager.PlaySound(Configure.Audio.TabSwitchUri);
        ShowBook(bookId);
    }

    private void ShowBook(int bookId)
    {
        Analyzer.DlgBook.ShowTab(bookId, _books.GetCanMergeTypeCount(bookId));
        _currentBookId = bookId;
        _entityList = BookSystem.GetEntityListWithBookId(bookId);
        // Comes before the rows, because their head room depends on whether this entry is visible
        // for the new book.
        _shopItem.Show(bookId);
        _rows.Show(_entityList.Count, headRoom: _shopItem.Height);
        SetActive("Content/Viewport/Content/Empty", _entityList.Count == 0);
        RefreshInfo();
    }

    private void RefreshInfo()
    {
        this.SetText(
            "Info/Discovered/Text",
            Lang.Get(TextId.FamiliesFound)
                .Format(MiscHelper.FormatNumber(_books.GetDiscoveredCount()), _tabList.Count));
        this.SetText(
            "Info/Power/Text", Lang.Get(TextId.CampLight, MiscHelper.FormatNumber(HomeManager.GetDragonPower())));
        foreach (var tab in _tabList)
            tab.Refresh(_currentBookId);
    }

    private void OnCurrencyChanged() => _shopItem.Show(_currentBookId);

    private void OnBuyBtnClick()
    {
        var currency = BookSystem.GetShopItemType(_currentBookId);
        var canPay = PlayerManager.CheckCurrencyEnough(currency, BookSystem.GetShopItemPrice(_currentBookId));
        // The purchase is tried only when the funds suffice, and isBought then carries the
        // handler's own answer.
        var isBought = canPay && ShopDataHandler.BuyNpcInBook(ConfigManager.Book[_currentBookId]!.Params);
        Analyzer.DlgBook.ClickItem(_currentBookId, isBought);
        _shopItem.SwallowDoubleClick();
        if (!canPay && currency == CurrencyType.Gem)
            MiscHelper.OpenIapUi("book");
        // With room for a single cell in view the book stays open and fetches its list anew to
        // include the purchase; without it the book closes.
        if (isBought && MiscHelper.FindRoomInView(Vector2Int.One) is not null)
            ShowBook(_currentBookId);
        else if (isBought)
            UIManager.CloseUI(this);
    }
}
