namespace OrvoFramework.Extend;

/// <summary>From the top down; the content hangs by its upper edge.</summary>
public class OrvoVerticalLoopView : OrvoLoopView
{
    protected float Pitch => ItemSize.Y + ItemSpace;

    protected override int InternalCalculateViewItemCount() => CountRows(Object.AddRect().Size.Y, Pitch);

    protected override Vector2 InternalCalculateContentSize() => new(0, ItemOffset + Pitch * TotalCount);

    protected override ItemEntity InternalCreateItem(int index) => CreateItem(index, new Vector2(0.5f, 1));

    protected override Vector2 InternalGetItemPosition(int index) =>
        new(0, -Pitch * index - ItemSize.Y * 0.5f - ItemOffset);

    protected override int InternalCalculateIndex(Vector2 position) =>
        (int)MathF.Floor((position.Y - ItemOffset) / Pitch);

    protected override Vector2 InternalCalculatePositionWithIndex(int index) => new(0, Pitch * index);

    protected override void InternalSetContentAnchoredPosition(ref Vector2 position) => position.X = ContentPosition.X;
}
