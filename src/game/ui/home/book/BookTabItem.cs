using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using Resource;

namespace OrvoGame.UI.Home.Book;

/// <summary>A family's tab: its egg, or a lock until the camp has one of the family.</summary>
internal sealed class BookTabItem
{
    private const float LockScale = 0.46f;

    private readonly SceneObject _tab;
    private readonly int _bookId;

    public BookTabItem(SceneObject parent, int bookId, Action<int> onTabClick)
    {
        _bookId = bookId;
        _tab = parent.AddCell(ResDefine.UiHomeBook.BookTabItem, $"Book{bookId}");
        UIHelper.AddEvent(
            _tab,
            () =>
            {
                if (HomeManager.BookSys.IsUnlock(bookId))
                    onTabClick(bookId);
            },
            EventSystemType.ClickTap);
    }

    public void Refresh(int chosenBookId)
    {
        var isOpen = HomeManager.BookSys.IsUnlock(_bookId);
        _tab.Find("IconImage")!.LocalScale = new Vector3(isOpen ? 1 : LockScale);
        _tab.SetSprite("IconImage", isOpen
            ? WorldHelper.GetElementIconUri(ConfigManager.Book[_bookId]!.ElementID)
            : Configure.Home.BookTabLock);
        _tab.SetTabLook(_bookId == chosenBookId);
        _tab.SetRedDot(HomeManager.BookSys.GetCanMergeTypeCount(_bookId));
    }
}
