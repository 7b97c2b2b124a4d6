/*
 * Refuses any input, so a node with this condition never evaluates to true.
 */
namespace OrvoFramework.Core.BehaviorTree;

public sealed class BehaviorPreconditionFalse : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) => false;
}
