namespace Tolvan.Engine;

public enum Ease
{
    Linear,
    InCubic,
    OutCubic,
    InBack,
    OutBack,
    OutCircular,

    /// <summary>Waits, then jumps.</summary>
    Hold,

    /// <summary>Where nobody asks for one.</summary>
    Default = OutCubic,
}

public static class EaseExtensions
{
    private const float Overshoot = 1.70158f;

    /// <summary>Maps the part of the time that has passed to the part of the way that is done.</summary>
    public static float At(this Ease ease, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var rest = t - 1;
        return ease switch
        {
            Ease.InCubic => t * t * t,
            Ease.OutCubic => rest * rest * rest + 1,
            Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
            Ease.OutBack => rest * rest * ((Overshoot + 1) * rest + Overshoot) + 1,
            Ease.OutCircular => MathF.Sqrt(1 - rest * rest),
            Ease.Hold => t < 1 ? 0 : 1,
            _ => t,
        };
    }
}
