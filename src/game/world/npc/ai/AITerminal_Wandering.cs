/*
 * Sends an idle unit on a stroll without haste. The same callback runs when it arrives and when no
 * place is found, and trades the wish to wander for a daze.
 */
namespace OrvoGame.World.Npc;

/// <summary>It strolls to some place in the camp; where there is none, it stays.</summary>
internal sealed class AITerminal_Wandering : AITerminal
{
    private Action? _arrive;

    protected override void Begin(BaseNpc npc)
    {
        if (!npc.IsFsmState(FsmStateName.Idle))
            return;
        // Built at the first stroll and reused for later ones.
        _arrive ??= Arrival(npc.Work);
        if (NpcHelper.FindWanderingPos() is not { } place)
        {
            _arrive();
            return;
        }
        npc.Action.MoveTo(place, npc.CalcFinalAttr(NpcAttrIndex.Radius), false, false, _arrive);
        NpcHelper.ShowNpcTalk(npc, Configure.Npc.TalkType.Wandering);
    }

    protected override bool GoOn(BaseNpc npc) => npc.IsFsmState(FsmStateName.Move);

    private static Action Arrival(NpcWorkModule work) => () => (work.NeedDaze, work.NeedWandering) = (true, false);
}
