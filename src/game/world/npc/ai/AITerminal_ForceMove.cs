/*
 * Brings a unit within range of its current target position. Begin starts the walk, and GoOn
 * returns true while it is still under way and too far off.
 */
namespace OrvoGame.World.Npc;

/// <summary>It walks on until it is near enough.</summary>
internal sealed class AITerminal_ForceMove : AITerminal
{
    protected override void Begin(BaseNpc npc)
    {
        if (!npc.IsFsmState(FsmStateName.Move))
            npc.Action.MoveTo(npc.Action.TargetPos, npc.Action.CheckRange, true, true, null);
    }

    protected override bool GoOn(BaseNpc npc)
    {
        if (!npc.IsFsmState(FsmStateName.Move))
            return false;
        if (!NpcHelper.InRange(npc, npc.Action.TargetPos))
            return true;
        npc.Action.StopMove();
        // Zeroes the AI timer, so the next decision comes in the next frame.
        npc.AI.Hurry();
        return false;
    }
}
