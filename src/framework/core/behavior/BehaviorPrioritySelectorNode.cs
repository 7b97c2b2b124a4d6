/*
 * Splits choosing from running: OnEvaluate stores its choice in CurrentSelectIndex, and the OnTick
 * that follows compares it with _previousSelectIndex, the child at work. If they differ, the old
 * child is interrupted before the new one is ticked.
 */
namespace OrvoFramework.Core.BehaviorTree;

/// <summary>Runs the first child that may run. One that comes before the running child interrupts it.</summary>
public class BehaviorPrioritySelectorNode(string name, BehaviorNode? parent, BehaviorPrecondition? condition)
    : BehaviorNode(name, parent, condition)
{
    private int _previousSelectIndex = InvalidIndex;

    protected int CurrentSelectIndex { get; private set; } = InvalidIndex;

    protected override bool OnEvaluate(BehaviorInputData input)
    {
        // The property itself is the loop variable, so a hit leaves the chosen index in it for
        // OnTick.
        for (CurrentSelectIndex = 0; CurrentSelectIndex < Children.Count; CurrentSelectIndex++)
            if (Children[CurrentSelectIndex].Evaluate(input))
                return true;
        CurrentSelectIndex = 0;
        return false;
    }

    protected override void OnTransition(BehaviorInputData input)
    {
        if (IsValidIndex(_previousSelectIndex))
            Children[_previousSelectIndex].Transition(input);
        _previousSelectIndex = InvalidIndex;
    }

    protected override BehaviorRunningState OnTick(BehaviorInputData input)
    {
        if (IsValidIndex(CurrentSelectIndex) && CurrentSelectIndex != _previousSelectIndex)
        {
            // Must run before the assignment, because it interrupts the child at the old index and
            // then clears that index. With child 2 at work and child 0 chosen, 2 is interrupted
            // and 0 ticked in the same call.
            OnTransition(input);
            _previousSelectIndex = CurrentSelectIndex;
        }
        if (!IsValidIndex(_previousSelectIndex))
            return BehaviorRunningState.Finish;

        var state = Children[_previousSelectIndex].Tick(input);
        if (state == BehaviorRunningState.Finish)
            _previousSelectIndex = InvalidIndex;
        return state;
    }
}
