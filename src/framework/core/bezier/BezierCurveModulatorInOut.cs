/*
 * Averages the cube and roughly the cube root: 0.125 becomes about 0.25.
 */
namespace OrvoFramework.Core.BezierCurve;

public sealed class BezierCurveModulatorInOut : IBezierCurveModulator
{
    public float Modulation(float time) => (time * time * time + (float)Math.Pow(time, 0.33334f)) * 0.5f;
}
