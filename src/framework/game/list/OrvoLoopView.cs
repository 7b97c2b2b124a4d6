namespace OrvoFramework.Extend;

/// <summary>
/// A scrolling list of any length with a few rows: a row that leaves one end comes back at the other, bound to its
/// new index. A view 3 to 3.3 rows long keeps 4 rows and may show a gap at its end: choose another length, or give
/// the number of rows.
/// </summary>
public abstract class OrvoLoopView : ScrollView
{
    private readonly List<ItemEntity> _itemList = [];
    private int _viewItemCount;
    private int _previousIndex;
    private Vector2 _viewSize;
    private bool _isInit;
    private Func<int, OrvoLoopViewItem>? _onCreateItem;
    private Action<OrvoLoopViewItem>? _onDeleteItem;
    private Action<int, OrvoLoopViewItem>? _onUpdateItem;

    public Vector2 ItemSize { get; set; }

    /// <summary>After each row.</summary>
    public float ItemSpace { get; set; }

    /// <summary>Before the first row.</summary>
    public float ItemOffset { get; set; }

    public int TotalCount { get; set; }

    /// <summary>So many items stand side by side.</summary>
    public int Columns { get; private set; } = 1;

    /// <summary>The first item in view; beyond the ends when the content is pulled that far.</summary>
    protected int _currentIndex;

    private int LastIndex => TotalCount - _viewItemCount;

    /// <summary>Shows the list from an item on. Rows are made once, then bound again and again.</summary>
    /// <param name="viewCount">Lines to make, each of as many items as there are columns.</param>
    public void Initialize(
        int totalCount,
        int index,
        Func<int, OrvoLoopViewItem> createItem,
        Action<OrvoLoopViewItem>? deleteItem,
        Action<int, OrvoLoopViewItem>? updateItem,
        int viewCount = -1)
    {
        Host.Layout.Rebuild(Object);
        _viewSize = Object.AddRect().Size;
        Columns = CountColumns();
        _viewItemCount = Math.Min(viewCount == -1 ? InternalCalculateViewItemCount() : viewCount * Columns, totalCount);
        TotalCount = totalCount;
        Content!.SizeDelta = InternalCalculateContentSize();
        _currentIndex = _previousIndex = Math.Clamp(index, 0, LastIndex);
        (_onCreateItem, _onDeleteItem, _onUpdateItem) = (createItem, deleteItem, updateItem);
        LetGo();
        _isInit = true;
        FillItemList();
    }

    /// <summary>As many as the view has room for now.</summary>
    public virtual int CountColumns() => 1;

    public void DeInitialize()
    {
        if (!_isInit)
            return;
        _isInit = false;
        LetGo();
        ClearItemList();
    }

    /// <summary>Far beyond the end, the list shows its end and springs back a little.</summary>
    public void SetCurrentIndex(int index)
    {
        var first = _currentIndex = _previousIndex = Math.Clamp(index, 0, LastIndex);
        FillItemList();
        if (index > first + 3)
            SetContentAnchoredPosition(InternalCalculatePositionWithIndex(first + 3));
    }

    public void SetContentAnchoredPosition(Vector2 position)
    {
        InternalSetContentAnchoredPosition(ref position);
        ContentPosition = position;
    }

