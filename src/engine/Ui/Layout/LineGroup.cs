/*
 * Sizes and places children one after another along Axis and aligns each on its own across it.
 * Measure and Arrange are both called per axis; Sum adds up the children for Measure and for the
 * pass along the line, which shares out the room that is left. A subclass only names the axis.
 */
namespace Tolvan.Engine;

/// <summary>Children in a line: from left to right, or from the top down.</summary>
public abstract class LineGroup : LayoutGroup
{
    private float _spacing;

    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    private protected abstract int Axis { get; }

    internal override float Measure(int axis)
    {
        var line = Sum(axis);
        return PaddingAlong(axis) + (axis == Axis ? line.Fixed + line.Stretched : line.Widest);
    }

    internal override void Arrange(int axis)
    {
        var (start, room) = Room(axis);
        if (axis == Axis)
            ArrangeAlong(axis, start, room);
        else
            ArrangeAcross(axis, start, room);
    }

    /// <summary>
    /// Stretched children share equally what the others leave. Where there is too little, texts that may shrink give
    /// way.
    /// </summary>
    private void ArrangeAlong(int axis, float start, float room)
    {
        var line = Sum(axis);
        // Only widths give way. The 0.01 keeps rounding errors from narrowing texts that fit, and
        // the sum is taken again because NarrowTexts changes sizes.
        if (axis == 0 && line.Fixed > room + 0.01f)
        {
            NarrowTexts(line.Fixed - room);
            line = Sum(axis);
        }

        // In a room of 300 with a spacing of 10, children of 50 and 50 and a stretched one leave
        // 180, which the stretched one takes whole.
        var free = room - line.Fixed;
        var stretch = line.StretchedCount == 0 ? 0 : Math.Max(0, free / line.StretchedCount);
        free -= stretch * line.StretchedCount;
        var share = Alignment.Share()[axis];
        // Y grows upward, so a column begins at its upper edge and place is the top of the next
        // child. A negative free lets the line overflow by the same share.
        var place = axis == 0 ? start + free * share : start + room - free * (1 - share);
        foreach (var child in Children)
        {
            var size = IsStretched(child, axis) ? stretch : child.Size[axis];
            Place(child, axis, axis == 0 ? place : place - size, size);
            place += (size + _spacing) * (axis == 0 ? 1 : -1);
        }
    }

    /// <summary>
    /// Earlier texts give way first: a lack of 30 takes a text of 20 to 0, then one of 50 to 40.
    /// </summary>
    private void NarrowTexts(float lack)
    {
        foreach (var child in Children)
            if (child.Object.Get<Label>() is { Shrink: true } && !IsStretched(child, 0))
            {
                var width = Math.Max(child.Size.X - lack, 0);
                lack -= child.Size.X - width;
                child.Size = child.Size with { X = width };
            }
    }

    private void ArrangeAcross(int axis, float start, float room)
    {
        var share = Alignment.Share()[axis];
        foreach (var child in Children)
        {
            var size = IsStretched(child, axis) ? room : child.Size[axis];
            Place(child, axis, start + (room - size) * share, size);
        }
    }

    /// <summary>The spacing counts as fixed.</summary>
    private (float Fixed, float Stretched, int StretchedCount, float Widest) Sum(int axis)
    {
        // Starting at minus one spacing leaves one gap fewer than there are children.
        var (length, stretched, stretchedCount, widest) = (-_spacing, 0f, 0, 0f);
        foreach (var child in Children)
        {
            var size = SizeOf(child, axis);
            length += _spacing;
            widest = Math.Max(widest, size);
            if (IsStretched(child, axis))
            {
                stretched += size;
                stretchedCount++;
            }
            else
                length += size;
        }

        return (Math.Max(0, length), stretched, stretchedCount, widest);
    }
}
