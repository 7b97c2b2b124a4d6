/*
 * Turns the answer of left around, asking it afresh on each call.
 */
namespace OrvoFramework.Core.BehaviorTree;

public sealed class BehaviorPreconditionNot(BehaviorPrecondition left) : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) => !left.ExternalCondition(input);
}
