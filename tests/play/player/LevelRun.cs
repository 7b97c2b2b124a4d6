using OrvoFramework.Core.Event;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;
using Tolvan.Content.Maps;
using Tolvan.Play.Habits;

namespace Tolvan.Play;

/// <summary>How one go at a level ended for a new player.</summary>
/// <param name="Stars">The slots of those that were done before the win.</param>
/// <param name="LeftOver">Things on waking land at its end.</param>
/// <param name="IsTold">The game has said that this run can't be won any more; it was played on all the same.</param>
/// <param name="Summary">Its end in a line, and in full below.</param>
public sealed record LevelRun(
    bool IsWon, int[] Stars, double Seconds, int Merges, int LeftOver, bool IsTold, string Summary, string Ending)
{
    private const int LongestRun = 600;
    private const string KeepGoing = "MessageBoxUI/Dialog/Button/Button2";

    /// <summary>In seconds without a deed, beside what a level lets one wait for its next gift.</summary>
    private const int GivingUp = 36;

    /// <summary>Who spoils something goes on for several times as long as others.</summary>
    private const int LongPatience = 3;

    /// <summary>Some isles bring back what was wasted, piece by piece.</summary>
    private const int LongestRepair = 7200;

    /// <summary>By a written solution, or else by habits alone.</summary>
    /// <param name="stars">It plays for these until they seem out of reach, and then for the goal alone.</param>
    /// <param name="passes">How often the level has been won before.</param>
    public static LevelRun Play(int levelId, int attempt, int[] stars, int passes = 0, Solution? solution = null) =>
        Play(levelId, attempt, stars, passes, Manner.Careful, solution);

    /// <summary>With no thought for stars.</summary>
    public static LevelRun PlayAs(Manner manner, int levelId, int attempt, int passes = 0) =>
        Play(levelId, attempt, [], passes, manner);

    public override string ToString() =>
        $"{(IsWon ? "won" : "NOT won")} in {Seconds:0} s, stars [{string.Join(' ', Stars)}]";

    private static LevelRun Play(
        int levelId, int attempt, int[] stars, int passes, Manner manner, Solution? solution = null)
    {
        using var player = new TestPlayer();
        Host.Random.Seed((uint)attempt);
        Settle();
        Stage.Record(levelId).PassCount = (byte)passes;
        Stage.Level(player, levelId);
        var (level, merges, start) = (LevelManager.LevelController!, 0, player.Clock.Seconds);
        var patience = manner is Manner.Clumsy or Manner.Wasteful ? LongPatience : 1;
        var mostFrustration = HabitPlayer.FrustrationAfter(GivingUp + LongestCalm()) * patience;
        EventManager.Register<MergeElementEvent>(CountMerge);
        var habits = new HabitPlayer(player, attempt, manner, solution);
        PlayFor([0, .. stars], manner == Manner.Wasteful ? LongestRepair : LongestRun * patience);
        if (stars.Length > 0)
            PlayFor([0], LongestRun / 2);
        var waste = habits.Waste is { } name ? $"wasted {name}; " : "";
        // A full isle isn't stuck: somebody else just makes room.
        if (manner == Manner.Wasteful && !IsOver())
        {
            habits = new HabitPlayer(player, attempt, Manner.Clumsy);
            PlayFor([0], LongestRun * patience);
        }

        var isHopeless = IsHopeless();
        if (isHopeless)
        {
            player.Tap(KeepGoing);
            PlayFor([0], LongestRun / 2);
            if (level.IsOver)
                throw new PlayException($"Level {levelId} was won after the game had given it up.");
        }

        EventManager.UnRegister<MergeElementEvent>(CountMerge);
        int[] won = [.. Enumerable.Range(1, 3).Where(slot => level.Record.IsMissionCompletedOnce(slot - 1))];
        var ending = habits.Obstacle is { } step
            ? $"{step.Place.File}:{step.Place.Line}: can't be done: {step.Text}\n{Situation.Describe()}"
            : Situation.Describe();
        ending = string.Join('\n', [.. habits.Diary, ending]);
        return new LevelRun(
            level.Record.PassCount > passes, won, player.Clock.Seconds - start, merges,
            Stage.Things.Count(static thing => thing.IsUnlocked), isHopeless || IsOutOfTime(),
            waste + Situation.Summarize(), ending);

        void PlayFor(int[] aims, int seconds)
        {
            habits.Aims = aims;
            var end = player.Clock.Seconds + seconds;
            habits.PlayUntil(() =>
                IsOver() || habits.Frustration > mostFrustration || player.Clock.Seconds > end);
        }

        void CountMerge(MergeElementEvent merge) => merges++;

        bool IsOver() => level.IsOver || habits.Obstacle is not null || IsOutOfTime() || IsHopeless();

        bool IsHopeless() => Widgets.IsShown(KeepGoing) && level is NormalLevel { IsHopeless: true };

        bool IsOutOfTime() => level is ChallengeLevel challenge && challenge.GetRemainTime() <= 0;
    }

    /// <summary>Small ones of the eight first families are at home, and may come to help.</summary>
    private static void Settle()
    {
        var home = HomeManager.GetWorldInfo().NpcInfo;
        for (var id = 1012; id <= 1082; id += 10)
            home.AddNpc(new BaseNpcInfo(home.CreateUniqueID(), id, Vector2.Zero));
    }

    private static float LongestCalm() =>
        Stage.World.GetMapData().FloatingData.Select(static drift => drift.MaxInterval).DefaultIfEmpty().Max();
}
