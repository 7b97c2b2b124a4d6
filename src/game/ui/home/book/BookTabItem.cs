using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Helper;
using OrvoGame.Home;
using Resource;

namespace OrvoGame.UI.Home.Book;

/// <summary>A family's tab: its egg, or the shape of it until the camp has one of the family.</summary>
internal sealed class BookTabItem
{
    /// <summary>Texts by race, from 1 on.</summary>
    private const int FirstGround = 46800;

    private readonly SceneObject _tab;
    private readonly int _bookId;

    public BookTabItem(SceneObject parent, int bookId, Action<int> onTabClick)
    {
        _bookId = bookId;
        _tab = parent.AddCell(ResDefine.UiHomeBook.BookTabItem, $"Book{bookId}");
        foreach (var icon in new[] { "IconImage", "Unmet" })
            _tab.SetSprite(icon, WorldHelper.GetElementIconUri(ConfigManager.Book[bookId]!.ElementID));
        UIHelper.AddEvent(
            _tab,
            () =>
            {
                if (HomeManager.BookSys.IsUnlock(bookId))
                    onTabClick(bookId);
                else
                    ToastHelper.Show(Hint(ConfigManager.Book[bookId]!));
            },
            EventSystemType.ClickTap);
    }

    /// <summary>On which ground the family lives, and what is said about its egg.</summary>
    private static string Hint(BookCfgLine book) =>
        $"{Lang.Get(FirstGround + ConfigManager.Npc[book.DetailIDList![0]]!.Race)} "
        + Lang.Get(ConfigManager.Element[book.ElementID]!.DescribeID);

    public void Refresh(int chosenBookId)
    {
        var isOpen = HomeManager.BookSys.IsUnlock(_bookId);
        UIHelper.SetActive(_tab, "IconImage", isOpen);
        UIHelper.SetActive(_tab, "Unmet", !isOpen);
        _tab.SetTabLook(_bookId == chosenBookId);
        _tab.SetRedDot(HomeManager.BookSys.GetCanMergeTypeCount(_bookId));
    }
}
