namespace OrvoFramework.Core.BehaviorTree;

/// <summary>Stays with its child as long as that one may run.</summary>
public sealed class BehaviorNonePrioritySelectorNode(
    string name,
    BehaviorNode? parent,
    BehaviorPrecondition? condition) : BehaviorPrioritySelectorNode(name, parent, condition)
{
    protected override bool OnEvaluate(BehaviorInputData input) =>
        (IsValidIndex(CurrentSelectIndex) && Children[CurrentSelectIndex].Evaluate(input)) || base.OnEvaluate(input);
}
