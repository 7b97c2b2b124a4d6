/*
 * Checks how LevelRun follows a written solution, with steps built by hand in place of those read
 * from a map. Both tests go through Follow, which plays the starred level, and then read the stars
 * and the Ending text of the run. One solution works to its end, the other has a step that can't
 * be done.
 */
using Tolvan.Content;
using Tolvan.Content.Maps;

namespace Tolvan.Play.Tests.Levels;

public sealed class SolutionTests
{
    private const int Seed = 1001101, Punnet = 3000101, Coin = 1900101;

    /// <summary>
    /// The place that the steps claim to come from; a failure must quote it as "map.txt:7".
    /// </summary>
    private static readonly Place Line = new("map.txt", 7);

    /// <summary>Four seeds sleep beside the tile of the drop. Of the two punnets one is asleep.</summary>
    [Fact]
    public void StepsAreDoneInTheirOrderAndTheRestGoesByHabit()
    {
        var run = Follow(
            [1],
            new Step(Verb.Leave, "leave the punnets", Line) { Thing = Punnet },
            new Step(Verb.Merge, "merge five seeds", Line) { Thing = Seed, Count = 5, To = (4, 5) },
            new Step(Verb.Catch, "catch a seed", Line) { Thing = Seed, To = (2, 7) },
            new Step(Verb.GoOn, "go on", Line) { Until = new Condition(ConditionKind.Star, 1) });
        Assert.True(run.IsWon);
        Assert.Contains(1, run.Stars);
        Assert.DoesNotContain(3, run.Stars); // for which both are opened
        // A line of the ending has the time, then "s" and two spaces, then the step. Only the text
        // after that is compared, for the first four lines, so times may vary.
        Assert.Equal(
            ["leave the punnets", "merge five seeds", "catch a seed", "go on"],
            run.Ending.Split('\n').Take(4).Select(static line => line.Split("s  ")[^1]));
    }

    [Fact]
    public void AStepThatCantBeDoneEndsTheRunAndIsNamed()
    {
        // A step that fails must end the run rather than be skipped or left to habit.
        var run = Follow([], new Step(Verb.Merge, "merge 3 $", Line) { Thing = Coin, Count = 3 });
        Assert.False(run.IsWon);
        Assert.Contains("map.txt:7: can't be done: merge 3 $", run.Ending);
    }

    private static LevelRun Follow(int[] stars, params Step[] steps) =>
        LevelRun.Play(RunTest.Starred, 0, stars, solution: new Solution(stars, steps, Line));
}
