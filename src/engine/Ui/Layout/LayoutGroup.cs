namespace Tolvan.Engine;

/// <summary>
/// Places its object's children. Children stretched along an axis (by their anchors) fill the room there,
/// the others keep their size.
/// </summary>
public abstract class LayoutGroup : Component, IPlacementListener
{
    private Slices _padding;
    private Alignment _alignment = Alignment.Center;

    public Slices Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>Of the children in the room that is left.</summary>
    public Alignment Alignment
    {
        get => _alignment;
        set => Set(ref _alignment, value);
    }

    private protected LayoutChildren Children => new(Object, takingRoom: true);

    public void OnPlacementChanged() => Object.Layout?.NoteMove();

    /// <summary>The size that the children need, padding included.</summary>
    internal abstract float Measure(int axis);

    internal abstract void Arrange(int axis);

    protected override void OnCreate() => LayoutNode.Of(Object).Group = this;

    protected override void OnEnable() => Object.Layout?.MarkStale();

    protected override void OnDestroy() => LayoutNode.Of(Object).Group = null;

    protected void Set<T>(ref T field, T value)
    {
        field = value;
        Object?.Layout?.MarkStale();
    }

    private protected float PaddingAlong(int axis) =>
        axis == 0 ? _padding.Left + _padding.Right : _padding.Top + _padding.Bottom;

    /// <summary>The object's own space without the padding: its lower end and its length.</summary>
    private protected (float Start, float Length) Room(int axis)
    {
        var bounds = Object.AddRect().Bounds;
        var start = bounds.Min[axis] + (axis == 0 ? _padding.Left : _padding.Bottom);
        return (start, Math.Max(0, bounds.Size[axis] - PaddingAlong(axis)));
    }

    private protected static bool IsStretched(RectPlacement child, int axis) =>
        child.AnchorMin[axis] != child.AnchorMax[axis];

    /// <summary>What the child needs; a stretched one has no size of its own.</summary>
    private protected static float SizeOf(RectPlacement child, int axis) =>
        IsStretched(child, axis) ? LayoutNode.ContentSize(child.Object, axis) ?? 0 : child.Size[axis];

    /// <summary>Moves the child's lower end there, and stretches it to the length when it wants that.</summary>
    private protected static void Place(RectPlacement child, int axis, float start, float length)
    {
        if (IsStretched(child, axis) && !Scalar.IsNear(child.Size[axis], length))
        {
            var size = child.Size;
            size[axis] = length;
            child.Size = size;
        }

        var place = child.Object.LocalPosition;
        var moved = start + child.Pivot[axis] * child.Size[axis] - place[axis];
        if (Scalar.IsNear(moved, 0))
            return;
        var position = child.AnchoredPosition;
        position[axis] += moved;
        child.AnchoredPosition = position;
    }
}
