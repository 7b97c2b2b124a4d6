/*
 * Proves by playing that levels can be won and their stars earned. Common levels first follow the
 * solutions stored with their maps, and what these leave open is tried by habit; challenges must
 * be won on each pass. Loops collect LevelRun results until nothing is lacking, and
 * AssertMayTryAgain ends them once the attempts are used up. The remaining tests play in a hasty,
 * clumsy or wasteful manner and expect a win, or at least a word that the level is lost.
 */
using OrvoGame;
using OrvoGame.Level;
using OrvoGame.World;
using Tolvan.Content.Maps;
using Tolvan.Play.Habits;
using Xunit.Abstractions;

namespace Tolvan.Play.Tests;

/// <summary>Every level of the table is played. TOLVAN_LEVELS=5,7 plays only those.</summary>
public sealed class LevelProofTests(ITestOutputHelper output)
{
    /// <summary>
    /// Shared by all stars of a level, not granted to each. AChallengeIsWonInTimeAtEachPass also
    /// uses it to keep the run numbers of its passes apart.
    /// </summary>
    private const int Attempts = 6;

    /// <summary>A solution may wait for the wind, but not need luck.</summary>
    private const int AttemptsAtASolution = 2;

    /// <summary>
    /// Gives each common level with its star slots. The levels and missions are read while a player
    /// of its own is alive, which is disposed on return.
    /// </summary>
    public static TheoryData<int, int[]> CommonLevels()
    {
        using var player = new TestPlayer();
        var data = new TheoryData<int, int[]>();
        foreach (var id in Levels(LevelManager.LevelType.Common))
        {
            var missions = WorldManager.LoadMapMetaData(LevelManager.GetLevelMapID(id))!.MissionList;
            // A mission of 0 means that the slot has no star. Missions [12, 7, 0, 9] give the
            // stars [1, 3]; slot 0 is the goal and isn't listed.
            data.Add(id, [.. Enumerable.Range(1, 3).Where(slot => missions[slot] != 0)]);
        }

        return data;
    }

    public static TheoryData<int> Challenges()
    {
        using var player = new TestPlayer();
        return [.. Levels(LevelManager.LevelType.Challenge)];
    }

    /// <summary>
    /// First by the solutions that its map holds, then by habits: the first run aims at all stars that are left; of the
    /// later ones every other aims at a single one.
    /// </summary>
    [Theory]
    [MemberData(nameof(CommonLevels), DisableDiscoveryEnumeration = true)]
    public void ALevelIsWonAndEachStarIsWithinReach(int levelId, int[] stars)
    {
        var solutions = Solution.Of(LevelManager.GetLevelMapID(levelId));
        foreach (var solution in solutions)
            Follow(levelId, solution);
        // Follow has failed the test already unless each solution earned its stars, so these need
        // no further proof.
        stars = [.. stars.Except(solutions.SelectMany(static solution => solution.Stars))];
        var runs = new List<LevelRun>();
        // Without a solution a win is still owed even when no star is left, so a level without
        // stars is played at least once. With a solution the win is proven.
        while (stars.Length > 0 || (solutions.Count == 0 && !runs.Exists(static run => run.IsWon)))
        {
            AssertMayTryAgain(
                runs, Attempts, $"Level {levelId} still lacks the win or the stars [{string.Join(' ', stars)}].");
            // For stars [1, 3] that stay unearned, runs 0, 2 and 4 aim at both, run 1 at star 1 (0
            // % 2 = 0), run 3 at star 3 (1 % 2 = 1) and run 5 at star 1 again.
            int[] aims = runs.Count % 2 == 1 && stars.Length > 0 ? [stars[runs.Count / 2 % stars.Length]] : stars;
            runs.Add(LevelRun.Play(levelId, runs.Count, aims));
            output.WriteLine($"Level {levelId} for [{string.Join(' ', aims)}]: {runs[^1]}");
            stars = [.. stars.Except(runs[^1].Stars)];
        }
    }

