/*
 * Makes curves from two points (a straight line), three, four or any number. The fixed overloads
 * collect their points into an array for the array overload, which adds the modulator chosen by
 * mode.
 */
namespace OrvoFramework.Core.BezierCurve;

public static class BezierCurveFactory
{
    public static BezierCurveCommon CreateBezierCurve(Vector2 begin, Vector2 end, BezierCurveModulateMode mode) =>
        CreateBezierCurve([begin, end], mode);

    public static BezierCurveCommon CreateBezierCurve(
        Vector2 begin,
        Vector2 control,
        Vector2 end,
        BezierCurveModulateMode mode) => CreateBezierCurve([begin, control, end], mode);

    public static BezierCurveCommon CreateBezierCurve(
        Vector2 begin,
        Vector2 control1,
        Vector2 control2,
        Vector2 end,
        BezierCurveModulateMode mode) => CreateBezierCurve([begin, control1, control2, end], mode);

    /// <summary>
    /// The curve keeps the array it is given, so changing a point later bends the curve.
    /// </summary>
    public static BezierCurveCommon CreateBezierCurve(Vector2[]? points, BezierCurveModulateMode mode) =>
        new(CreateModulator(mode), points);

    /// <summary>
    /// None and undefined modes give null, and Lerp then uses the time as it is.
    /// </summary>
    public static IBezierCurveModulator? CreateModulator(BezierCurveModulateMode mode) => mode switch
    {
        BezierCurveModulateMode.In => new BezierCurveModulatorIn(),
        BezierCurveModulateMode.Out => new BezierCurveModulatorOut(),
        BezierCurveModulateMode.InOut => new BezierCurveModulatorInOut(),
        _ => null,
    };
}
