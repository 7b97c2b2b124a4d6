using Tolvan.Desktop;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>What a week of play with its restarts leaves behind in one process, without a picture.</summary>
internal static class DaysBench
{
    public const string Argument = "--days";

    private const int Days = 7;

    /// <summary>By its end most of the game has been used once.</summary>
    private const int FirstDay = 3;

    /// <summary>The camp itself grows a little.</summary>
    private const int LiveLimit = 3;

    public static int Play()
    {
        using var player = new TestPlayer(
            isOnline: true, isBeginner: true, seed: 1,
            adjust: static setup => setup with { AfterLoading = Heaps.Tidy });
        var regular = new Regular(player, seed: 1);
        var ends = new List<(double Resident, double Live)>();
        for (var day = 1; day <= Days; day++)
        {
            regular.LiveDay();
            Heaps.Tidy();
            ends.Add((Environment.WorkingSet / MemoryBench.Megabyte, MemoryBench.Live()));
        }

        var (first, last, name) = (ends[FirstDay - 1], ends[^1], $"growth from day {FirstDay} to {Days}");
        Figures.Print(name, last.Resident - first.Resident, MemoryBench.GrowthLimit, "MB", $"to {last.Resident:0}");
        Figures.Print($"{name}, live", last.Live - first.Live, LiveLimit, "MB", $"to {last.Live:0}");
        return Figures.Conclude();
    }
}
