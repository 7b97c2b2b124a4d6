using OrvoGame.Level;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Tests;

/// <summary>How one go at a level ended for a new player who has nothing but habits.</summary>
/// <param name="Stars">The slots of those that were done before the win.</param>
internal sealed record LevelRun(bool IsWon, int[] Stars, double Seconds, string Ending)
{
    private const int LongestRun = 600;
    private const int GivingUp = 3;

    /// <param name="stars">It plays for these until they seem out of reach, and then for the goal alone.</param>
    /// <param name="passes">How often the level has been won before.</param>
    public static LevelRun Play(int levelId, int attempt, int[] stars, int passes = 0)
    {
        using var player = new TestPlayer();
        Host.Random.Seed((uint)attempt);
        Stage.Record(levelId).PassCount = (byte)passes;
        Stage.Level(player, levelId);
        var level = LevelManager.LevelController!;
        var habits = new HabitPlayer(player, attempt) { Aims = [0, .. stars] };
        var start = player.Clock.Seconds;
        habits.PlayUntil(IsAtAnEnd);
        if (stars.Length > 0 && !level.IsOver)
        {
            habits.Aims = [0];
            var limit = player.Clock.Seconds + LongestRun / 2;
            habits.PlayUntil(() => level.IsOver || habits.Frustration > GivingUp || player.Clock.Seconds > limit);
        }

        int[] won = [.. Enumerable.Range(1, 3).Where(slot => level.Record.IsMissionCompletedOnce(slot - 1))];
        return new LevelRun(level.Record.PassCount > passes, won, player.Clock.Seconds - start, Situation.Describe());

        bool IsAtAnEnd() => level.IsOver || habits.Frustration > GivingUp || player.Clock.Seconds > start + LongestRun
            || (level is ChallengeLevel challenge && challenge.GetRemainTime() <= 0);
    }

    public override string ToString() =>
        $"{(IsWon ? "won" : "NOT won")} in {Seconds:0} s, stars [{string.Join(' ', Stars)}]";
}
