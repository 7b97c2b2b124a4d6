using System.Diagnostics;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>
/// A regular player's first weeks, a line a day. <c>--days N</c> tells how many, <c>--keep FOLDER</c> keeps each
/// evening's game in FOLDER/dayN, and <c>--from FOLDER/dayN</c> plays on such a game.
/// </summary>
internal static class WeeksRun
{
    private const int Week = 7;
    private const int Month = 30;

    /// <summary>By then the last isle is won, and challenges are played again.</summary>
    private const int Journey = 60;

    /// <summary>
    /// With each new family and chain the camp holds more. A window or a world left behind by every start is far more.
    /// </summary>
    private const double MostGrowth = 1.3;

    /// <summary>A lesson or an offer may come in between, but seldom.</summary>
    private const int MostInterruptions = 3;

    private const int MostGifts = 10;

    public static bool Run(Options options)
    {
        var (days, watch) = (options.Number("days", Month), Stopwatch.StartNew());
        var diary = new List<WeeksDay>();
        var faults = new List<string>();
        Console.WriteLine(WeeksDay.Header);
        try
        {
            var done = Live(options, days, diary);
            Console.WriteLine(done);
            done.Interruptions.ForEach(static what => Console.WriteLine($"Begun again: {what}"));
            if (done.Interruptions.Count > MostInterruptions)
                faults.Add($"{done.Interruptions.Count} interruptions are more than chance.");
            if (days >= Month)
                faults.AddRange(done.Missing
                    .Where(deed => deed != Deed.ChallengeRound || days >= Journey)
                    .Select(static deed => $"Never done: {deed}."));
        }
        catch (PlayException fault)
        {
            faults.Add($"Day {diary.Count + 1}: {fault}");
        }

        faults.AddRange(Judge(diary));
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{(faults.Count == 0 ? "All held" : "FAILED")} after {watch.Elapsed.TotalSeconds:0} s: "
            + $"weeks --seed {options.Seed} --days {days}");
        return faults.Count == 0;
    }

    private static Deeds Live(Options options, int days, List<WeeksDay> diary)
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

        return regular.Errands.Done;
    }

    private static IEnumerable<string> Judge(List<WeeksDay> diary)
    {
        foreach (var (before, day) in diary.Zip(diary.Skip(1)))
            if (!day.Standing.IsAheadOf(before.Standing))
                yield return $"Day {day.Number} brought no progress.";
        foreach (var day in diary)
            foreach (var fault in day.Misled)
                yield return $"Day {day.Number}: {fault}";
        if (diary.Count >= Journey && diary[^1].Standing.LevelsLeft is > 0 and var left)
            yield return $"{left} levels are not won.";
        if (diary.Count >= Journey && diary[^1].Unmet is { Length: > 0 } unmet)
            yield return $"Never turned up: {string.Join(", ", unmet)}.";
        if (diary.Count >= Month && diary[^Week..].Min(static day => day.Standing.Gifts) is > MostGifts and var gifts)
            yield return $"The camp is full: {gifts} gifts and more lie unopened all week.";
        if (Grows(diary, static day => day.Objects))
            yield return "The scene grows.";
        if (Grows(diary, static day => day.Heap) || Grows(diary, static day => day.HeapAfterQuit))
            yield return "The heap grows.";
    }

    /// <summary>
    /// The last week against one three weeks before, each at its lowest: a leak raises the floor. In the first week the
    /// camp fills.
    /// </summary>
    private static bool Grows(List<WeeksDay> diary, Func<WeeksDay, double> figure)
    {
        var before = Math.Max(diary.Count - (4 * Week), Week);
        return diary.Count >= 3 * Week
            && diary[^Week..].Min(figure) > MostGrowth * diary[before..(before + Week)].Min(figure);
    }
}
