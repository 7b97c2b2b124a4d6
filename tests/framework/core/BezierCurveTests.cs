/*
 * Checks the points a Bezier curve passes: each row gives control points, a modulation mode and a
 * time, and the curve built by the factory must yield the given coordinates to within 0.0001.
 */
using OrvoFramework.Core.BezierCurve;

namespace OrvoFramework.Tests.Core;

public sealed class BezierCurveTests
{
    private static readonly Vector2[] Quadratic = [new(0, 0), new(1, 2), new(2, 0)];
    private static readonly Vector2[] Cubic = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];

    /// <summary>
    /// On Quadratic x is 2t and y is 4t(1 - t), so time 2 without modulation gives (4, -8): time is
    /// not clamped. In at 0.5 lands where t is 0.25. A lone point, like null, gives (0, 0) and not
    /// the point itself.
    /// </summary>
    public static TheoryData<Vector2[]?, BezierCurveModulateMode, float, float, float> Points => new()
    {
        { Quadratic, BezierCurveModulateMode.None, 0.5f, 1, 1 },
        { Quadratic, BezierCurveModulateMode.In, 0.5f, 0.5f, 0.75f },
        { Quadratic, BezierCurveModulateMode.Out, 0.5f, 1.10957f, 0.98799f },
        { Quadratic, BezierCurveModulateMode.InOut, 0.5f, 0.9187f, 0.9934f },
        { Quadratic, BezierCurveModulateMode.InOut, 1, 2, 0 },
        { Quadratic, BezierCurveModulateMode.None, 2, 4, -8 },
        { Cubic, BezierCurveModulateMode.None, 0.5f, 0.5f, 0.75f },
        { [new(3, 4)], BezierCurveModulateMode.None, 0.5f, 0, 0 },
        { null, BezierCurveModulateMode.Out, 0.5f, 0, 0 },
    };

    [Theory]
    [MemberData(nameof(Points))]
    public void ACurvePassesItsPoints(Vector2[]? points, BezierCurveModulateMode mode, float time, float x, float y)
    {
        var point = BezierCurveFactory.CreateBezierCurve(points, mode).Lerp(time);
        Assert.Equal(x, point.X, 0.0001f);
        Assert.Equal(y, point.Y, 0.0001f);
    }
}
