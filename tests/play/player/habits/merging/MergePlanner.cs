using OrvoGame.Helper;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Habits;

/// <summary>
/// Finds ways to merge one kind of thing. A piece that is put beside two others merges at once, so a five is built as
/// ones and pairs around a gap, the hub. Others may pass for its kind: then the last piece decides what comes of it.
/// </summary>
internal sealed class MergePlanner(Turn turn, int id)
{
    private const float TilesOfADrag = 5;

    private readonly Pattern _pattern = PatternOf(turn, id);
    private readonly Pattern _results = PatternOf(turn, Recipes.Next(id));

    /// <summary>The best merge of at least so many.</summary>
    public MergePlan? Find(int count, bool mustWake) => Plans(count)
        .Where(plan => plan.Count >= count && (plan.Woken > 0 || !mustWake) && !EndsTooEarly(plan))
        .MaxBy(Worth);

    /// <summary>With as few above the wanted number as can be, and then by the fewest drags.</summary>
    public MergePlan? FindSimplest(int count, Vector2Int? at = null) => Plans(count, at)
        .Where(plan => plan.Count >= count)
        .MinBy(static plan => (plan.Count, plan.Drags.Count));

    /// <summary>The same, but rather one that neither merges on nor pushes anything aside.</summary>
    public MergePlan? FindCalmest(int count, Vector2Int? at) => Plans(count, at)
        .Where(plan => plan.Count >= count)
        .MinBy(plan => (
            plan.Count, Combo(plan) >= 3, plan.Drags.Exists(drag => IsTaken(drag.To)), plan.Drags.Count));

    /// <summary>A drag that takes one of too many out of the group.</summary>
    public (ElementMainEntity Piece, Vector2Int To)? FindThinning(MergePlan plan)
    {
        var rest = _pattern.Without(plan.Drags[^1].Piece);
        var group = rest.GroupAt(plan.Hub);
        foreach (var (piece, at) in group.Where(static member => CanMove(member.Piece)))
        {
            if (rest.Without(piece).GroupAt(plan.Hub).Count != group.Count - 1)
                continue;
            foreach (var tile in turn.Map.Free.OrderBy(tile => Vector2.Distance(tile, at)))
                if (_pattern.GroupAt(tile).Count == 0 && Vector2.Distance(tile, plan.Hub) > _pattern.Size.X
                    && turn.Map.Takes(tile, _pattern.Size))
                    return (piece, tile);
        }

        return null;
    }

    /// <summary>The key to a seal stays out of it.</summary>
    private static Pattern PatternOf(Turn turn, int id)
    {
        var things = Recipes.Alike(turn.Map, id);
        var pattern = Pattern.Of(things);
        return turn.Wishes.IsKey(id) && !turn.IsStuck
            ? pattern.Without(things.Where(CanMove).MinBy(key => pattern.GroupAt(key.Location.Position).Count))
            : pattern;
    }

    private IEnumerable<MergePlan> Plans(int count, Vector2Int? at = null)
    {
        var hubs = at is { } hub ? [hub] : Hubs();
        return hubs.Where(hub => turn.Map.Takes(hub, _pattern.Size))
            .SelectMany(hub => Drops(hub).Append(Build(hub, count) ?? Stack(hub, count))).OfType<MergePlan>();
    }

    /// <summary>Near the pieces, unless each of them lies on an islet of its own.</summary>
    private IEnumerable<Vector2Int> Hubs()
    {
        var beside = _pattern.Pieces.SelectMany(piece => _pattern.Beside(piece.At)).Distinct().ToArray();
        return Array.Exists(beside, turn.Map.Land.Contains)
            ? beside.Union(_pattern.Pieces.Select(static piece => piece.At))
            : turn.Map.Free;
    }

    private bool IsMeant(ElementMainEntity piece) => Recipes.KinOf(piece.ElementID) == Recipes.KinOf(id);

    private static bool CanMove(ElementMainEntity piece) => piece.IsState(ElementState.Moved);

    private static MergePlan Close(
        Pattern pattern, List<(ElementMainEntity, Vector2Int)> drags, ElementMainEntity last, Vector2Int hub)
    {
        var group = pattern.Without(last).GroupAt(hub);
        return new MergePlan(
            [.. drags, (last, hub)], group.Count + 1, group.Count(static member => !member.Piece.IsUnlocked));
    }

    /// <summary>
    /// Who may be fetched to the hub, look-alikes first: on a small isle the loneliest, in the wide camp the nearest.
    /// </summary>
    private IEnumerable<ElementMainEntity> Outsiders(Pattern pattern, Vector2Int hub) => pattern.Pieces
        .Except(pattern.GroupAt(hub))
        .Where(static other => CanMove(other.Piece))
        .OrderBy(other => IsMeant(other.Piece))
        .ThenBy(other => Vector2.DistanceSquared(other.At, hub) * (WorldHelper.IsCampWorld() ? 1 : -1))
        .Select(static other => other.Piece);

