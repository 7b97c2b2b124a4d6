namespace Tolvan.Engine;

internal sealed class Colliders
{
    private readonly List<Collider> _items = [];

    public void Add(Collider collider) => _items.Add(collider);

    public void Remove(Collider collider) => _items.Remove(collider);

    /// <summary>The nearest one over a point of the world.</summary>
    public Collider? Find(Vector2 point)
    {
        Collider? nearest = null;
        foreach (var collider in _items)
            if (Contains(collider, point) && (nearest is null || IsNearer(collider.Object, nearest.Object)))
                nearest = collider;
        return nearest;
    }

    private static bool Contains(Collider collider, Vector2 point) =>
        Matrix3x2.Invert(collider.Object.WorldMatrix, out var toLocal)
        && collider.Contains(Vector2.Transform(point, toLocal));

    private static bool IsNearer(SceneObject a, SceneObject b) =>
        a.WorldDepth == b.WorldDepth ? a.CompareInTree(b) > 0 : a.WorldDepth < b.WorldDepth;
}
