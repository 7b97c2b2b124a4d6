namespace OrvoFramework.Core.BehaviorTree;

/// <summary>A piece of work: entered, executed every tick until it ends, then left, also when interrupted.</summary>
public class BehaviorTerminalNode() : BehaviorNode("", null, null)
{
    private bool _isEntered;

    protected virtual void OnEnter(BehaviorInputData input)
    {
    }

    protected virtual BehaviorRunningState OnExecute(BehaviorInputData input) => BehaviorRunningState.Finish;

    /// <summary>The state is an error when the node was interrupted.</summary>
    protected virtual void OnExit(BehaviorInputData input, BehaviorRunningState exitState)
    {
    }

    protected override void OnTransition(BehaviorInputData input) => Leave(input, BehaviorRunningState.Error);

    protected override BehaviorRunningState OnTick(BehaviorInputData input)
    {
        if (!_isEntered)
        {
            OnEnter(input);
            _isEntered = true;
        }
        SetActiveNode(this);
        var state = OnExecute(input);
        if (state != BehaviorRunningState.Running)
            Leave(input, state);
        return state;
    }

    private void Leave(BehaviorInputData input, BehaviorRunningState state)
    {
        if (_isEntered)
            OnExit(input, state);
        _isEntered = false;
        SetActiveNode(null);
    }
}
