namespace Tolvan.Engine;

public static class Scalar
{
    /// <summary>Equal but for rounding.</summary>
    public static bool IsNear(float a, float b) =>
        MathF.Abs(a - b) <= 1e-5f * Math.Max(1, Math.Max(MathF.Abs(a), MathF.Abs(b)));

    /// <summary>
    /// A step of a critically damped spring: it nears the target in about the smooth time and never passes it.
    /// </summary>
    public static float SmoothDamp(float current, float target, ref float velocity, float smoothTime, float time)
    {
        var rate = 2 / Math.Max(smoothTime, 1e-4f);
        var gap = current - target;
        var pull = velocity + rate * gap;
        var decay = MathF.Exp(-rate * time);
        var next = (gap + pull * time) * decay;
        if (gap * next < 0)
        {
            velocity = 0;
            return target;
        }

        velocity = (velocity - rate * pull * time) * decay;
        return target + next;
    }
}
