/*
 * Running must stay the zero value: BehaviorParallelNode resets its states by clearing the array.
 */
namespace OrvoFramework.Core.BehaviorTree;

public enum BehaviorRunningState : byte
{
    Running,
    Finish,
    Error,
}
