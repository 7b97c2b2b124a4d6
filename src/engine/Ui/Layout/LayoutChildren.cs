namespace Tolvan.Engine;

/// <summary>The rectangles of the children that take room: neither switched off nor waiting for their end.</summary>
internal struct LayoutChildren(SceneObject parent)
{
    private int _next;

    public RectPlacement Current { get; private set; } = null!;

    public readonly LayoutChildren GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_next < parent.ChildCount)
        {
            if (parent.Child(_next++) is not { ActiveSelf: true, IsDoomed: false, Rect: { } rect })
                continue;
            Current = rect;
            return true;
        }

        return false;
    }
}
