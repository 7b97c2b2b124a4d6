namespace OrvoFramework.Core.BezierCurve;

/// <summary>Eases the way along a curve.</summary>
public interface IBezierCurveModulator
{
    float Modulation(float time);
}
