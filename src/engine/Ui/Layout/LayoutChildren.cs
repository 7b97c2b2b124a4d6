namespace Tolvan.Engine;

/// <summary>The rectangles of the children that are neither switched off nor waiting for their end.</summary>
/// <param name="takingRoom">Without the free ones.</param>
internal struct LayoutChildren(SceneObject parent, bool takingRoom = false)
{
    private int _next;

    public RectPlacement Current { get; private set; } = null!;

    public readonly LayoutChildren GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_next < parent.ChildCount)
        {
            if (parent.Child(_next++) is not { ActiveSelf: true, IsDoomed: false, Rect: { } rect }
                || takingRoom && rect.IsFree)
                continue;
            Current = rect;
            return true;
        }

        return false;
    }
}
