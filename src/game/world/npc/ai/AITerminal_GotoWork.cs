namespace OrvoGame.World.Npc;

/// <summary>It sets out for its job, follows it when it moves, and begins when it is there.</summary>
internal sealed class AITerminal_GotoWork : AITerminal
{
    protected override void Begin(BaseNpc npc)
    {
        if (!npc.Work.IsWorking() && !npc.IsFsmState(FsmStateName.Move))
            npc.Work.GoToWork();
    }

    protected override bool GoOn(BaseNpc npc)
    {
        if (!npc.IsFsmState(FsmStateName.Move))
            return false;
        var place = npc.Work.GetWorkPosition();
        if (!npc.Action.IsForceMove || Vector2.Distance(place, npc.Action.TargetPos) > npc.Action.CheckRange)
            npc.Work.GoToWork();
        if (!NpcHelper.InRange(npc, place))
            return true;
        npc.Work.RunWork();
        return false;
    }
}
