/*
 * Leaves the decision to the node's OnEvaluate, as a null condition does.
 */
namespace OrvoFramework.Core.BehaviorTree;

public sealed class BehaviorPreconditionTrue : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) => true;
}
