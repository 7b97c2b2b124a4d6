using OrvoFramework.Game;
using OrvoGame.UI.Home.Mission;
using OrvoGame.World.Mission;
using Tolvan.Content.Maps;

namespace Tolvan.Play.Habits;

/// <summary>
/// Plays whatever world is loaded. It looks at the map, does the first thing that one of its habits finds to do, and
/// looks again. It knows the tables, but no map.
/// </summary>
/// <param name="attempt">Each number plays a little differently.</param>
/// <param name="solution">Is followed as far as it goes.</param>
public sealed class HabitPlayer(
    TestPlayer player, int attempt = 0, Manner manner = Manner.Careful, Solution? solution = null)
{
    private const float FrameSeconds = 1f / 20;
    private const float Pause = 0.5f;
    private const float IdlePatience = 12;
    private const float BusyPatience = 90;

    /// <summary>Until then even the clumsiest has learnt what is better not tapped.</summary>
    private const float ClumsyLesson = 300;

    private static readonly HashSet<int> Nothing = [];

    private readonly Temper _temper = Temper.Of(manner);
    private readonly Follower? _follower = solution is null ? null : new Follower(solution);
    private readonly Wasting? _wasting = manner == Manner.Wasteful ? new Wasting(attempt) : null;
    private readonly Finger _finger = new(player);
    private readonly Whim _whim = new(attempt);
    private double _begin;
    private double _lastDeed;
    private double _lastProgress;
    private (int Land, int Counted, long Things) _progress;

    /// <summary>The slots of the missions that it plays for. The goal in slot 0 is put off for the others.</summary>
    public int[] Aims { get; set; } = [0, 1, 2, 3];

    /// <summary>From 1 on it is stuck: it has nothing to do, or what it does leads nowhere.</summary>
    public double Frustration => Math.Max((player.PlayedSeconds - _lastDeed) / IdlePatience, Confusion);

    /// <summary>Each step of the solution that is done, with its time.</summary>
    public IReadOnlyList<string> Diary => _follower?.Diary ?? [];

    /// <summary>The step of the solution that can't be done.</summary>
    public Step? Obstacle => _follower?.Obstacle;

    /// <summary>What a wasteful player has thrown away.</summary>
    public string? Waste => _wasting?.Name;

    private bool HoldsNothingBack => manner switch
    {
        Manner.Careful or Manner.Wasteful => Frustration >= 1,
        Manner.Clumsy => player.PlayedSeconds - _begin < ClumsyLesson,
        _ => true,
    };

    private double Confusion => (player.PlayedSeconds - _lastProgress) / BusyPatience;

    /// <summary>Of so many seconds with nothing to do.</summary>
    public static double FrustrationAfter(float seconds) => seconds / IdlePatience;

    public void PlayUntil(Func<bool> isOver)
    {
        var frameSeconds = player.FrameSeconds;
        player.FrameSeconds = FrameSeconds;
        _begin = _lastDeed = _lastProgress = player.PlayedSeconds;
        _finger.ZoomOut();
        while (!isOver())
            if (!TakeTurn())
                player.Wait(Pause);
        player.FrameSeconds = frameSeconds;
    }

    /// <summary>False when there is nothing to do at the moment.</summary>
    public bool TakeTurn()
    {
        var acts = _follower?.Act(Look(Nothing), player.PlayedSeconds) == true;
        var follows = acts || _follower is { IsHabitual: false };
        acts = acts || (!follows && Act(Look(_follower?.Left ?? Nothing)));
        if (acts || follows)
            _lastDeed = player.PlayedSeconds;
        return acts;
    }

    internal static bool ClaimMission(Turn turn) => Enumerable.Range(1, 3).Any(slot =>
        UIManager.FindUI<MissionUI>()?.FindChild($"Mission/Mission{slot}/Complete") is { IsActive: true } button
        && turn.Finger.TapButton(button));

    private bool Act(Turn turn) => _wasting?.Waste(turn) == true || _temper.Eager.Any(habit => habit(turn))
        || (!turn.Map.IsChanging && _temper.Reluctant.Any(habit => habit(turn)));

    private Turn Look(IReadOnlySet<int> left)
    {
        var map = new Glance(left);
        var open = Aims.Select(map.World.MissionSys.GetMission).OfType<MissionInfo>()
            .Where(static mission => !mission.IsDone() && mission.IsUnlock()).ToList();
        var goal = open.Count > 1 ? open.Find(static mission => mission.Index == 0) : null;
        NoteProgress(map, open.FindAll(mission => mission != goal));
        return new Turn(map, new Wishes(map, open, goal), _finger, _whim, HoldsNothingBack, Confusion >= 1);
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
