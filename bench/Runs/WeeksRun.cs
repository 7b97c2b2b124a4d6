using System.Diagnostics;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>
/// A regular player's first weeks, a line a day. <c>--days N</c> tells how many, and <c>--keep FOLDER</c> keeps each
/// evening's game in FOLDER/dayN.
/// </summary>
internal static class WeeksRun
{
    private const int Month = 30;

    public static bool Run(Options options)
    {
        var (days, watch) = (options.Number("days", Month), Stopwatch.StartNew());
        var diary = new List<WeeksDay>();
        var faults = new List<string>();
        Console.WriteLine(WeeksDay.Header);
        try
        {
            Live(options, days, diary);
            faults.AddRange(Judge(diary));
        }
        catch (PlayException fault)
        {
            faults.Add($"Day {diary.Count + 1}: {fault}");
        }

        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{(faults.Count == 0 ? "All held" : "FAILED")} after {watch.Elapsed.TotalSeconds:0} s: "
            + $"weeks --seed {options.Seed} --days {days}");
        return faults.Count == 0;
    }

    private static void Live(Options options, int days, List<WeeksDay> diary)
    {
        using var player = new TestPlayer(
            isBeginner: true, isOnline: true, seed: options.Seed, from: options.Text("from"));
        var regular = new Regular(player, options.Seed);
        for (var day = 1; day <= days; day++)
        {
            diary.Add(WeeksDay.Live(day, player, regular));
            Console.WriteLine(diary[^1]);
            if (options.Text("keep") is { } folder)
                KeptGame.Keep(player, Path.Combine(folder, $"day{day}"));
        }
    }

    private static IEnumerable<string> Judge(List<WeeksDay> diary)
    {
        foreach (var (before, day) in diary.Zip(diary.Skip(1)))
            if (!day.Standing.IsAheadOf(before.Standing))
                yield return $"Day {day.Number} brought no progress.";
    }
}
