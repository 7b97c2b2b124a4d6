namespace OrvoFramework.Core.BehaviorTree;

/// <summary>Whether a node may run at all.</summary>
public abstract class BehaviorPrecondition
{
    public abstract bool ExternalCondition(BehaviorInputData input);
}
