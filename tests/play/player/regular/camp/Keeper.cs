using OrvoGame.World.Mission;

namespace Tolvan.Play.Habits;

/// <summary>
/// Keeps the camp for one visit: does the first thing that one of its habits finds to do. Unlike a level, the camp
/// has more work than a visit has time, so the order tells what is worth most.
/// </summary>
internal sealed class Keeper(TestPlayer player, Deeds done, int attempt)
{
    private readonly Finger _finger = new(player) { ThinkingFrame = 0.2f };
    private readonly Whim _whim = new(attempt);
    private readonly List<Habit> _habits = Habits(new Visit(player, done, attempt));
    private double? _lastDeed;
    private float _zoom;

    public double IdleSeconds => player.PlayedSeconds - _lastDeed ?? 0;

    /// <summary>False when there is nothing to do at the moment.</summary>
    public bool TakeTurn()
    {
        if (Host.Camera!.PixelsPerUnit > _zoom) // at first, and after a close-up of a worker
        {
            _finger.ZoomOut();
            _zoom = Host.Camera.PixelsPerUnit;
        }

        _lastDeed ??= player.PlayedSeconds;
        var map = new Glance();
        var missions = Enumerable.Range(1, 3).Select(map.World.MissionSys.GetMission).OfType<MissionInfo>()
            .Where(static mission => !mission.IsDone() && mission.IsUnlock()).ToList();
        var turn = new Turn(map, new Wishes(map, missions, null), _finger, _whim, IsStuck: false);
        foreach (var habit in _habits.Where(habit => player.PlayedSeconds >= habit.Due))
        {
            var start = player.PlayedSeconds;
            var isDone = Try(habit, turn);
            if (player.PlayedSeconds == start)
                continue;
            habit.Due = player.PlayedSeconds + (isDone ? habit.Rest : Habit.Sulk);
            if (isDone)
                _lastDeed = player.PlayedSeconds;
            return isDone;
        }

        return false;
    }

    private static bool CatchWhatIsAskedFor(Turn turn) =>
        turn.Wishes.Has(MissionType.GetFloating) && Tapping.CatchWhatIsOfUse(turn);

    private bool Try(Habit habit, Turn turn)
    {
        try
        {
            return habit.Act(turn);
        }
        catch (Interruption interruption)
        {
            done.Interruptions.Add($"{habit.Act.Method.Name}: {interruption.Message}");
            return false;
        }
    }

    /// <summary>One that stands twice has its turn now and then, however much else there is to do.</summary>
    private static List<Habit> Habits(Visit visit) =>
    [
        new(HabitPlayer.ClaimMission),
        new(Exploring.TapLock, Rest: 3),
        new(new Raising(visit).MergeInBook),
        new(new Repairing(visit).Repair),
        new(new Shopping(visit).Buy, Rest: 120),
        new(CatchWhatIsAskedFor),
        new(Stocking.MergeBuildings),
        new(Harvesting.CallWorker, Rest: 15),
        new(Stocking.CashWhatIsRipe),
        new(Stocking.PopOrb, Rest: 15),
        new(Stocking.Unwrap, Rest: 5),
        new(Stocking.ThinOut, Rest: 10),
        new(Stocking.ClearOut),
        new(Stocking.MergeByFives),
        new(Stocking.Open),
        new(Stocking.PopOrb),
        new(Merging.FinishWhatIsWanted),
        new(Merging.OntoSleepers),
        new(Stocking.MakeRoom),
        new(Harvesting.CallWorker),
        new(Tapping.CatchWhatIsOfUse),
        new(Stocking.CashTheRest),
    ];

    /// <param name="Rest">Seconds before it is tried again.</param>
    private sealed record Habit(Func<Turn, bool> Act, float Rest = 0)
    {
        /// <summary>The rest after a try that took time and came to nothing.</summary>
        public const float Sulk = 20;

        public double Due { get; set; }
    }
}
