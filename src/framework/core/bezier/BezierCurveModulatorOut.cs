/*
 * Runs ahead between 0 and 1: 0.5 becomes about 0.55.
 */
namespace OrvoFramework.Core.BezierCurve;

public sealed class BezierCurveModulatorOut : IBezierCurveModulator
{
    public float Modulation(float time) => MathF.Pow(time, 0.85f);
}
