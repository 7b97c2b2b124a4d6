/*
 * The first call of Waste lets Choose fix what is wasted and how often, from what the isle holds
 * at that moment; later calls only work that number off. Each call removes or uses up one thing,
 * through UseUp for taps and dew and through ThrowAway for the rest. When nothing suitable is
 * awake it returns false and keeps the count, so it can go on once more has woken.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>
/// What one person wastes on one isle, as it wakes: as much as there was at first. Each seed wastes something else: in
/// one of the ways below, or all of one kind.
/// </summary>
internal sealed class Wasting(int seed)
{
    /// <summary>
    /// Also the switch between the two ways of wasting, compared with Name in Waste and Choose.
    /// </summary>
    private const string Taps = "taps and dew";

    /// <summary>
    /// Each test is asked about an id, first to see whether the isle has any such thing, then to
    /// pick what goes. The last accepts everything, because UseUp does its own picking.
    /// </summary>
    private static readonly (string Name, Func<Turn, int, bool> Takes)[] Ways =
    [
        ("what leads to the goal", static (turn, id) => turn.Wishes.IsUseful(id)),
        ("what gives it", static (turn, id) =>
            Recipes.Tapped(id).Concat(Recipes.Collected(id)).Any(turn.Wishes.IsUseful)),
        ("glims", static (_, id) => WorldHelper.IsNpc(id) || ConfigManager.Element[id]?.Kind == ElementKind.Egg),
        ("keys", static (turn, id) => Recipes.Chain(id).Any(turn.Wishes.IsKey)),
        ("dew", static (_, id) => Healing.IsDew(id)),
        (Taps, static (_, _) => true),
    ];

    /// <summary>
    /// Null until Choose has run, which makes the choice happen only once.
    /// </summary>
    private Func<Turn, int, bool>? _takes;
    private int _left;

    /// <summary>Null before the first look.</summary>
    public string? Name { get; private set; }

    public bool Waste(Turn turn)
    {
        if (_takes is null)
            Choose(turn);
        if (_left == 0 || !(Name == Taps ? UseUp(turn) : ThrowAway(turn)))
            return false;
        _left--;
        return true;
    }

    /// <summary>Under the mist, too.</summary>
    private static List<int> ListAll(Turn turn)
    {
        // ConvertAll makes a new list, so adding to it leaves Stage.Things alone.
        var (world, all) = (turn.Map.World, Stage.Things.ConvertAll(static thing => thing.ElementID));
        all.AddRange(Stage.Workers.Select(static npc => npc.NpcID));
        foreach (var tile in world.Tiles)
            if (world.IsFogPosition(tile) && world.GetMapData().ElementData.At(tile) is > 0 and var id)
                all.Add(id);
        return all;
    }

    /// <summary>
    /// Tries one awake thing after another until a tap lands, as long as a tile is free.
    /// </summary>
    private static bool UseUp(Turn turn) => turn.Map.Free.Count > 0 && turn.Map.Awake.Exists(thing =>
        (Tapping.Gives(thing) || Healing.IsDew(thing.ElementID)) && Tapping.Use(turn, thing));

    private void Choose(Turn turn)
    {
        var all = ListAll(turn);
        // Sorted, so that the same seed and the same things give the same choice, however they
        // were listed.
        var kinds = all.Distinct().Order().Select(static kind =>
            (Name: WorldHelper.GetElementOrNpcName(kind), Takes: new Func<Turn, int, bool>((_, id) => id == kind)));
        // Ways that match nothing here are dropped, but taps stay, so there is at least one choice
        // to divide by. With 25 choices seed 27 takes index 2; the seed must not be negative.
        var choices = Ways.Concat(kinds)
            .Where(way => way.Name == Taps || all.Exists(id => way.Takes(turn, id))).ToArray();
        (Name, _takes) = choices[seed % choices.Length];
        // A thing counts for its remaining clicks, but at least once: 3, 0 and 1 make 5.
        _left = Name == Taps
            ? Stage.Things.Sum(static thing => Math.Max(thing.Info.ClickRemain, 1))
            : all.Count(id => _takes(turn, id));
    }

    /// <summary>What the bin does; it can't be opened for what a tap uses up.</summary>
    private bool ThrowAway(Turn turn)
    {
        // Things on the land go before workers, and enemies are passed over.
        if (turn.Map.Awake.Find(thing => thing.IsState(ElementState.Moved) && _takes!(turn, thing.ElementID))
            is { } thing)
            thing.PopSelf();
        else if (Stage.Workers.Find(npc => !npc.IsEnemy && _takes!(turn, npc.NpcID)) is { } glim)
            glim.PopSelf();
        else
            return false;
        turn.Finger.Ponder();
        return true;
    }
}
