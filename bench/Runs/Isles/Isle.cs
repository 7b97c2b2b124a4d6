/*
 * Plays one level several times under each kind of player and sums up each as a Tally. Play first
 * reads the level's map, kind and stars, then makes an array of runs for each go: the rounds of a
 * challenge, or the runs it takes to collect the stars. IslesRun passes the result between
 * processes as JSON and prints it as a row.
 */
using OrvoGame;
using OrvoGame.Level;
using OrvoGame.World;
using Tolvan.Content.Maps;
using Tolvan.Play;
using Tolvan.Play.Habits;

namespace Tolvan.Bench.Runs;

/// <summary>One level under each of some players.</summary>
internal sealed record Isle(int Level, Dictionary<Manner, Tally> Tallies)
{
    public static string Header(Manner[] players) =>
        $"level | {string.Join(" | ", players.Select(static manner => $"{manner,7}: {Tally.Header}"))}";

    public static Isle Play(int level, int seed, int goes, Manner[] players)
    {
        int map;
        bool isChallenge;
        int[] stars;
        // This player is there only for reading the level, and is disposed before the runs begin.
        using (new TestPlayer())
        {
            map = LevelManager.GetLevelMapID(level);
            isChallenge = LevelManager.GetLevelType(level) == LevelManager.LevelType.Challenge;
            var missions = WorldManager.LoadMapMetaData(map)!.MissionList;
            // Slots with a mission of 0 are left out: with 4, 0 and 7 in slots 1 to 3, the stars
            // are 1 and 3. A challenge keeps all three numbers, which then stand for rounds.
            stars = [.. Enumerable.Range(1, 3).Where(star => isChallenge || missions[star] != 0)];
        }

        var solutions = Solution.Of(map);
        // A clock ends what was spoilt.
        var present = players.Where(manner => manner != Manner.Wasteful || !isChallenge);
        // Goes count up from the seed: seed 5 with 3 goes plays 5, 6 and 7.
        return new Isle(level, present.ToDictionary(static manner => manner, manner => Tally.Of(
            [.. Enumerable.Range(seed, goes).Select(go => PlayOnce(manner, go))], stars,
            (runs, star) => isChallenge ? runs[star - 1].IsWon : runs.Any(run => run.Stars.Contains(star)))));

        LevelRun[] PlayOnce(Manner manner, int go) => (manner, isChallenge) switch
        {
            (Manner.Careful, true) =>
                Rounds(round => LevelRun.Play(level, go, [], round, solutions.SingleOrDefault())),
            (Manner.Careful, false) => PlayCarefully(go),
            (Manner.Wasteful, _) => [LevelRun.PlayAs(manner, level, level + go)],
            (_, true) => Rounds(round => LevelRun.PlayAs(manner, level, go, round)),
            _ => [LevelRun.PlayAs(manner, level, go)],
        };

        // One run for each solution, and one more for the stars that none of them brings. Without
        // solutions that last run still takes place, so that a go is never empty.
        LevelRun[] PlayCarefully(int go)
        {
            int[] others = [.. stars.Except(solutions.SelectMany(static solution => solution.Stars))];
            var runs = solutions.Select(solution => LevelRun.Play(level, go, solution.Stars, solution: solution));
            return others.Length > 0 || solutions.Count == 0
                ? [.. runs, LevelRun.Play(level, go, others)]
                : [.. runs];
        }
    }

    /// <summary>With a line for each run that the clumsy or the wasteful player lost.</summary>
    public override string ToString()
    {
        // Eight blanks and a space are as wide as "Careful: " in the header, so the figures stand
        // below their titles.
        var row = $"{Level,5} | {string.Join(" | ", Tallies.Values.Select(static tally => $"{"",8} {tally}"))}";
        return string.Join("\n      ", [row, .. new[] { Manner.Clumsy, Manner.Wasteful }
            .SelectMany(player => Tallies.GetValueOrDefault(player)?.Lost ?? [])]);
    }

    private static LevelRun[] Rounds(Func<int, LevelRun> play) =>
        [.. Enumerable.Range(0, Configure.Level.MAX_CHALLENGE_COUNT).Select(play)];
}
