/*
 * Fills one reusable row of the book's list and runs the merge it offers. RefreshInfo binds the
 * row to an entity and keeps its id and the count of its kind; the button's handlers work from
 * those kept values. A click closes the book and asks first, and OnConfirm then hands the merge to
 * BookDataHandler.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home.Book;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;

namespace OrvoGame.UI.Home.Book;

/// <summary>The row of one egg or worker. With enough of its kind about, it offers to merge them.</summary>
internal sealed class BookItem
{
    private readonly SceneObject _row;
    private WorldBaseEntity? _entity;
    private int _id;
    private int _count;

    public BookItem(SceneObject row)
    {
        _row = row;
        row.Find("MergeButton").AddButton(OnBtnMergeClick);
    }

    /// <summary>
    /// Worked out from _count at each read. Zero means there is nothing to offer: the button hides
    /// and a click does nothing.
    /// </summary>
    private int MergeSize => BookDataHandler.GetMergeSize(_count);

    public void RefreshInfo(WorldBaseEntity entity)
    {
        // Rows change hands, so an arrow that pointed at the former entity must go; a refresh with
        // the same entity keeps it.
        if (entity != _entity)
            _row.Find("ToastArrowUI(Clone)")?.Destroy();
        _entity = entity;
        var npc = entity as BaseNpc;
        // Whatever is no BaseNpc must be an ElementMainEntity, or the cast throws.
        _id = npc?.NpcID ?? ((ElementMainEntity)entity).ElementID;
        _count = BookSystem.CanMerge(_id) ? BookSystem.GetEntityList(_id).Count : 0;
        _row.Name = $"Book{entity.ID}";
        _row.ShowIcon("IconBg/IconImage", _id);
        _row.SetText("Name/NameText", npc?.NpcName ?? WorldHelper.GetElementName(_id));
        _row.SetText("Name/KindText", npc is null ? Lang.Get(TextId.EggHint) : WorldHelper.GetNpcRaceName(_id));
        _row.SetText("Level/LevelText", RewardCell.FormatLevel(WorldHelper.GetElementOrNpcLevel(_id)));
        _row.SetText("MergeButton/TitleText", Lang.Get(TextId.MergeCount, MergeSize));
        UIHelper.SetActive(_row, "MergeButton", MergeSize > 0);
        // Shares its place with the button: a worker shows one or the other, an egg without a
        // merge neither.
        UIHelper.SetActive(_row, "Info", MergeSize == 0 && npc is not null);
        if (npc is null)
            return;
        _row.SetText("Info/EnergyImg/Text", MiscHelper.FormatNumber(npc.Config.Endurance));
        _row.SetText("Info/PowerImg/Text", MiscHelper.FormatNumber(npc.Config.DragonPower));
    }

    private void OnBtnMergeClick()
    {
        if (MergeSize == 0)
            return;
        Analyzer.DlgBook.ClickMerge(_id, _count);
        UIManager.CloseUI<BookUI>();
        // The callback holds on to this object after the book has closed, so _id and _count still
        // say what the row last showed.
        MessageBoxHelper.ShowChooseBox(
            Lang.Get(TextId.AskMergeCount, MergeSize), TextId.MergingMakesBigger, TextId.Merge, TextId.NotNow,
            OnConfirm, WorldHelper.GetElementOrNpcIconUri(_id));
        Analyzer.DlgBookMerge.Show(_id, _count);
    }

    private void OnConfirm(MessageBoxButton button)
    {
        if (button == MessageBoxButton.Second)
            Analyzer.DlgBookMerge.ClickClose(_id, MergeSize);
        if (button != MessageBoxButton.First)
            return;
        Analyzer.DlgBookMerge.ClickMerge(_id, MergeSize);
        if (WorldHelper.IsNpc(_id))
            BookDataHandler.MergeNpc(_id, _count);
        else
            BookDataHandler.MergeEgg(_id, _count);
    }
}
