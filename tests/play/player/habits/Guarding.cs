using OrvoGame.Helper;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;
using Tolvan.Content.Maps;

namespace Tolvan.Play.Habits;

/// <summary>Carries what the grumbles pick on out of their reach, which gives the workers time.</summary>
internal static class Guarding
{
    private const float SafeLead = 2;

    private static List<BaseNpc> Grumbles => Stage.Workers.FindAll(static npc => npc.IsEnemy);

    public static bool CarryAway(Turn turn)
    {
        var grumbles = Grumbles;
        if (grumbles.Count == 0 || turn.Map.Free.Count == 0)
            return false;
        var refuge = turn.Map.Free.MaxBy(tile => Lead(grumbles, tile));
        return Lead(grumbles, refuge) > SafeLead && turn.Map.Awake.Any(thing =>
            thing.IsState(ElementState.BeAttackByEnemy | ElementState.Moved)
            && Lead(grumbles, thing.Location.Position) < 1 && turn.Finger.Drag(thing, refuge));
    }

    /// <summary>To whichever end of its way the grumbles have farther to go.</summary>
    public static bool Walk(Step way, Turn turn)
    {
        var grumbles = Grumbles;
        if (grumbles.Count == 0)
            return false;
        var refuge = new[] { way.From!.Value, way.To!.Value }.Select(static end => new Vector2Int(end.X, end.Y))
            .MaxBy(end => Lead(grumbles, end));
        return turn.Map.Awake.Where(thing => thing.ElementID == way.Thing && thing.Location.Position != refuge)
            .Any(thing => Lead(grumbles, thing.Location.Position) < 1 && turn.Finger.Drag(thing, refuge));
    }

    /// <summary>How far they are from throwing at it.</summary>
    private static float Lead(List<BaseNpc> grumbles, Vector2Int tile) => grumbles.Min(grumble =>
        Vector2.Distance(grumble.Position, MatrixUtil.TileIndexToWorldPos(tile))
        - grumble.CalcFinalAttr(NpcAttrIndex.AttackRange));
}
