/*
 * Asks right only after left said no, so put the cheaper condition first.
 */
namespace OrvoFramework.Core.BehaviorTree;

public sealed class BehaviorPreconditionOr(BehaviorPrecondition left, BehaviorPrecondition right)
    : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) =>
        left.ExternalCondition(input) || right.ExternalCondition(input);
}
