/*
 * Ticks its children in order within one tick and remembers in _childrenState which have ended, so
 * that these are neither evaluated nor ticked again in the same round. The mode decides when the
 * round ends; Finish and OnTransition then reset the states for the next one.
 */
namespace OrvoFramework.Core.BehaviorTree;

/// <summary>All children at once. A child that failed counts as finished.</summary>
public sealed class BehaviorParallelNode(string name, BehaviorNode? parent, BehaviorPrecondition? condition)
    : BehaviorNode(name, parent, condition)
{
    /// <summary>
    /// Sized for the largest child count, so a child added later has its slot. New entries are
    /// Running, the enum's zero value.
    /// </summary>
    private readonly BehaviorRunningState[] _childrenState = new BehaviorRunningState[MaxChildCount];
    private BehaviorParallelMode _mode;

    public BehaviorParallelNode SetMode(BehaviorParallelMode mode)
    {
        _mode = mode;
        return this;
    }

    protected override bool OnEvaluate(BehaviorInputData input)
    {
        // One running child that refuses makes the whole node refuse.
        for (var i = 0; i < Children.Count; i++)
            if (_childrenState[i] == BehaviorRunningState.Running && !Children[i].Evaluate(input))
                return false;
        return true;
    }

    protected override void OnTransition(BehaviorInputData input)
    {
        Reset();
        foreach (var child in Children)
            child.Transition(input);
    }

    protected override BehaviorRunningState OnTick(BehaviorInputData input)
    {
        var isRunning = false;
        for (var i = 0; i < Children.Count; i++)
        {
            if (_childrenState[i] == BehaviorRunningState.Running)
                _childrenState[i] = Children[i].Tick(input);
            // In Or mode the first ended child ends the round: if child 1 of three ends, child 2
            // isn't ticked this time.
            if (_childrenState[i] == BehaviorRunningState.Running)
                isRunning = true;
            else if (_mode == BehaviorParallelMode.Or)
                return Finish();
        }
        return isRunning ? BehaviorRunningState.Running : Finish();
    }

    private BehaviorRunningState Finish()
    {
        Reset();
        return BehaviorRunningState.Finish;
    }

    private void Reset() => Array.Clear(_childrenState);
}
