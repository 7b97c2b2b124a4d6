namespace OrvoFramework.Core.BezierCurve;

/// <summary>A curve of any degree. It evaluates in place, so it serves one caller at a time.</summary>
public sealed class BezierCurveCommon : IBezierCurve
{
    private readonly IBezierCurveModulator? _modulator;
    private readonly Vector2[] _points;
    private readonly Vector2[] _controller;

    /// <summary>Fewer than two points make a curve that stays at the origin.</summary>
    public BezierCurveCommon(IBezierCurveModulator? modulator, Vector2[]? points)
    {
        _modulator = modulator;
        _points = points?.Length >= 2 ? points : [];
        _controller = new Vector2[_points.Length];
    }

    public Vector2 Lerp(float time)
    {
        if (_points.Length == 0)
            return Vector2.Zero;
        time = _modulator?.Modulation(time) ?? time;
        var source = _points;
        for (var left = _points.Length - 1; left > 0; left--)
        {
            for (var i = 0; i < left; i++)
                _controller[i] = (source[i + 1] - source[i]) * time + source[i];
            source = _controller;
        }
        return _controller[0];
    }
}