    /// <summary>Switched on and filled.</summary>
    public virtual bool IsActive() => _isInit && IsOn;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        // The content moves on from where it is when the drag is noticed.
        if (IsActive())
            base.OnBeginDrag(pointer with { Delta = Vector2.Zero });
    }

    public override void OnLateFrame()
    {
        if (!IsActive())
            return;
        FillLongerView();
        base.OnLateFrame();
    }

    protected override void OnDestroy() => DeInitialize();

    protected override void OnMoved()
    {
        if (!_isInit)
            return;
        _currentIndex = InternalCalculateIndex(ContentPosition);
        UpdateItemList();
    }

    protected virtual void ClearItemList()
    {
        foreach (var item in _itemList)
            InternalDeleteItem(item);
        _itemList.Clear();
    }

    protected virtual void FillItemList()
    {
        ClearItemList();
        for (var i = 0; i < _viewItemCount; i++)
        {
            var item = InternalCreateItem(_currentIndex + i);
            _itemList.Add(item);
            InternalUpdateItem(item, _currentIndex + i);
        }

        SetContentAnchoredPosition(InternalCalculatePositionWithIndex(_currentIndex));
    }

    protected abstract int InternalCalculateViewItemCount();

    protected abstract Vector2 InternalCalculateContentSize();

    protected abstract ItemEntity InternalCreateItem(int index);

    protected abstract Vector2 InternalGetItemPosition(int index);

    protected abstract int InternalCalculateIndex(Vector2 position);

    protected abstract Vector2 InternalCalculatePositionWithIndex(int index);

    /// <summary>Keeps the content's place across the list.</summary>
    protected abstract void InternalSetContentAnchoredPosition(ref Vector2 position);

    protected virtual void InternalDeleteItem(ItemEntity item) => _onDeleteItem?.Invoke(item.Item);

    protected ItemEntity CreateItem(int index, Vector2 anchor)
    {
        var item = _onCreateItem!(index);
        item.Obj.SetParent(Content!.Object);
        var rect = item.Obj.AddRect();
        rect.AnchorMin = rect.AnchorMax = anchor;
        return new ItemEntity(item, rect);
    }

    /// <summary>One more than fit, but for a view that is hardly longer than its rows.</summary>
    protected static int CountRows(float length, float pitch)
    {
        var rows = length / pitch;
        var count = (int)MathF.Ceiling(rows);
        return rows + 0.7f > count ? count + 1 : count;
    }

    /// <summary>The window may be resized while the list is shown.</summary>
    private void FillLongerView()
    {
        if (Object.AddRect().Size == _viewSize)
            return;
        _viewSize = Object.AddRect().Size;
        if (Columns != CountColumns())
            Reflow();
        var wanted = Math.Min(InternalCalculateViewItemCount() + Columns, TotalCount);
        while (_viewItemCount < wanted)
        {
            var isAtEnd = _previousIndex == LastIndex;
            var index = isAtEnd ? --_previousIndex : _previousIndex + _viewItemCount;
            var item = InternalCreateItem(index);
            _itemList.Insert(isAtEnd ? 0 : _viewItemCount, item);
            _viewItemCount++;
            InternalUpdateItem(item, index);
        }
    }

    /// <summary>Another number of columns; the first item in view stays there.</summary>
    private void Reflow()
    {
        Columns = CountColumns();
        Content!.SizeDelta = InternalCalculateContentSize();
        _viewItemCount = Math.Min(InternalCalculateViewItemCount() + Columns, TotalCount);
        StopMotion();
        SetCurrentIndex(_currentIndex);
    }

    private void UpdateItemList()
    {
        var target = Math.Clamp(_currentIndex, 0, LastIndex);
        while (_previousIndex < target)
            Rebind(_itemList[0], _itemList.Count - 1, _previousIndex++ + _viewItemCount);
        while (_previousIndex > target)
            Rebind(_itemList[^1], 0, --_previousIndex);
    }

    private void Rebind(ItemEntity item, int place, int index)
    {
        _itemList.Remove(item);
        _itemList.Insert(place, item);
        InternalUpdateItem(item, index);
    }

    private void InternalUpdateItem(ItemEntity item, int index)
    {
        if (item.Index == index)
            return;
        item.Index = index;
        item.ObjRectTrans.AnchoredPosition = InternalGetItemPosition(index);
        _onUpdateItem?.Invoke(index, item.Item);
    }

    public sealed class ItemEntity(OrvoLoopViewItem item, RectPlacement objRectTrans)
    {
        public OrvoLoopViewItem Item => item;

        public RectPlacement ObjRectTrans => objRectTrans;

        /// <summary>What the row shows; -1 until it is first bound.</summary>
        public int Index { get; set; } = -1;
    }
}
