/*
 * Keeps its place in _currentSelectIndex between ticks, where InvalidIndex means not started and
 * is read as 0. Only the child at that place is evaluated, ticked or interrupted.
 */
namespace OrvoFramework.Core.BehaviorTree;

/// <summary>One child after another, each from the tick after its forerunner finished.</summary>
public sealed class BehaviorSequenceNode(string name, BehaviorNode? parent, BehaviorPrecondition? condition)
    : BehaviorNode(name, parent, condition)
{
    private int _currentSelectIndex = InvalidIndex;

    protected override bool OnEvaluate(BehaviorInputData input)
    {
        var index = Math.Max(_currentSelectIndex, 0);
        // An empty sequence refuses here, which keeps the index in OnTick within the list.
        return IsValidIndex(index) && Children[index].Evaluate(input);
    }

    protected override void OnTransition(BehaviorInputData input)
    {
        if (IsValidIndex(_currentSelectIndex))
            Children[_currentSelectIndex].Transition(input);
        _currentSelectIndex = InvalidIndex;
    }

    protected override BehaviorRunningState OnTick(BehaviorInputData input)
    {
        _currentSelectIndex = Math.Max(_currentSelectIndex, 0);
        var state = Children[_currentSelectIndex].Tick(input);
        // Of three children, the first two to finish give Running and the last gives Finish. An
        // error at any place ends the sequence and resets it.
        if (state == BehaviorRunningState.Finish && IsValidIndex(_currentSelectIndex + 1))
        {
            _currentSelectIndex++;
            return BehaviorRunningState.Running;
        }
        if (state != BehaviorRunningState.Running)
            _currentSelectIndex = InvalidIndex;
        return state;
    }
}
