namespace Tolvan.Engine;

/// <summary>
/// A number that changes over time. From key to key it flows on like a thrown rope, without stops and never beyond
/// its keys; with easings given, each stretch between two keys takes its turn with them.
/// </summary>
public sealed class Curve
{
    public static readonly Curve One = new([0], [1]);

    private readonly float[] _times;
    private readonly float[] _values;
    private readonly float[] _slopes;
    private readonly Ease[] _eases;

    public Curve(float[] times, float[] values, params Ease[] eases)
    {
        _times = times;
        _values = values;
        _eases = eases;
        _slopes = eases.Length == 0 ? FindSlopes() : [];
    }

    /// <param name="end">Where the last key lies when it names no time.</param>
    public static Curve? Parse(string text, float end = 1, params Ease[] eases)
    {
        if (KeyList.Parse(text, end, out var times) is not { } words)
            return null;
        return TemplateValue.ParseNumbers(string.Join(' ', words)) is { } values
            ? new Curve(times, values, eases)
            : null;
    }

    public float At(float time)
    {
        var last = _times.Length - 1;
        if (time >= _times[last])
            return _values[last];
        if (time <= _times[0])
            return _values[0];
        var next = 1;
        while (time >= _times[next])
            next++;
        var from = next - 1;
        var length = _times[next] - _times[from];
        var t = (time - _times[from]) / length;
        if (_eases.Length > 0)
            return _values[from] + (_values[next] - _values[from]) * _eases[from % _eases.Length].At(t);
        var rest = 1 - t;
        return (1 + 2 * t) * rest * rest * _values[from] + t * rest * rest * length * _slopes[from]
            + t * t * (3 - 2 * t) * _values[next] - t * t * rest * length * _slopes[next];
    }

    /// <summary>
    /// Flat at every turn and at the ends; a curve that ends where it began goes round without a kink.
    /// </summary>
    private float[] FindSlopes()
    {
        var slopes = new float[_times.Length];
        var last = _times.Length - 1;
        for (var i = 1; i < last; i++)
            slopes[i] = SlopeBetween(Rise(i - 1), Rise(i));
        if (last > 1 && _values[0] == _values[last])
            slopes[0] = slopes[last] = SlopeBetween(Rise(last - 1), Rise(0));
        return slopes;
    }

    private float Rise(int from)
    {
        var length = _times[from + 1] - _times[from];
        return length > 0 ? (_values[from + 1] - _values[from]) / length : 0;
    }

    private static float SlopeBetween(float before, float after) =>
        before * after <= 0 ? 0 : 2 * before * after / (before + after);
}
