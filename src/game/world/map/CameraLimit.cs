using OrvoGame.Helper;

namespace OrvoGame.World.Map;

/// <summary>
/// Where the middle of the view may be: inside a band stretched around the land. The corners of a grid are open water,
/// in which nothing would show the way back.
/// </summary>
internal sealed class CameraLimit
{
    /// <summary>Room for the bars around the land.</summary>
    private const float Margin = 1.15f;

    private static readonly Vector2[] TileCorners = [new(-0.5f), new(0.5f, -0.5f), new(0.5f), new(-0.5f, 0.5f)];

    /// <summary>In the world, clockwise.</summary>
    private readonly Vector2[] _corners;
    private readonly Vector2 _middle;

    public CameraLimit(IEnumerable<Vector2Int> land)
    {
        var points = land.SelectMany(static _ => TileCorners, static (tile, corner) => (Vector2)tile + corner).ToList();
        points.Sort(static (a, b) => (a.X, a.Y).CompareTo((b.X, b.Y)));
        var side = Wrap(points);
        points.Reverse();
        _corners = [.. side.Concat(Wrap(points)).Select(MatrixUtil.TileToWorldPos)];
        var (min, max) = (_corners.Aggregate(Vector2.Min), _corners.Aggregate(Vector2.Max));
        (_middle, Size) = ((min + max) / 2, (max - min) * Margin);
    }

    /// <summary>Of a view that shows all the land.</summary>
    public Vector2 Size { get; }

    /// <summary>
    /// A lying view can show most of the land, and the more it shows, the less may it turn to the open sea. Land that
    /// fits stays in the middle.
    /// </summary>
    public Vector2 Nearest(Vector2 point, Vector2 view)
    {
        var nearest = Nearest(point);
        if (view.X <= view.Y)
            return nearest;
        var reach = Vector2.Max(Size - view, Vector2.Zero) * 1.5f;
        return Vector2.Clamp(nearest, _middle - reach, _middle + reach);
    }

    /// <summary>The point itself when it is inside, so that the view slides along the shore.</summary>
    public Vector2 Nearest(Vector2 point)
    {
        var (isInside, nearest, from) = (true, _corners[0], _corners[^1]);
        foreach (var to in _corners)
        {
            isInside &= Turn(from, to, point) <= 0;
            var along = Vector2.Dot(point - from, to - from) / Vector2.DistanceSquared(from, to);
            var onEdge = Vector2.Lerp(from, to, Math.Clamp(along, 0, 1));
            if (Vector2.DistanceSquared(point, onEdge) < Vector2.DistanceSquared(point, nearest))
                nearest = onEdge;
            from = to;
        }

        return isInside ? point : nearest;
    }

    /// <summary>The outermost of sorted points on one side, without the last.</summary>
    private static List<Vector2> Wrap(List<Vector2> points)
    {
        var side = new List<Vector2>();
        foreach (var point in points)
        {
            while (side is [.., var before, var last] && Turn(before, last, point) <= 0)
                side.RemoveAt(side.Count - 1);
            side.Add(point);
        }

        return side[..^1];
    }

    /// <summary>Above 0 when the point lies to the left of the way.</summary>
    private static float Turn(Vector2 from, Vector2 to, Vector2 point) =>
        (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
}
