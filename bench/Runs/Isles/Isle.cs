using OrvoGame;
using OrvoGame.Level;
using OrvoGame.World;
using Tolvan.Content.Maps;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>One level under both players.</summary>
internal sealed record Isle(int Level, Tally Careful, Tally Hasty)
{
    public const string Header = $"level | careful: {Tally.Header} | hasty: {Tally.Header}";

    public static Isle Play(int level, int goes)
    {
        int map;
        bool isChallenge;
        int[] stars;
        using (new TestPlayer())
        {
            map = LevelManager.GetLevelMapID(level);
            isChallenge = LevelManager.GetLevelType(level) == LevelManager.LevelType.Challenge;
            var missions = WorldManager.LoadMapMetaData(map)!.MissionList;
            stars = [.. Enumerable.Range(1, 3).Where(star => isChallenge || missions[star] != 0)];
        }

        var solutions = Solution.Of(map);
        return isChallenge
            ? new Isle(
                level, TallyOf(go => Rounds(round => LevelRun.Play(level, go, [], round, solutions.SingleOrDefault()))),
                TallyOf(go => Rounds(round => LevelRun.PlayHastily(level, go, round))))
            : new Isle(level, TallyOf(PlayCarefully), TallyOf(go => [LevelRun.PlayHastily(level, go)]));

        Tally TallyOf(Func<int, LevelRun[]> play) => Tally.Of(
            [.. Enumerable.Range(0, goes).Select(play)], stars,
            (runs, star) => isChallenge ? runs[star - 1].IsWon : runs.Any(run => run.Stars.Contains(star)));

        LevelRun[] PlayCarefully(int go)
        {
            int[] others = [.. stars.Except(solutions.SelectMany(static solution => solution.Stars))];
            var runs = solutions.Select(solution => LevelRun.Play(level, go, solution.Stars, solution: solution));
            return others.Length > 0 || solutions.Count == 0
                ? [.. runs, LevelRun.Play(level, go, others)]
                : [.. runs];
        }
    }

    public override string ToString() => $"{Level,5} |          {Careful} |        {Hasty}";

    private static LevelRun[] Rounds(Func<int, LevelRun> play) =>
        [.. Enumerable.Range(0, Configure.Level.MAX_CHALLENGE_COUNT).Select(play)];
}
