namespace Tolvan.Engine;

public sealed class PolygonCollider : Collider
{
    /// <summary>x and y of the corners in turn, in either direction.</summary>
    public float[] Points { get; set; } = [];

    /// <summary>Holds the sprites that are seen of it, if its outline holds much more than those.</summary>
    public SceneObject? Picture
    {
        get;
        set
        {
            field = value;
            if (value is not null)
                ReadAhead(value);
        }
    }

    /// <summary>Up to this height gaps show only its own ground.</summary>
    public float GroundHeight { get; set; }

    public override bool IsSeen(Vector2 point) =>
        Picture is null || point.Y < GroundHeight || IsPainted(Picture, Vector2.Transform(point, Object.WorldMatrix));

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

    private static void ReadAhead(SceneObject part)
    {
        _ = part.Get<SpriteRenderer>()?.Sprite?.Page.Silhouette;
        foreach (var child in part)
            ReadAhead(child);
    }

    private static bool IsPainted(SceneObject part, Vector2 place)
    {
        if (!part.ActiveSelf)
            return false;
        if (part.Get<SpriteRenderer>() is { IsOn: true, Sprite: { } sprite }
            && Matrix3x2.Invert(part.WorldMatrix, out var toLocal)
            && sprite.IsPainted(Vector2.Transform(place, toLocal)))
            return true;
        foreach (var child in part)
            if (IsPainted(child, place))
                return true;
        return false;
    }
}
