namespace OrvoFramework.Core.BehaviorTree;

/// <summary>Whether one finished child or only all of them finish a parallel node.</summary>
public enum BehaviorParallelMode : byte
{
    Or,
    And,
}
