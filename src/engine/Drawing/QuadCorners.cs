using System.Runtime.Intrinsics;

namespace Tolvan.Engine;

/// <summary>What a quad covers at most, made for quick comparisons.</summary>
internal readonly struct QuadCorners
{
    /// <summary>Left, bottom, and the other two with a minus.</summary>
    private readonly Vector4 _sides;

    public QuadCorners(ReadOnlySpan<Vertex> quad)
    {
        var (a, b, c, d) = (quad[0].Position, quad[1].Position, quad[2].Position, quad[3].Position);
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        _sides = new Vector4(min, -max.X, -max.Y);
    }

    public Vector2 Min => new(_sides.X, _sides.Y);

    public Vector2 Max => new(-_sides.Z, -_sides.W);

    public bool Overlaps(in QuadCorners other)
    {
        var far = -other._sides.AsVector128();
        return Vector128.LessThanAll(_sides.AsVector128(), Vector128.Shuffle(far, Vector128.Create(2, 3, 0, 1)));
    }
}
