namespace OrvoFramework.Core.BehaviorTree;

/// <summary>Whether a node may run at all.</summary>
public abstract class BehaviorPrecondition
{
    public abstract bool ExternalCondition(BehaviorInputData input);
}

public sealed class BehaviorPreconditionTrue : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) => true;
}

public sealed class BehaviorPreconditionFalse : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) => false;
}

public sealed class BehaviorPreconditionNot(BehaviorPrecondition left) : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) => !left.ExternalCondition(input);
}

public sealed class BehaviorPreconditionAnd(BehaviorPrecondition left, BehaviorPrecondition right) : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) =>
        left.ExternalCondition(input) && right.ExternalCondition(input);
}

public sealed class BehaviorPreconditionOr(BehaviorPrecondition left, BehaviorPrecondition right) : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) =>
        left.ExternalCondition(input) || right.ExternalCondition(input);
}

public sealed class BehaviorPreconditionXor(BehaviorPrecondition left, BehaviorPrecondition right) : BehaviorPrecondition
{
    public override bool ExternalCondition(BehaviorInputData input) =>
        left.ExternalCondition(input) ^ right.ExternalCondition(input);
}
