namespace Tolvan.Engine;

internal sealed class Colliders
{
    private readonly List<Collider> _items = [];

    public void Add(Collider collider) => _items.Add(collider);

    public void Remove(Collider collider) => _items.Remove(collider);

    /// <summary>The nearest one over a point of the world, unless it gives way to the next.</summary>
    public Collider? Find(Vector2 point)
    {
        Collider? firm = null;
        Collider? yielding = null;
        foreach (var collider in _items)
        {
            ref var nearest = ref collider.GivesWay ? ref yielding : ref firm;
            if (Contains(collider, point) && (nearest is null || IsNearer(collider.Object, nearest.Object)))
                nearest = collider;
        }

        if (firm is null || yielding is null)
            return firm ?? yielding;
        return IsNearer(firm.Object, yielding.Object) || firm.IsWanted?.Invoke() == true ? firm : yielding;
    }

    /// <summary>The nearest of those that are accepted.</summary>
    public SceneObject? Find(Vector2 point, Func<SceneObject, bool> accepts)
    {
        SceneObject? nearest = null;
        foreach (var collider in _items)
            if ((nearest is null || IsNearer(collider.Object, nearest)) && Contains(collider, point)
                && accepts(collider.Object))
                nearest = collider.Object;
        return nearest;
    }

    private static bool Contains(Collider collider, Vector2 point) =>
        Matrix3x2.Invert(collider.Object.WorldMatrix, out var toLocal)
        && collider.Contains(Vector2.Transform(point, toLocal));

    private static bool IsNearer(SceneObject a, SceneObject b) =>
        a.WorldDepth == b.WorldDepth ? a.CompareInTree(b) > 0 : a.WorldDepth < b.WorldDepth;
}
