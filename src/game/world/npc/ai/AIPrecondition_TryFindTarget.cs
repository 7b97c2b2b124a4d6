using OrvoFramework.Core.BehaviorTree;

namespace OrvoGame.World.Npc;

/// <summary>For minds that fight without an order: it has a target, or looks for one with empty hands.</summary>
public sealed class AIPrecondition_TryFindTarget : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input)
    {
        var npc = (BaseNpc)input.Params!;
        return npc.Action.IsValidTarget() || (!npc.Work.IsCarrying() && npc.Action.FindNewTarget());
    }
}
