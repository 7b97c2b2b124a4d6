using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>The slips of one clumsy person on one isle.</summary>
internal sealed class Fumbling
{
    private const float SlipsOfTheHand = 0.06f;
    private const float HastyTaps = 0.1f;
    private const float SlipsIntoTheBin = 0.03f;
    private const int MostThrownAway = 3;
    private const int MostEarlyTaps = 10;
    private const int Crowded = 3;
    private const float Certainty = 0.3f;

    private readonly HashSet<int> _thrownAway = [];
    private int _earlyTaps;

    /// <summary>What lies there has to make way.</summary>
    public bool DropAstray(Turn turn) => turn.Whim.Happens(SlipsOfTheHand)
        && turn.Whim.Shuffle(Movable(turn)).Take(1).Any(thing =>
            turn.Whim.Shuffle(turn.Map.Land).Take(1).Any(tile => turn.Finger.Drag(thing, tile)));

    /// <summary>What would have been worth more later.</summary>
    public bool TapTooEarly(Turn turn)
    {
        if (_earlyTaps == MostEarlyTaps || !turn.Whim.Happens(HastyTaps)
            || turn.Whim.Shuffle(turn.Map.Awake.Where(Tempts)).FirstOrDefault() is not { } thing)
            return false;
        _earlyTaps++;
        return Tapping.Use(turn, thing);
    }

    /// <summary>A few things an isle, of each kind one. Asked whether he is sure, he mostly isn't.</summary>
    public bool ThrowAway(Turn turn) => _thrownAway.Count < MostThrownAway && turn.Whim.Happens(SlipsIntoTheBin)
        && turn.Whim.Shuffle(Movable(turn)).Take(1).Any(thing => _thrownAway.Add(thing.ElementID)
            && Tidying.Sell(turn, thing, isSure: turn.Whim.Happens(Certainty)));

    /// <summary>Whatever there is most of, but rather not what the goal asks for.</summary>
    public bool MakeRoom(Turn turn) => turn.Map.Free.Count <= (turn.IsLost ? Crowded : 0) && Movable(turn)
        .GroupBy(static thing => thing.ElementID)
        .OrderBy(kind => turn.Wishes.IsUseful(kind.Key)).ThenByDescending(static kind => kind.Count())
        .Any(kind => Tidying.Sell(turn, kind.First()));

    private static bool Tempts(ElementMainEntity thing) =>
        Tapping.IsTreasure(thing) || Tapping.Gives(thing) || Healing.IsDew(thing.ElementID);

    /// <summary>Without those that open a window of their own when tapped.</summary>
    private static IEnumerable<ElementMainEntity> Movable(Turn turn) =>
        turn.Map.Awake.Where(static thing => thing.IsState(ElementState.Moved) && thing is not ElementBuildEntity);
}
