/*
 * Turns lines, rectangles, circles and curves into points for one LineRenderer. Each shape ends in
 * a Draw call that gets the points, whether the line closes, and the colour and width of its two
 * ends. DrawSmoothLine first computes points between the given ones, then goes the way of
 * DrawPointList.
 */
namespace OrvoFramework.Extend;

/// <summary>Draws one thing at a time with a line.</summary>
public class LineCaller(LineRenderer renderer)
{
    private const int Smoothness = 10;

    private readonly LineRenderer _renderer = renderer;

    public void Clear() => _renderer.Draw([], false, default, default);

    public void DrawLine(LineCallerPoint begin, LineCallerPoint end) =>
        _renderer.Draw([begin.Position, end.Position], false, begin.End, end.End);

    /// <summary>
    /// Two opposite corners are enough: (0, 4) and (6, 0) give (0, 4), (6, 4), (6, 0), (0, 0).
    /// </summary>
    public void DrawRect(LineCallerPoint leftTop, LineCallerPoint rightBottom)
    {
        var (from, to) = (leftTop.Position, rightBottom.Position);
        _renderer.Draw([from, new(to.X, from.Y), to, new(from.X, to.Y)], true, leftTop.End, rightBottom.End);
    }

    /// <summary>From the top, clockwise.</summary>
    public void DrawCircle(LineCallerPoint center, float radius, int precision = 50)
    {
        var points = new Vector2[precision];
        for (var i = 0; i < precision; i++)
        {
            // Sine goes to x and cosine to y, so 4 points at radius 1 have the offsets (0, 1), (1,
            // 0), (0, -1), (-1, 0), up to rounding.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / precision);
            points[i] = center.Position + radius * new Vector2(sin, cos);
        }

        _renderer.Draw(points, true, center.End, center.End);
    }

    public void DrawPointList(Vector2[]? pointList, Color startColor, Color endColor, float startWidth, float endWidth)
    {
        // With null or fewer than two points Draw is not called, so an earlier line is not
        // cleared.
        if (pointList is { Length: >= 2 })
            _renderer.Draw(pointList, false, new LineEnd(startColor, startWidth), new LineEnd(endColor, endWidth));
    }

    /// <summary>Through all points, without corners.</summary>
    public void DrawSmoothLine(Vector2[] pointList, Color lineColor, float width) =>
        DrawPointList(GetSmoothPointList(pointList), lineColor, lineColor, width, width);

    internal static Vector2[] GetSmoothPointList(Vector2[] pointList, int smooth = Smoothness)
    {
        if (pointList.Length <= 2)
            return pointList;
        var control = PathControlPointGenerator(pointList);
        var points = new Vector2[smooth * pointList.Length];
        // Three points give 30 results: index 29 gets t = 1, the last point, while index 0 would
        // get 1/30 and is therefore set to the first point below.
        for (var i = 1; i < points.Length; i++)
            points[i] = Interpolation(control, (i + 1f) / points.Length);
        points[0] = pointList[0];
        return points;
    }

    /// <summary>One more point before the first and behind the last; a closed line goes on round.</summary>
    private static Vector2[] PathControlPointGenerator(Vector2[] p) =>
        p[0] == p[^1]
            ? [p[^2], .. p, p[1]]
            : [2 * p[0] - p[1], .. p, 2 * p[^1] - p[^2]];

    private static Vector2 Interpolation(Vector2[] control, float t)
    {
        var sections = control.Length - 3;
        // At t = 1 the product equals sections, one past the last index, so i is held back and u
        // becomes 1.
        var i = Math.Min((int)(t * sections), sections - 1);
        var u = t * sections - i;
        var (a, b, c, d) = (control[i], control[i + 1], control[i + 2], control[i + 3]);
        // A Catmull-Rom spline: u = 0 gives b and u = 1 gives c, while a and d only shape the
        // bend.
        return 0.5f * (((-a + 3 * b - 3 * c + d) * u + 2 * a - 5 * b + 4 * c - d) * u * u + (c - a) * u + 2 * b);
    }
}
