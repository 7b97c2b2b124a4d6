/*
 * Lays out a vertical list in lines of one or more columns by supplying the measurements that the
 * base class asks for. Indexes turn into lines and columns, and scroll positions turn back into
 * the first index of a line. The methods all work from Pitch and most from Columns, so a change to
 * one must be carried through the others.
 */
namespace OrvoFramework.Extend;

/// <summary>From the top down; the content hangs by its upper edge.</summary>
public class OrvoVerticalLoopView : OrvoLoopView
{
    /// <summary>A wide view has as many columns as fit, filled line by line.</summary>
    public bool FillsWidth { get; set; }

    protected float Pitch => ItemSize.Y + ItemSpace;

    public override int CountColumns() =>
        FillsWidth ? Math.Max((int)(Object.AddRect().Size.X / ItemSize.X), 1) : 1;

    protected override int InternalCalculateViewItemCount() => CountRows(Object.AddRect().Size.Y, Pitch) * Columns;

    /// <summary>
    /// The line count is rounded up: 7 items in 3 columns take (7 + 2) / 3 = 3 lines.
    /// </summary>
    protected override Vector2 InternalCalculateContentSize() =>
        new(0, ItemOffset + Pitch * ((TotalCount + Columns - 1) / Columns));

    protected override ItemEntity InternalCreateItem(int index) => CreateItem(index, new Vector2(0.5f, 1));

    protected override Vector2 InternalGetItemPosition(int index)
    {
        var (line, column) = (index / Columns, index % Columns - (Columns - 1) * 0.5f);
        return new(column * Object.AddRect().Size.X / Columns, -Pitch * line - ItemSize.Y * 0.5f - ItemOffset);
    }

    protected override int InternalCalculateIndex(Vector2 position) =>
        (int)MathF.Floor((position.Y - ItemOffset) / Pitch) * Columns;

    protected override Vector2 InternalCalculatePositionWithIndex(int index) => new(0, Pitch * (index / Columns));

    protected override void InternalSetContentAnchoredPosition(ref Vector2 position) => position.X = ContentPosition.X;
}
