/*
 * Plays many levels at once, each in its own process, and judges every player over all of them.
 * Run starts the processes through PlayApart, which call Play with the same arguments; Play prints
 * an Isle as JSON, and PlayApart reads it back. Rows are printed as they come, then Conclude sums
 * up each player. The run holds if every player passes and no level broke off.
 */
using System.Diagnostics;
using System.Text.Json;
using OrvoGame.Config;
using Tolvan.Play;
using Tolvan.Play.Habits;

namespace Tolvan.Bench.Runs;

/// <summary>
/// <c>isles [--levels 5,25-37] [--goes 3] [--only clumsy]</c>: a line a level for a careful player, who knows the
/// solutions of the maps, a hasty, a clumsy and a wasteful one. Each level has a process of its own.
/// </summary>
internal static class IslesRun
{
    public const string Argument = "--isle";

    /// <summary>Of ten levels the hasty player wins nine.</summary>
    private const double HastyShare = 0.9;

    public static bool Run(Options options)
    {
        var (seed, goes) = (options.Number("seed", 0), options.Number("goes", 3));
        var (watch, isles) = (Stopwatch.StartNew(), new List<Isle>());
        // One player if named, in upper or lower case; otherwise all of them.
        var players = options.Text("only") is { } name ? [Enum.Parse<Manner>(name, true)] : Enum.GetValues<Manner>();
        Console.WriteLine($"Of {goes} goes each; a challenge has rounds in place of stars.\n{Isle.Header(players)}");
        var levels = options.Text("levels") is { } text ? Parse(text) : AllLevels();
        // Rows keep the order of the levels, and each is printed as soon as those before it are
        // done.
        foreach (var (level, isle) in levels.AsParallel().AsOrdered().WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .WithDegreeOfParallelism(Environment.ProcessorCount)
            .Select(level => (level, PlayApart(level, seed, goes, players))))
        {
            Console.WriteLine(isle?.ToString() ?? $"{level,5} | BROKE OFF");
            if (isle is not null)
                isles.Add(isle);
        }

        // Count asks about every player, so each gets its line; All would stop at the first that
        // failed.
        var flawless = players.Count(player => Conclude(player, isles));
        Console.WriteLine($"{watch.Elapsed.TotalSeconds:0} s.");
        return flawless == players.Length && isles.Count == levels.Length;
    }

    public static int Play(int level, int seed, int goes, string players)
    {
        // The JSON has to stay on one line that starts with a brace, as PlayApart reads line by
        // line.
        Console.WriteLine(JsonSerializer.Serialize(
            Isle.Play(level, seed, goes, Array.ConvertAll(players.Split(','), Enum.Parse<Manner>))));
        return 0;
    }

    private static Isle? PlayApart(int level, int seed, int goes, Manner[] players)
    {
        Isle? isle = null;
        // Other output of the process is passed over. Without a line of JSON the result stays
        // null, which Run shows as broken off.
        FreshProcess.Run(
            [Argument, $"{level}", $"{seed}", $"{goes}", string.Join(',', players)],
            line => isle = line.StartsWith('{') ? JsonSerializer.Deserialize<Isle>(line) : isle);
        return isle;
    }

    /// <summary>Whether all is well with one player.</summary>
    private static bool Conclude(Manner player, List<Isle> isles)
    {
        isles = isles.FindAll(isle => isle.Tallies.ContainsKey(player));
        // A player may have no tallies, such as the wasteful one when only challenges were chosen.
        // The averages below need at least one.
        if (isles.Count == 0)
            return true;
        var tallies = isles.ConvertAll(isle => isle.Tallies[player]);
        var won = tallies.Sum(static tally => tally.Wins) / (double)tallies.Sum(static tally => tally.Goes);
        // The flaw that is listed for each player. Only for the hasty one does it not decide the
        // outcome.
        var (flaw, hasFlaw) = player switch
        {
            Manner.Careful => ("Not all stars", new Predicate<Tally>(static tally => !tally.HasAll)),
            Manner.Hasty => ("Lost", static tally => tally.Wins < tally.Goes),
            _ => ("Stuck without a word", static tally => tally.Stuck > 0),
        };
        int[] flawed = [.. isles.Where(isle => hasFlaw(isle.Tallies[player])).Select(static isle => isle.Level)];
        Console.WriteLine($"{player}: {won:0%} won, {tallies.Average(static tally => tally.MeanStars):0.0} stars. "
            + $"{flaw} on {flawed.Length} levels: {string.Join(' ', flawed)}");
        // With 3 goes on each of 10 levels, the hasty player passes with 27 wins of 30. The others
        // may not have a single flawed level.
        return player == Manner.Hasty ? won >= HastyShare : flawed.Length == 0;
    }

    private static int[] AllLevels()
    {
        using var player = new TestPlayer();
        return [.. ConfigManager.Level.GetKeyList()];
    }

    private static int[] Parse(string text) => [.. text.Split(',').SelectMany(static part =>
    {
        // "25-37" gives 13 levels from 25 on; "5" has one end that serves as both, and gives 5
        // alone.
        var ends = Array.ConvertAll(part.Split('-'), int.Parse);
        return Enumerable.Range(ends[0], ends[^1] - ends[0] + 1);
    })];
}
