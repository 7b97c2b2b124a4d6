/*
 * None gets no modulator from BezierCurveFactory, so time passes through unchanged.
 */
namespace OrvoFramework.Core.BezierCurve;

public enum BezierCurveModulateMode
{
    None,
    In,
    Out,
    InOut,
}
