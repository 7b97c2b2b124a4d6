namespace Tolvan.Engine;

/// <param name="Uv">On the page, 0..1 with y down.</param>
public readonly record struct Corner(Vector2 Position, Vector2 Uv);

/// <summary>A picture or a piece of one; two corners may fall together.</summary>
public readonly record struct Quad(TexturePage Page, Corner A, Corner B, Corner C, Corner D, Color Color)
{
    /// <summary>A whole picture by its lower left, upper left, upper right and lower right corner.</summary>
    public Quad(TexturePage page, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Rect uv, Color color)
        : this(
            page,
            new Corner(a, new Vector2(uv.X, uv.Y + uv.Height)), new Corner(b, uv.Min),
            new Corner(c, new Vector2(uv.X + uv.Width, uv.Y)), new Corner(d, uv.Max),
            color)
    {
    }

    public Vector2 Min => Vector2.Min(Vector2.Min(A.Position, B.Position), Vector2.Min(C.Position, D.Position));

    public Vector2 Max => Vector2.Max(Vector2.Max(A.Position, B.Position), Vector2.Max(C.Position, D.Position));
}
