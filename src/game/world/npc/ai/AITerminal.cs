using OrvoFramework.Core.BehaviorTree;

namespace OrvoGame.World.Npc;

/// <summary>Something that a worker or an enemy has made up its mind to do.</summary>
internal abstract class AITerminal : BehaviorTerminalNode
{
    protected abstract void Begin(BaseNpc npc);

    /// <summary>Right after the beginning and at every decision since; false when it is done.</summary>
    protected abstract bool GoOn(BaseNpc npc);

    protected sealed override void OnEnter(BehaviorInputData input) => Begin((BaseNpc)input.Params!);

    protected sealed override BehaviorRunningState OnExecute(BehaviorInputData input) =>
        GoOn((BaseNpc)input.Params!) ? BehaviorRunningState.Running : BehaviorRunningState.Finish;
}
