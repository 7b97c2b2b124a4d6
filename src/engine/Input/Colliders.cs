/*
 * Finds which enabled collider lies under a world point. Colliders enter and leave the list as
 * they are enabled and disabled, and both searches bring the point into each one's own space
 * before testing it. The search for presses gathers its hits first, then weighs looks, giving way
 * and depth; the one with a filter keeps the nearest in a single pass.
 */
namespace Tolvan.Engine;

internal sealed class Colliders
{
    private readonly List<Collider> _items = [];
    /// <summary>
    /// Reused by each search for a press and cleared at its start, so it means nothing between
    /// calls.
    /// </summary>
    private readonly List<(Collider Collider, Vector2 Place)> _hits = [];

    public void Add(Collider collider) => _items.Add(collider);

    public void Remove(Collider collider) => _items.Remove(collider);

    /// <summary>The nearest one that is seen at a point of the world, unless it gives way to the next.</summary>
    public Collider? Find(Vector2 point)
    {
        Collider? ground = null;
        _hits.Clear();
        foreach (var collider in _items)
            if (ToLocal(collider, point) is { } place && collider.Contains(place))
                if (collider.IsGround)
                    ground = collider;
                else
                    _hits.Add((collider, place));
        // A lone hit wins without being asked whether it is seen, so even an unseen one beats the
        // ground.
        return _hits.Count < 2 ? _hits.FirstOrDefault().Collider ?? ground : Choose();
    }

    /// <summary>The nearest of those that are accepted.</summary>
    public SceneObject? Find(Vector2 point, Func<SceneObject, bool> accepts)
    {
        SceneObject? nearest = null;
        foreach (var collider in _items)
            if ((nearest is null || IsNearer(collider.Object, nearest))
                && ToLocal(collider, point) is { } place && collider.Contains(place) && collider.IsSeen(place)
                && accepts(collider.Object))
                nearest = collider.Object;
        return nearest;
    }

    private Collider Choose()
    {
        Collider? firm = null;
        Collider? yielding = null;
        Collider? unseen = null;
        foreach (var (collider, place) in _hits)
        {
            // Being unseen outweighs giving way, so each hit competes in just one of the three
            // groups.
            ref var nearest = ref !collider.IsSeen(place) ? ref unseen : ref collider.GivesWay ? ref yielding : ref firm;
            if (nearest is null || IsNearer(collider.Object, nearest.Object))
                nearest = collider;
        }

        if (firm is null || yielding is null)
            return firm ?? yielding ?? unseen!;
        // With the yielding one at depth 3 and the firm one at 5, the firm one wins only if its
        // IsWanted returns true; a null IsWanted leaves the press in front.
        return IsNearer(firm.Object, yielding.Object) || firm.IsWanted?.Invoke() == true ? firm : yielding;
    }

    /// <summary>
    /// Null when the matrix has no inverse, as with a scale of 0; such a collider is never hit.
    /// </summary>
    private static Vector2? ToLocal(Collider collider, Vector2 point) =>
        Matrix3x2.Invert(collider.Object.WorldMatrix, out var toLocal) ? Vector2.Transform(point, toLocal) : null;

    private static bool IsNearer(SceneObject a, SceneObject b) =>
        a.WorldDepth == b.WorldDepth ? a.CompareInTree(b) > 0 : a.WorldDepth < b.WorldDepth;
}
