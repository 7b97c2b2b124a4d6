/*
 * Hits a rectangle centred on Offset, edges included: a Size of 2 by 1 reaches 1 sideways and 0.5
 * up and down.
 */
namespace Tolvan.Engine;

public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set; } = Vector2.One;

    public Vector2 Offset { get; set; }

    public override bool Contains(Vector2 point)
    {
        var distance = Vector2.Abs(point - Offset);
        return distance.X <= Size.X / 2 && distance.Y <= Size.Y / 2;
    }
}
