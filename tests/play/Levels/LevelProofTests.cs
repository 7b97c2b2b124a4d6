/*
 * Proves by playing that common levels can be won with all their stars, and challenges at each
 * pass. The data methods pick level ids by type, and each attempt is a LevelRun with its own
 * player. The loops go on until nothing is lacking, and AssertMayTryAgain stops them after six
 * attempts.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Level;
using OrvoGame.World;
using Xunit.Abstractions;

namespace Tolvan.Play.Tests;

/// <summary>Every level of the table is played. TOLVAN_LEVELS=5,7 plays only those.</summary>
public sealed class LevelProofTests(ITestOutputHelper output)
{
    private const int Attempts = 6;

    public static TheoryData<int, int[]> CommonLevels()
    {
        using var player = new TestPlayer();
        var data = new TheoryData<int, int[]>();
        foreach (var id in Levels(LevelManager.LevelType.Common))
        {
            var missions = WorldManager.LoadMapMetaData(LevelManager.GetLevelMapID(id))!.MissionList;
            // Slots 1 to 3 are the stars, and a slot holding 0 has none. Slot 0 is left out, as
            // LevelRun always aims at it.
            data.Add(id, [.. Enumerable.Range(1, 3).Where(slot => missions[slot] != 0)]);
        }

        return data;
    }

    public static TheoryData<int> Challenges()
    {
        using var player = new TestPlayer();
        return [.. Levels(LevelManager.LevelType.Challenge)];
    }

    /// <summary>The first run aims at all stars; of the later ones every other aims at a single one.</summary>
    [Theory]
    [MemberData(nameof(CommonLevels), DisableDiscoveryEnumeration = true)]
    public void ALevelIsWonAndEachStarIsWithinReach(int levelId, int[] stars)
    {
        var runs = new List<LevelRun>();
        // Stars add up over the runs, and none has to come from a run that was won.
        while (stars.Length > 0 || !runs.Exists(static run => run.IsWon))
        {
            AssertMayTryAgain(runs, $"Level {levelId} still lacks the win or the stars [{string.Join(' ', stars)}].");
            // With stars 1, 2 and 3 all lacking, run 0 aims at all, run 1 at star 1, run 3 at star
            // 2 and run 5 at star 3.
            int[] aims = runs.Count % 2 == 1 && stars.Length > 0 ? [stars[runs.Count / 2 % stars.Length]] : stars;
            runs.Add(LevelRun.Play(levelId, runs.Count, aims));
            output.WriteLine($"Level {levelId} for [{string.Join(' ', aims)}]: {runs[^1]}");
            stars = [.. stars.Except(runs[^1].Stars)];
        }
    }

    [Theory]
    [MemberData(nameof(Challenges), DisableDiscoveryEnumeration = true)]
    public void AChallengeIsWonInTimeAtEachPass(int levelId)
    {
        for (var passes = 0; passes < Configure.Level.MAX_CHALLENGE_COUNT; passes++)
        {
            var runs = new List<LevelRun>();
            while (!runs.Exists(static run => run.IsWon))
            {
                AssertMayTryAgain(runs, $"Pass {passes + 1} of level {levelId} isn't won in time.");
                // The attempt is also the random seed. Pass 1 uses 0 to 5 and pass 2 uses 6 to 11,
                // so no game is repeated.
                runs.Add(LevelRun.Play(levelId, passes * Attempts + runs.Count, [], passes));
                output.WriteLine($"Level {levelId}, pass {passes + 1}: {runs[^1]}");
            }
        }
    }

    private static IEnumerable<int> Levels(LevelManager.LevelType type)
    {
        // Chosen ids are still filtered by type, so each test gets only its own kind. Anything
        // that isn't a number throws.
        var chosen = Environment.GetEnvironmentVariable("TOLVAN_LEVELS")?.Split(',').Select(int.Parse);
        return (chosen ?? Enumerable.Range(1, ConfigManager.Level.LineCount))
            .Where(id => LevelManager.GetLevelType(id) == type);
    }

    private static void AssertMayTryAgain(List<LevelRun> runs, string lack)
    {
        // Asked before each run, so the sixth may still succeed, and there is always a first and a
        // last run to report.
        if (runs.Count == Attempts)
            Assert.Fail($"{lack}\nThe first run: {runs[0]}\n{runs[0].Ending}\nThe last: {runs[^1]}\n{runs[^1].Ending}");
    }
}
