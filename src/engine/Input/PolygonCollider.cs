namespace Tolvan.Engine;

public sealed class PolygonCollider : Collider
{
    /// <summary>x and y of the corners in turn, in either direction.</summary>
    public float[] Points { get; set; } = [];

    public override bool Contains(Vector2 point)
    {
        var isInside = false;
        for (int i = 0, j = Points.Length - 2; i < Points.Length; j = i, i += 2)
        {
            var (x1, y1, x2, y2) = (Points[i], Points[i + 1], Points[j], Points[j + 1]);
            if (y1 > point.Y != y2 > point.Y && point.X < (x2 - x1) * (point.Y - y1) / (y2 - y1) + x1)
                isInside = !isInside;
        }

        return isInside;
    }
}
