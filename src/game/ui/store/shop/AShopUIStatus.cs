using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config.Home;
using OrvoGame.Player;
using OrvoGame.Player.Shop;
using Resource;

namespace OrvoGame.UI.Shop;

/// <summary>A tab of the shop. Its offers stand two to a row, and are made when it is first shown.</summary>
public abstract class AShopUIStatus : WidgetRoot
{
    private const string Icon = "TitleButton/Icon";

    private readonly List<ShopItem> _items = [];
    private readonly List<SceneObject> _rows = [];
    private readonly ScrollView _scroll;
    private readonly Func<bool> _isOpen;

    /// <param name="isOpen">That may come while the shop is shown.</param>
    protected AShopUIStatus(SceneObject root, int index, string anaName, Func<bool> isOpen)
    {
        (UITransform, Index, AnaName, _isOpen) = (root, index, anaName, isOpen);
        _scroll = GetComponent<ScrollView>("ContentUI")!;
        _scroll.Moved += () => Shop.OffsetList[Index] = Math.Clamp(1 - _scroll.NormalisedPosition.Y, 0, 1);
        ContentTransform = FindChild("ContentUI/Viewport/Content")!;
    }

    public int Index { get; }

    /// <summary>Its name in the reports.</summary>
    public string AnaName { get; }

    public bool IsLocked => !_isOpen();

    public SceneObject ContentTransform { get; }

    protected static ShopSystem Shop => PlayerManager.ShopSys;

    public IReadOnlyList<ShopItem> GetAllItems() => _items;

    /// <summary>Scrolls the offer's row to the top, as far as the list goes. Null when it isn't here.</summary>
    public ShopItem? ScrollTo(int lineId)
    {
        if (_items.Find(item => item.Cfg.ID == lineId) is not { } found)
            return null;
        _scroll.NormalisedPosition = Vector2.UnitY;
        var room = Math.Max(ContentTransform.Rect!.Size.Y - _scroll.Viewport!.Size.Y, 0);
        var distance = _rows[0].LocalPosition.Y - found.UITransform.Parent!.LocalPosition.Y;
        _scroll.ContentPosition += new Vector2(0, Math.Min(distance, room));
        return found;
    }

    internal void EnterStatus()
    {
        Analyzer.DlgShop.ShowTab(AnaName, GetAvailableCount());
        Shop.TabIndex = Index;
        var offset = Shop.OffsetList[Index];
        ShowChosen(true);
        if (_rows.Count == 0)
            BuildRows();
        _scroll.NormalisedPosition = new Vector2(0, 1 - offset);
        DealOut();
    }

    internal void ExitStatus() => ShowChosen(false);

    /// <summary>A click on a card may pay at once, so the second of a double click must not reach one.</summary>
    internal void SwallowDoubleClick() => _scroll.Viewport!.Object.SwallowDoubleClick();

    internal void SwallowHaste() => _scroll.Viewport!.Object.SwallowHaste(Buttons.RestTime);

    /// <summary>The red dot and the cells.</summary>
    internal void Refresh()
    {
        SetActive(Icon + "/Image", !IsLocked);
        SetActive(Icon + "/LockImage", IsLocked);
        FindChild(Icon).SetRedDot(IsLocked ? 0 : GetAvailableCount(), "Dot");
        _items.ForEach(static item => item.RefreshStatus());
    }

    /// <summary>For other offers than before.</summary>
    internal void Rebuild()
    {
        DestroyEntity();
        Refresh();
        if (!IsActive("ContentUI"))
            return;
        BuildRows();
        DealOut();
    }

    internal void DestroyEntity()
    {
        _items.ForEach(static item => item.Dispose());
        _items.Clear();
        foreach (var row in _rows)
        {
            row.SetActive(false);
            AssetManager.DeleteAsset(row);
        }
        _rows.Clear();
    }

    /// <summary>While it is shown.</summary>
    internal virtual void OnTick()
    {
    }

    protected abstract int GetAvailableCount();

    protected abstract IEnumerable<ShopCfgLine> GetLines();

    protected virtual void ShowChosen(bool isChosen)
    {
        SetActive("ContentUI", isChosen);
        this.SetSprite("TitleButton", isChosen ? Configure.Home.TabFocusUri : Configure.Home.TabNormalUri);
    }

    private void BuildRows()
    {
        foreach (var pair in (IsLocked ? [] : GetLines()).Chunk(2))
        {
            var row = ContentTransform.AddCell(ResDefine.UiShop.ShopGroupItem, "ShopGroupItem(Clone)");
            _rows.Add(row);
            UIHelper.SetActive(row, "ShopItem2/Content", pair.Length == 2);
            for (var i = 0; i < pair.Length; i++)
                _items.Add(ShopItem.Create(row.Find($"ShopItem{i + 1}")!, AnaName, pair[i]));
        }
    }

    private void DealOut()
    {
        SwallowDoubleClick();
        for (var i = 0; i < _items.Count; i++)
            _items[i].View.Appear(Math.Min(i, 5) * 0.035f);
    }
}
