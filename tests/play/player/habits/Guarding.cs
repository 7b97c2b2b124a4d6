using OrvoGame.Helper;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Habits;

/// <summary>Carries what the grumbles pick on out of their reach, which gives the workers time.</summary>
internal static class Guarding
{
    public static bool CarryAway(Turn turn)
    {
        var grumbles = Stage.Workers.FindAll(static npc => npc.IsEnemy);
        if (grumbles.Count == 0 || turn.Map.Free.Count == 0)
            return false;
        var refuge = turn.Map.Free.MaxBy(Lead);
        return Lead(refuge) > 2 && turn.Map.Awake.Any(thing =>
            thing.IsState(ElementState.BeAttackByEnemy | ElementState.Moved)
            && Lead(thing.Location.Position) < 1 && turn.Finger.Drag(thing, refuge));

        float Lead(Vector2Int tile) => grumbles.Min(grumble =>
            Vector2.Distance(grumble.Position, MatrixUtil.TileIndexToWorldPos(tile))
            - grumble.CalcFinalAttr(NpcAttrIndex.AttackRange));
    }
}
