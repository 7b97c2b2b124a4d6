namespace Tolvan.Engine;

/// <summary>Lets a wheel that is turned fast go farther, as one has to who crosses a long list.</summary>
internal sealed class WheelPace
{
    /// <summary>Seconds in which most of a turn is forgotten.</summary>
    private const float Memory = 0.35f;

    /// <summary>So many notches at once are still a calm turn.</summary>
    private const float Calm = 1.5f;

    /// <summary>Times as far for each notch beyond that.</summary>
    private const float Rise = 1.5f;

    private float _recent;
    private double _turnedAt;

    /// <param name="reach">At most so many times as far.</param>
    public float Stretch(float steps, float reach)
    {
        var now = Host.Clock.UnscaledTime;
        _recent *= MathF.Exp((float)(_turnedAt - now) / Memory);
        _turnedAt = now;
        if (_recent * steps < 0)
            _recent = 0;
        var pace = MathF.Abs(_recent + steps / 2);
        _recent += steps;
        return steps * Math.Clamp(1 + Rise * (pace - Calm), 1, reach);
    }
}
