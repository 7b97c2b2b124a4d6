namespace Tolvan.Bench;

/// <summary>Prints what was measured beside its limit, and remembers what missed.</summary>
internal static class Figures
{
    private static readonly List<string> Misses = [];

    public static void Print(string name, double value, double limit, string unit, string note = "")
    {
        var holds = value <= limit;
        var digits = limit < 1 ? "0.0000" : limit < 10 ? "0.00" : "0.0";
        Console.WriteLine(
            $"{name,-36} {value.ToString(digits),8} {$"{unit} of {limit}",-16} {(holds ? "ok" : "MISSED"),-6} {note}"
                .TrimEnd());
        if (!holds)
            Misses.Add(name);
    }

    /// <summary>What was to be measured didn't happen.</summary>
    public static void Fail(string name, string why)
    {
        Console.WriteLine($"{name,-36} FAILED: {why}");
        Misses.Add(name);
    }

    /// <summary>Names the misses, and returns the program's exit code.</summary>
    public static int Conclude()
    {
        if (Misses.Count == 0)
            return 0;
        Console.WriteLine($"Missed: {string.Join("; ", Misses)}");
        return 1;
    }
}