    /// <summary>A solution tells how to win in time at all three.</summary>
    [Theory]
    [MemberData(nameof(Challenges), DisableDiscoveryEnumeration = true)]
    public void AChallengeIsWonInTimeAtEachPass(int levelId)
    {
        // A challenge may have one solution or none; with more than one this throws. Without one,
        // null is handed on to the runs.
        var solution = Solution.Of(LevelManager.GetLevelMapID(levelId)).SingleOrDefault();
        for (var passes = 0; passes < Configure.Level.MAX_CHALLENGE_COUNT; passes++)
        {
            var runs = new List<LevelRun>();
            while (!runs.Exists(static run => run.IsWon))
            {
                AssertMayTryAgain(runs, Attempts, $"Pass {passes + 1} of level {levelId} isn't won in time.");
                // Each pass gets its own block of run numbers: pass 0 has 0 to 5, pass 1 has 6 to
                // 11, so no pass repeats the numbers of another.
                runs.Add(LevelRun.Play(levelId, passes * Attempts + runs.Count, [], passes, solution));
                output.WriteLine($"Level {levelId}, pass {passes + 1}: {runs[^1]}");
            }
        }
    }

    /// <summary>A slip costs a star, not the level.</summary>
    [Fact]
    public void WhoMergesEveryThreeAtOnceWinsNineLevelsOfTen()
    {
        var lost = new List<int>();
        int[] levels;
        // This player only serves to read the list and is gone before the first run starts.
        using (new TestPlayer())
            levels = [.. Stage.ChosenLevels()];
        foreach (var id in levels)
            if (LevelRun.PlayAs(Manner.Hasty, id, 0) is { IsWon: false } run)
            {
                lost.Add(id);
                output.WriteLine($"Level {id}: {run}\n{run.Ending}");
            }

        // The division rounds down: of 57 levels 5 may be lost, and of fewer than ten none.
        Assert.True(lost.Count <= levels.Length / 10, $"Lost: {string.Join(' ', lost)} of {levels.Length} levels.");
    }

    /// <summary>On isles where taps or pieces can run out.</summary>
    [Theory]
    [InlineData(94)]
    [InlineData(107)]
    [InlineData(121)]
    [InlineData(164)]
    public void WhoIsClumsyWinsOrHearsThatItsTooLate(int levelId)
    {
        var run = LevelRun.PlayAs(Manner.Clumsy, levelId, 0);
        Assert.True(run.IsWon || run.IsTold, run.Summary);
    }

    /// <summary>Each throws away all of one thing that the isle can hardly do without.</summary>
    [Theory]
    [InlineData(2, 2, "glims")]
    [InlineData(3, 4, "Dawn Seed")]
    [InlineData(26, 31, "Wishling Egg")]
    [InlineData(56, 64, "Dew Crystal")]
    [InlineData(124, 129, "Running Fountain")]
    [InlineData(159, 165, "Bathtub on Tour")]
    [InlineData(174, 180, "Dawnbell Chandelier")]
    [InlineData(176, 186, "Coral Twig")]
    public void WhoIsWastefulWinsOrHearsThatItsTooLate(int levelId, int seed, string waste)
    {
        var run = LevelRun.PlayAs(Manner.Wasteful, levelId, seed);
        // Proves that the thing was really thrown away; otherwise a run that found nothing to
        // waste could pass as a plain win.
        Assert.StartsWith($"wasted {waste}", run.Summary, StringComparison.Ordinal);
        Assert.True(run.IsWon || run.IsTold, run.Summary);
    }

    private void Follow(int levelId, Solution solution)
    {
        var runs = new List<LevelRun>();
        // One single run must bring the win and all stars of the solution; stars from separate
        // runs don't add up.
        while (!runs.Exists(run => run.IsWon && !solution.Stars.Except(run.Stars).Any()))
        {
            AssertMayTryAgain(
                runs, AttemptsAtASolution,
                $"{solution.Place.File}:{solution.Place.Line}: this doesn't win level {levelId} with its stars.");
            runs.Add(LevelRun.Play(levelId, runs.Count, solution.Stars, solution: solution));
            output.WriteLine($"Level {levelId} by line {solution.Place.Line}: {runs[^1]}");
        }
    }

    private static IEnumerable<int> Levels(LevelManager.LevelType type) =>
        Stage.ChosenLevels().Where(id => LevelManager.GetLevelType(id) == type);

    private static void AssertMayTryAgain(List<LevelRun> runs, int attempts, string lack)
    {
        // Asked before each run, so the count equals the limit just when all attempts are spent,
        // and by then there is a first and a last run to show.
        if (runs.Count == attempts)
            Assert.Fail($"{lack}\nThe first run: {runs[0]}\n{runs[0].Ending}\nThe last: {runs[^1]}\n{runs[^1].Ending}");
    }
}