    /// <summary>Merges by a single drag.</summary>
    private IEnumerable<MergePlan?> Drops(Vector2Int hub) => _pattern.GroupAt(hub)
        .Select(static member => member.Piece).Where(CanMove).Where(IsMeant)
        .Concat(Outsiders(_pattern, hub).Where(IsMeant).Take(1))
        .Select(piece => Close(_pattern, [], piece, hub));

    private MergePlan? Build(Vector2Int hub, int count)
    {
        var drags = new List<(ElementMainEntity, Vector2Int)>();
        var inTheWay = _pattern.Under(hub);
        var pattern = _pattern.Without(inTheWay);
        if (pattern.Under(hub) is not null)
            return null;
        while ((inTheWay ?? Outsiders(pattern, hub).FirstOrDefault()) is { } piece)
        {
            inTheWay = null;
            if (pattern.GroupAt(hub).Count + 1 >= count)
                return (IsMeant(piece) ? piece : Outsiders(pattern, hub).FirstOrDefault(IsMeant)) is { } last
                    ? Close(pattern, drags, last, hub)
                    : null;
            if (FindSpot(pattern.Without(piece), piece, hub, count) is not { } spot)
                return null;
            drags.Add((piece, spot));
            pattern = pattern.With(piece, spot);
        }

        return pattern.GroupAt(hub).Select(static member => member.Piece)
            .Where(piece => CanMove(piece) && IsMeant(piece) && !drags.Exists(drag => drag.Item1 == piece))
            .Select(piece => Close(pattern, drags, piece, hub)).FirstOrDefault(plan => plan.Count >= count);
    }

    /// <summary>Two tiles are enough for three: one beside a lone piece, and the last on top of it.</summary>
    private MergePlan? Stack(Vector2Int hub, int count) =>
        count == 3 && _pattern.Under(hub) is not null && _pattern.GroupAt(hub).Count == 1
        && Outsiders(_pattern, hub).Take(2).ToArray() is [var beside, var last]
        && FindSpot(_pattern.Without(beside), beside, hub, count) is { } spot
            ? Close(_pattern.With(beside, spot), [(beside, spot)], last, hub)
            : null;

    /// <summary>Joined to the hub, but beside one piece at most.</summary>
    private Vector2Int? FindSpot(Pattern pattern, ElementMainEntity piece, Vector2Int hub, int count) => pattern
        .GroupAt(hub).Select(static member => member.At).Prepend(hub).SelectMany(pattern.Beside)
        .Where(spot => !pattern.Overlap(spot, hub) && turn.Map.Takes(spot, pattern.Size)
            && pattern.Under(spot) is null && pattern.GroupAt(spot).Count <= 1)
        .Cast<Vector2Int?>()
        .MaxBy(spot =>
        {
            var group = pattern.With(piece, spot!.Value).GroupAt(hub);
            var sleepers = group.Count(static member => !member.Piece.IsUnlocked);
            return (group.Count < count ? 2 * (group.Count + sleepers) : 0) - (IsTaken(spot.Value) ? 1 : 0);
        });

    private bool IsTaken(Vector2Int tile) => Stage.IdAt(tile) != 0 && _pattern.Under(tile) is null;

    /// <summary>Only the camp is so wide that a long way costs time.</summary>
    private static float Effort(MergePlan plan) => !WorldHelper.IsCampWorld() ? 0
        : plan.Drags.Sum(static drag => Vector2.Distance(drag.Piece.Location.Position, drag.To)) / TilesOfADrag;

    /// <summary>A result that lands beside two of its kind merges on by itself.</summary>
    private int Combo(MergePlan plan) => _results.GroupAt(plan.Hub).Count + 1;

    private bool EndsTooEarly(MergePlan plan) => !turn.Wishes.IsLastStar(id, plan.Count)
        && (turn.Wishes.EndsTooEarly(Recipes.Next(id), plan.Results)
            || turn.Wishes.EndsTooEarly(Recipes.Next(Recipes.Next(id)), MergePlan.Yield(Combo(plan))));

    private float Worth(MergePlan plan) => 4 * plan.Woken - 8 * plan.Waste - plan.Drags.Count
        - 1.5f * plan.Drags.Count(drag => IsTaken(drag.To)) - Effort(plan)
        + ComboWorth(Combo(plan)) + turn.Whim.Sway(3);

    /// <summary>A combo leaves an orb, but one of three or four spoils a five.</summary>
    private int ComboWorth(int count) =>
        count < 3 ? 0
        : turn.Wishes.Has(MissionType.OpenLootOrb) ? 12
        : count == 5 ? 2
        : -6;
}
