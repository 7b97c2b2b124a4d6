/*
 * Supplies the horizontal geometry that OrvoLoopView asks for when it sizes the content, places
 * items and finds the first one in view.
 */
namespace OrvoFramework.Extend;

/// <summary>From the left to the right; the content hangs by its left edge.</summary>
public class OrvoHorizontalLoopView : OrvoLoopView
{
    public OrvoHorizontalLoopView() => (Horizontal, Vertical) = (true, false);

    protected float Pitch => ItemSize.X + ItemSpace;

    protected override int InternalCalculateViewItemCount() => CountRows(Object.AddRect().Size.X, Pitch);

    protected override Vector2 InternalCalculateContentSize() => new(ItemOffset + Pitch * TotalCount, 0);

    protected override ItemEntity InternalCreateItem(int index) => CreateItem(index, new Vector2(0, 0.5f));

    /// <summary>
    /// With an offset of 10, items 80 wide and a space of 20, item 2 lies at 10 + 40 + 200 = 250.
    /// </summary>
    protected override Vector2 InternalGetItemPosition(int index) =>
        new(ItemOffset + ItemSize.X * 0.5f + Pitch * index, 0);

    /// <summary>
    /// Content moves to negative X as the list advances: without offset and at pitch 100, -250
    /// gives 2, and 30 gives -1.
    /// </summary>
    protected override int InternalCalculateIndex(Vector2 position) =>
        (int)MathF.Floor((-position.X - ItemOffset) / Pitch);

    protected override Vector2 InternalCalculatePositionWithIndex(int index) => new(-Pitch * index, 0);

    protected override void InternalSetContentAnchoredPosition(ref Vector2 position) => position.Y = ContentPosition.Y;
}
