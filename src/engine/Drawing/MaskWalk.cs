/*
 * Steps along ParentOrRoot, beginning with the given object itself, and stops at each enabled
 * mask; the struct is its own enumerator, so foreach advances a copy.
 */
namespace Tolvan.Engine;

/// <summary>The masks on an object and above it, nearest first.</summary>
internal struct MaskWalk(SceneObject? next)
{
    public Mask Current { get; private set; } = null!;

    public readonly MaskWalk GetEnumerator() => this;

    public bool MoveNext()
    {
        while (next is not null)
        {
            var mask = next.DrawScope?.Mask;
            next = next.ParentOrRoot;
            if (mask is not { Enabled: true })
                continue;
            Current = mask;
            return true;
        }

        return false;
    }
}
