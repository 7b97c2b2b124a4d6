/*
 * Starts slowly: 0.5 becomes 0.25, while 0 and 1 stay.
 */
namespace OrvoFramework.Core.BezierCurve;

public sealed class BezierCurveModulatorIn : IBezierCurveModulator
{
    public float Modulation(float time) => time * time;
}
