namespace Tolvan.Engine;

public readonly record struct LineEnd(Color Color, float Width);

/// <summary>A line through points; colour and width change evenly from its start to its end.</summary>
public sealed class LineRenderer : Renderer
{
    private const int Texels = 8;
    private const int Shades = 32;
    private const float SharpestCorner = 0.25f;

    /// <summary>White with soft edges.</summary>
    private static readonly TexturePage Page = new("line", 1, Texels, static () =>
    {
        var pixels = new byte[4 * Texels];
        pixels.AsSpan(4, 4 * (Texels - 2)).Fill(255);
        return pixels;
    });

    private Vector2[] _points = [];

    public IReadOnlyList<Vector2> Points => _points;

    /// <summary>The last point is joined to the first.</summary>
    public bool IsLoop { get; private set; }

    public LineEnd Start { get; private set; }

    public LineEnd End { get; private set; }

    /// <summary>Replaces what was drawn before.</summary>
    public void Draw(Vector2[] points, bool isLoop, LineEnd start, LineEnd end)
    {
        (_points, IsLoop, Start, End) = (points, isLoop, start, end);
        MarkChanged();
    }

    protected internal override void Build(Geometry geometry)
    {
        var count = _points.Length;
        var pieces = IsLoop ? count : count - 1;
        var shades = Start.Color == End.Color ? 1 : Shades;
        for (var i = 0; i < pieces; i++)
        {
            var (from, to) = (_points[i], _points[(i + 1) % count]);
            var (left, right) = (HalfWidth(i, (float)i / pieces), HalfWidth(i + 1, (i + 1f) / pieces));
            for (var shade = 0; shade < shades; shade++)
            {
                var (a, b) = ((float)shade / shades, (shade + 1f) / shades);
                geometry.Add(new Quad(
                    Page,
                    Vector2.Lerp(from - left, to - right, a), Vector2.Lerp(from + left, to + right, a),
                    Vector2.Lerp(from + left, to + right, b), Vector2.Lerp(from - left, to - right, b),
                    new Rect(0, 0, 1, 1),
                    Color.Lerp(Start.Color, End.Color, (i + (a + b) / 2) / pieces)));
            }
        }
    }

    /// <summary>Across the line at a point, longer in a corner so that the pieces meet.</summary>
    private Vector2 HalfWidth(int index, float part)
    {
        var (before, after) = (Side(index - 1), Side(index));
        var middle = before + after;
        if (middle == Vector2.Zero)
            middle = after;
        middle = Vector2.Normalize(middle);
        var width = Start.Width + (End.Width - Start.Width) * part;
        return middle * (width / 2 / Math.Max(SharpestCorner, Vector2.Dot(middle, after)));
    }

    /// <summary>
    /// Across the piece that begins at a point; an open line has its first and last piece beyond its ends.
    /// </summary>
    private Vector2 Side(int index)
    {
        var count = _points.Length;
        index = IsLoop ? (index + count) % count : Math.Clamp(index, 0, count - 2);
        var way = _points[(index + 1) % count] - _points[index];
        return way == Vector2.Zero ? Vector2.UnitY : Vector2.Normalize(new Vector2(-way.Y, way.X));
    }
}
