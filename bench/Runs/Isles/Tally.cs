using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>What came of one player's goes at one level.</summary>
/// <param name="Stars">How often each was won; of a challenge, each round.</param>
/// <param name="Seconds">On average, like the others.</param>
/// <param name="Stuck">Runs that were neither won nor declared lost.</param>
/// <param name="Lost">The end of each run that wasn't won.</param>
internal sealed record Tally(
    int Goes, int Wins, int[] Stars, double Seconds, double Merges, double LeftOver, int Stuck, string[] Lost)
{
    public const string Header = "won stars  time merges left";

    public bool HasAll => Wins == Goes && Stars.All(count => count == Goes);

    public double MeanStars => (double)Stars.Sum() / Goes;

    /// <param name="goes">Each with all the runs that it took.</param>
    /// <param name="hasStar">In a go, by its slot or round.</param>
    public static Tally Of(LevelRun[][] goes, int[] stars, Func<LevelRun[], int, bool> hasStar)
    {
        LevelRun[] runs = [.. goes.SelectMany(static go => go)];
        return new Tally(
            goes.Length, goes.Count(static go => go.All(static run => run.IsWon)),
            Array.ConvertAll(stars, star => goes.Count(go => hasStar(go, star))),
            runs.Average(static run => run.Seconds), runs.Average(static run => run.Merges),
            runs.Average(static run => run.LeftOver),
            runs.Count(static run => run is { IsWon: false, IsTold: false }),
            [.. runs.Where(static run => !run.IsWon)
                .Select(static run => $"{(run.IsTold ? "told" : "STUCK")}: {run.Summary}")]);
    }

    public override string ToString() =>
        $"{Wins,3} {string.Join(' ', Stars),5} {Seconds,5:0} {Merges,6:0} {LeftOver,4:0}";
}
