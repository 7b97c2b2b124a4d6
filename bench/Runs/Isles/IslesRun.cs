using System.Diagnostics;
using System.Text.Json;
using OrvoGame.Config;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>
/// <c>isles [--levels 5,25-37] [--goes 3]</c>: a line a level for a careful player, who knows the solutions of the
/// maps, and a hasty one. Each level has a process of its own.
/// </summary>
internal static class IslesRun
{
    public const string Argument = "--isle";

    /// <summary>Of ten levels the hasty player wins nine.</summary>
    private const double HastyShare = 0.9;

    public static bool Run(Options options)
    {
        var (goes, watch, isles) = (options.Number("goes", 3), Stopwatch.StartNew(), new List<Isle>());
        Console.WriteLine($"Of {goes} goes each; a challenge has rounds in place of stars.\n{Isle.Header}");
        var levels = options.Text("levels") is { } text ? Parse(text) : AllLevels();
        foreach (var (level, isle) in levels.AsParallel().AsOrdered().WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .WithDegreeOfParallelism(Environment.ProcessorCount).Select(level => (level, PlayApart(level, goes))))
        {
            Console.WriteLine(isle?.ToString() ?? $"{level,5} | BROKE OFF");
            if (isle is not null)
                isles.Add(isle);
        }

        var (careful, hasty) = (isles.Count(static isle => isle.Careful.HasAll),
            isles.Sum(static isle => isle.Hasty.Wins) / (double)(goes * levels.Length));
        Console.WriteLine($"Careful: all of {careful} levels in {levels.Length}. Hasty: {hasty:0%} won, "
            + $"{isles.Average(static isle => isle.Hasty.MeanStars):0.0} stars. {watch.Elapsed.TotalSeconds:0} s.");
        return careful == levels.Length && hasty >= HastyShare;
    }

    public static int Play(int level, int goes)
    {
        Console.WriteLine(JsonSerializer.Serialize(Isle.Play(level, goes)));
        return 0;
    }

    private static Isle? PlayApart(int level, int goes)
    {
        Isle? isle = null;
        FreshProcess.Run(
            [Argument, $"{level}", $"{goes}"],
            line => isle = line.StartsWith('{') ? JsonSerializer.Deserialize<Isle>(line) : isle);
        return isle;
    }

    private static int[] AllLevels()
    {
        using var player = new TestPlayer();
        return [.. ConfigManager.Level.GetKeyList()];
    }

    private static int[] Parse(string text) => [.. text.Split(',').SelectMany(static part =>
    {
        var ends = Array.ConvertAll(part.Split('-'), int.Parse);
        return Enumerable.Range(ends[0], ends[^1] - ends[0] + 1);
    })];
}
