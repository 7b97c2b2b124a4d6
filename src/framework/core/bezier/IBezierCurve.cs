namespace OrvoFramework.Core.BezierCurve;

public interface IBezierCurve
{
    /// <summary>From 0 to 1 along the curve; beyond them it goes on.</summary>
    Vector2 Lerp(float time);
}
