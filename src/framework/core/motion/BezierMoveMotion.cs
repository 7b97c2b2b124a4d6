/*
 * Places its master on a Bezier curve according to the share of time that has passed. Enter only
 * resets the clock; the first Tick makes the first move.
 */
using OrvoFramework.Core.BezierCurve;

namespace OrvoFramework.Core.Motion;

/// <summary>Follows the curve with the local position, at depth 0.</summary>
public sealed class BezierMoveMotion(float time, IBezierCurve bezierCurve) : BaseMotion
{
    private float _currentTime;

    public override void Enter()
    {
        _currentTime = 0;
        IsEnd = false;
    }

    public override void Tick(float deltaTime)
    {
        _currentTime += deltaTime;
        IsEnd = _currentTime >= time;
        // With time 2, 0.5 elapsed gives 0.25. The last tick uses exactly 1, which hides overshoot
        // and avoids dividing by a zero time.
        Master.LocalPosition = new Vector3(bezierCurve.Lerp(IsEnd ? 1 : _currentTime / time), 0);
    }
}
