/*
 * Repeats its first child and reports Running between rounds. OnEvaluate lets a tick through while
 * rounds are left and the child agrees, OnTick counts finished rounds, and OnTransition interrupts
 * the child and starts the count anew.
 */
namespace OrvoFramework.Core.BehaviorTree;

/// <summary>Runs its one child again and again; without a count for ever.</summary>
public sealed class BehaviorLoopNode(
    string name,
    BehaviorNode? parent,
    BehaviorPrecondition? condition,
    int loopCount = BehaviorLoopNode.Endless) : BehaviorNode(name, parent, condition)
{
    private const int Endless = -1;

    private int _currentCount;

    protected override bool OnEvaluate(BehaviorInputData input) =>
        Children.Count > 0 && (loopCount == Endless || _currentCount < loopCount) && Children[0].Evaluate(input);

    protected override void OnTransition(BehaviorInputData input)
    {
        if (Children.Count > 0)
            Children[0].Transition(input);
        _currentCount = 0;
    }

    protected override BehaviorRunningState OnTick(BehaviorInputData input)
    {
        if (Children.Count == 0)
        {
            _currentCount = 0;
            return BehaviorRunningState.Finish;
        }

        var state = Children[0].Tick(input);
        // An error ends the loop at once and isn't counted. An endless loop turns a finished round
        // into Running.
        if (state != BehaviorRunningState.Finish || loopCount == Endless)
            return state == BehaviorRunningState.Error ? state : BehaviorRunningState.Running;
        _currentCount++;
        // With loopCount 3, the first two finished rounds give Running and the third gives Finish.
        return _currentCount < loopCount ? BehaviorRunningState.Running : BehaviorRunningState.Finish;
    }
}
