/*
 * Hits a disc around Offset, rim included, by comparing squared distances, which spares the root.
 */
namespace Tolvan.Engine;

public sealed class CircleCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    public Vector2 Offset { get; set; }

    public override bool Contains(Vector2 point) => Vector2.DistanceSquared(point, Offset) <= Radius * Radius;
}
