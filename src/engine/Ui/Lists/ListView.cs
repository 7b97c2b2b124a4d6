/*
 * Shows a long list through a small pool of row objects that are moved and refilled as the content
 * scrolls. Refresh sizes the content for all items, then ShowRows works out which indices are in
 * view, frees rows outside that range and fills free ones for the indices that lack a row. Every
 * move of the content leads to ShowRows through OnMoved, and an unchanged range ends it early.
 */
namespace Tolvan.Engine;

/// <summary>A vertical list of any length that keeps only as many equally high rows as are in view.</summary>
public sealed class ListView : ScrollView
{
    private readonly List<Row> _rows = [];
    private ListAdapter? _adapter;
    private float _rowHeight;
    private int _first;
    private int _end;

    public float Spacing { get; set; }

    /// <summary>Before the first and after the last row.</summary>
    public float Margin { get; set; }

    public ListAdapter? Adapter
    {
        get => _adapter;
        set
        {
            foreach (var row in _rows)
                row.Object.Destroy();
            _rows.Clear();
            _adapter = value;
            Refresh();
        }
    }

    private float Pitch => _rowHeight + Spacing;

    /// <summary>How far the content's upper end lies above the viewport's.</summary>
    private float Scrolled => Content!.Object.LocalPosition.Y + Content.Bounds.Max.Y - Viewport!.Bounds.Max.Y;

    /// <summary>The items have changed: fills all rows in view anew.</summary>
    public void Refresh()
    {
        // Without clearing indices and range, ShowRows would take the same range for the same
        // content and fill nothing.
        foreach (var row in _rows)
            row.Index = -1;
        (_first, _end) = (0, 0);
        if (Content is null)
            return;
        var count = _adapter?.Count ?? 0;
        // The row height is known only from a made row, and the content's height below depends on
        // it.
        if (count > 0 && _rows.Count == 0)
            AddRow();
        // Ten rows of 40 with a spacing of 5 and a margin of 8 give 16 + 450 - 5 = 461; the last
        // row has no spacing after it.
        Content.Size = Content.Size with { Y = count == 0 ? 0 : 2 * Margin + count * Pitch - Spacing };
        ShowRows();
    }

    /// <summary>Puts a row that far below the upper edge, as near as the ends of the list allow.</summary>
    public void JumpTo(int index, float offset = 0)
    {
        if (Content is null || Viewport is null)
            return;
        StopMotion();
        var end = Math.Max(0, Content.Size.Y - Viewport.Size.Y);
        var wanted = Math.Clamp(Margin + index * Pitch - offset, 0, end);
        ContentPosition += new Vector2(0, wanted - Scrolled);
    }

    public override void OnLateFrame()
    {
        // Moves have already shown their rows; the second call catches a viewport that has changed
        // its height.
        base.OnLateFrame();
        ShowRows();
    }

    protected override void OnMoved() => ShowRows();

    private void ShowRows()
    {
        if (_adapter is null || Content is null || Viewport is null || _rowHeight <= 0)
            return;
        var scrolled = Scrolled - Margin;
        var count = _adapter.Count;
        // With rows of 40, a spacing of 10 and 95 scrolled, row 1 ends at 90 and is out of view:
        // 105 / 50 gives 2. In a viewport of 200 the end is 295 / 50 rounded up, 6, which is
        // exclusive.
        var first = Math.Clamp((int)MathF.Floor((scrolled + Spacing) / Pitch), 0, count);
        var end = Math.Clamp((int)MathF.Ceiling((scrolled + Viewport.Size.Y) / Pitch), first, count);
        if (first == _first && end == _end)
            return;
        (_first, _end) = (first, end);
        // Rows are freed before any is filled, so that they can be used again at once. Rows still
        // in range keep their content.
        foreach (var row in _rows)
            if (row.Index < first || row.Index >= end)
                row.Index = -1;
        for (var i = first; i < end; i++)
            if (Find(i) is null)
                Fill(Find(-1) ?? AddRow(), i);
        foreach (var row in _rows)
            row.Object.SetActive(row.Index >= 0);
    }

    /// <summary>
    /// An index of -1 finds a free row.
    /// </summary>
    private Row? Find(int index)
    {
        foreach (var row in _rows)
            if (row.Index == index)
                return row;
        return null;
    }

    private Row AddRow()
    {
        var item = _adapter!.CreateRow();
        item.SetParent(Content!.Object);
        var rect = item.AddRect();
        _rowHeight = rect.Size.Y;
        // Anchored and pivoted at the content's upper edge, a row can be placed by its distance
        // from there alone, as Fill does.
        rect.AnchorMin = rect.AnchorMin with { Y = 1 };
        rect.AnchorMax = rect.AnchorMax with { Y = 1 };
        rect.Pivot = rect.Pivot with { Y = 1 };
        var row = new Row(item);
        _rows.Add(row);
        return row;
    }

    private void Fill(Row row, int index)
    {
        row.Index = index;
        row.Object.SetActive(true);
        var rect = row.Object.AddRect();
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = -Margin - index * Pitch };
        _adapter!.FillRow(index, row.Object);
    }

    private sealed class Row(SceneObject item)
    {
        public SceneObject Object => item;

        public int Index { get; set; } = -1;
    }
}
