using OrvoFramework.Game;
using OrvoGame.UI.Home.Mission;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Habits;

/// <summary>
/// Plays whatever world is loaded. It looks at the map, does the first thing that one of its habits finds to do, and
/// looks again. It knows the tables, but no map.
/// </summary>
/// <param name="attempt">Each number plays a little differently.</param>
public sealed class HabitPlayer(TestPlayer player, int attempt = 0)
{
    private const float FrameSeconds = 1f / 20;
    private const float Pause = 0.5f;
    private const float IdlePatience = 12;
    private const float BusyPatience = 90;

    /// <summary>Nothing is lost by these.</summary>
    private static readonly Func<Turn, bool>[] Eager =
    [
        ClaimMission, Guarding.CarryAway, Exploring.TapLock, Exploring.BringKey, Merging.FinishWhatIsWanted,
        Tapping.CollectWhatIsAskedFor, Tapping.CollectEventPoints, Healing.UseGreatDew, Merging.ByFives,
        Working.CallWorker, Tapping.Open, Tapping.PopOrb, Tapping.CatchFloating,
    ];

    /// <summary>These wait until the map has settled, which may bring something better.</summary>
    private static readonly Func<Turn, bool>[] Reluctant =
    [
        Healing.UseDew, Merging.OntoSleepers, Merging.ByFivesWithoutReserve, Tidying.Collect, Merging.ByThrees,
        Tidying.Sell,
    ];

    private readonly Finger _finger = new(player);
    private readonly Whim _whim = new(attempt);
    private double _lastDeed;
    private double _lastProgress;
    private (int Land, int Counted, long Things) _progress;

    /// <summary>The slots of the missions that it plays for. The goal in slot 0 is put off for the others.</summary>
    public int[] Aims { get; set; } = [0, 1, 2, 3];

    /// <summary>From 1 on it is stuck: it has nothing to do, or what it does leads nowhere.</summary>
    public double Frustration => Math.Max(
        (player.PlayedSeconds - _lastDeed) / IdlePatience, (player.PlayedSeconds - _lastProgress) / BusyPatience);

    public void PlayUntil(Func<bool> isOver)
    {
        var frameSeconds = player.FrameSeconds;
        player.FrameSeconds = FrameSeconds;
        _lastDeed = _lastProgress = player.PlayedSeconds;
        _finger.ZoomOut();
        while (!isOver())
            if (!TakeTurn())
                player.Wait(Pause);
        player.FrameSeconds = frameSeconds;
    }

    /// <summary>False when there is nothing to do at the moment.</summary>
    public bool TakeTurn()
    {
        if (!Act())
            return false;
        _lastDeed = player.PlayedSeconds;
        return true;
    }

    internal static bool ClaimMission(Turn turn) => Enumerable.Range(1, 3).Any(slot =>
        UIManager.FindUI<MissionUI>()?.FindChild($"Mission/Mission{slot}/Complete") is { IsActive: true } button
        && turn.Finger.TapButton(button));

    private bool Act()
    {
        var map = new Glance();
        var open = Aims.Select(map.World.MissionSys.GetMission).OfType<MissionInfo>()
            .Where(static mission => !mission.IsDone() && mission.IsUnlock()).ToList();
        var goal = open.Count > 1 ? open.Find(static mission => mission.Index == 0) : null;
        NoteProgress(map, open.FindAll(mission => mission != goal));
        var turn = new Turn(map, new Wishes(map, open, goal), _finger, _whim, Frustration >= 1);
        return Eager.Any(habit => habit(turn)) || (!map.IsChanging && Reluctant.Any(habit => habit(turn)));
    }

    private void NoteProgress(Glance map, List<MissionInfo> missions)
    {
        var useful = map.Awake.Select(static thing => thing.ElementID).Where(new Wishes(map, missions, null).IsUseful);
        var counted = missions.Sum(static mission => mission.CollectCurCount);
        var progress = (map.Land.Count, counted, useful.Sum(static id => (long)id));
        if (progress != _progress)
            (_progress, _lastProgress) = (progress, player.PlayedSeconds);
    }
}
