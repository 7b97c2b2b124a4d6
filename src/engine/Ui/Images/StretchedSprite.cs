namespace Tolvan.Engine;

/// <summary>
/// Where the parts of a sprite lie when it is stretched over an area. Margins keep their size; where they and half
/// of what is between them have no room, they shrink. Where the sprite has none along the other axis, they grow, too.
/// </summary>
internal readonly ref struct StretchedSprite
{
    /// <summary>In units of the sprite; thinner parts are the rounding of margins that reach to its rim.</summary>
    private const float Sliver = 0.02f;

    private readonly Sprite _sprite;
    private readonly Axis _x;
    private readonly Axis _y;

    public StretchedSprite(Sprite sprite, Rect area)
    {
        _sprite = sprite;
        var slices = sprite.Slices;
        var (across, along) = (slices.Left + slices.Right, slices.Bottom + slices.Top);
        var scale = Math.Min(Room(area.Width, sprite.Size.X, across), Room(area.Height, sprite.Size.Y, along));
        if (across > 0 && along > 0)
            scale = Math.Min(scale, 1);
        _x = new Axis(sprite.Size.X, slices.Left, slices.Right, scale, area.X, area.Width);
        _y = new Axis(sprite.Size.Y, slices.Bottom, slices.Top, scale, area.Y, area.Height);
    }

    private static float Room(float room, float length, float margins) =>
        margins > 0 ? room / ((length + margins) / 2) : room / length;

    public void Build(Geometry geometry, FillCut? cut = null)
    {
        var content = _sprite.Content;
        Span<float> xs = stackalloc float[4];
        Span<float> ys = stackalloc float[4];
        _x.Split(content.X, content.X + content.Width, xs);
        _y.Split(content.Y, content.Y + content.Height, ys);
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
        {
            if (xs[column + 1] - xs[column] < Sliver || ys[row + 1] - ys[row] < Sliver)
                continue;
            var lower = Corner(xs[column], ys[row]);
            var upper = Corner(xs[column + 1], ys[row + 1]);
            var quad = new Quad(
                _sprite.Page,
                lower, new Corner(new Vector2(lower.Position.X, upper.Position.Y), new Vector2(lower.Uv.X, upper.Uv.Y)),
                upper, new Corner(new Vector2(upper.Position.X, lower.Position.Y), new Vector2(upper.Uv.X, lower.Uv.Y)),
                Color.White);
            if (cut is null)
                geometry.Add(quad);
            else
                cut.Value.Build(geometry, quad);
        }
    }

    /// <summary>For a point of the picture, from its lower left corner.</summary>
    private Corner Corner(float x, float y)
    {
        var (content, uv) = (_sprite.Content, _sprite.Uv);
        return new Corner(
            new Vector2(_x.Map(x), _y.Map(y)),
            new Vector2(
                uv.X + (x - content.X) / content.Width * uv.Width,
                uv.Y + (1 - (y - content.Y) / content.Height) * uv.Height));
    }

    private readonly struct Axis(float length, float near, float far, float scale, float start, float room)
    {
        /// <summary>The ends of the content and the two margin lines between them.</summary>
        public void Split(float from, float to, Span<float> result)
        {
            result[0] = from;
            result[1] = Math.Clamp(near, from, to);
            result[2] = Math.Clamp(length - far, from, to);
            result[3] = to;
        }

        public float Map(float place)
        {
            if (near + far <= 0)
                return start + place / length * room;
            if (place <= near)
                return start + place * scale;
            if (place >= length - far)
                return start + room - (length - place) * scale;
            return start + near * scale + (place - near) / (length - near - far) * (room - (near + far) * scale);
        }
    }
}
