namespace Tolvan.Engine;

/// <summary>
/// Keys as templates write them: "0 0.2:30 0" are three values, the second at 0.2. The others share the room between.
/// </summary>
internal static class KeyList
{
    /// <param name="end">The time of the last key when it names none.</param>
    /// <returns>The values' texts, or null when a time is no number or lies before its neighbour's.</returns>
    public static string[]? Parse(string text, float end, out float[] times)
    {
        var words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        times = new float[words.Length];
        Array.Fill(times, float.NaN);
        for (var i = 0; i < words.Length; i++)
        {
            var colon = words[i].IndexOf(':');
            if (colon < 0)
                continue;
            if (TemplateValue.ParseNumbers(words[i][..colon]) is not [var time])
                return null;
            times[i] = time;
            words[i] = words[i][(colon + 1)..];
        }

        if (words.Length == 0)
            return null;
        if (float.IsNaN(times[0]))
            times[0] = 0;
        if (float.IsNaN(times[^1]))
            times[^1] = end;
        Spread(times);
        return Array.Exists(times[1..], time => time < 0) || !IsRising(times) ? null : words;
    }

    private static void Spread(float[] times)
    {
        for (int known = 0, next = 1; next < times.Length; next++)
        {
            if (float.IsNaN(times[next]))
                continue;
            for (var i = known + 1; i < next; i++)
                times[i] = times[known] + (times[next] - times[known]) * (i - known) / (next - known);
            known = next;
        }
    }

    private static bool IsRising(float[] times)
    {
        for (var i = 1; i < times.Length; i++)
            if (times[i] < times[i - 1])
                return false;
        return true;
    }
}
