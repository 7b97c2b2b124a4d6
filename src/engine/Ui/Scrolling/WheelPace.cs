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

    /// <param name="reach">Notches at once that gain nothing more, as a wheel makes that spins freely.</param>
    public float Stretch(float steps, float reach)
    {
        // Parts of a notch come from keys and trackpads, whose pace is right as it is.
        if (!float.IsInteger(steps))
            return steps;
        var now = Host.Clock.UnscaledTime;
        _recent *= MathF.Exp((float)(_turnedAt - now) / Memory);
        _turnedAt = now;
        if (_recent * steps < 0)
            _recent = 0;
        var pace = MathF.Abs(_recent + steps / 2);
        _recent += steps;
        return steps * Math.Max(1, Math.Min(1 + Rise * (pace - Calm), reach / pace));
    }
}
