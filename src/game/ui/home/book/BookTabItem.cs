/*
 * Builds the tab of one book and repaints it on Refresh with the icon or its shape, the chosen
 * look and a dot for the kinds that can merge. BookUI makes one per book as it opens and refreshes
 * them together.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using Resource;

namespace OrvoGame.UI.Home.Book;

/// <summary>A family's tab: its egg, or the shape of it until the camp has one of the family.</summary>
internal sealed class BookTabItem
{
    private readonly SceneObject _tab;
    private readonly int _bookId;

    public BookTabItem(SceneObject parent, int bookId, Action<int> onTabClick)
    {
        _bookId = bookId;
        _tab = parent.AddCell(ResDefine.UiHomeBook.BookTabItem, $"Book{bookId}");
        foreach (var icon in new[] { "IconImage", "Unmet" })
            _tab.SetSprite(icon, WorldHelper.GetElementIconUri(ConfigManager.Book[bookId]!.ElementID));
        // Asked once, while building: a book still locked at this point gets no click handler.
        // Refresh asks again, but only for the looks.
        if (HomeManager.BookSys.IsUnlock(bookId))
            UIHelper.AddEvent(_tab, () => onTabClick(bookId), EventSystemType.ClickTap);
    }

    public void Refresh(int chosenBookId)
    {
        var isOpen = HomeManager.BookSys.IsUnlock(_bookId);
        UIHelper.SetActive(_tab, "IconImage", isOpen);
        UIHelper.SetActive(_tab, "Unmet", !isOpen);
        _tab.SetTabLook(_bookId == chosenBookId);
        _tab.SetRedDot(HomeManager.BookSys.GetCanMergeTypeCount(_bookId));
    }
}
