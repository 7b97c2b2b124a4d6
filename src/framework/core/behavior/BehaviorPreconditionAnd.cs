/*
 * Asks right only after left said yes, so left can guard it.
 */
namespace OrvoFramework.Core.BehaviorTree;

public sealed class BehaviorPreconditionAnd(BehaviorPrecondition left, BehaviorPrecondition right)
    : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) =>
        left.ExternalCondition(input) && right.ExternalCondition(input);
}
