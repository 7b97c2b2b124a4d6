/*
 * Keeps a worker idle for 5 seconds the first time and 1.5 to 5 after that, counted down once per
 * decision.
 */
namespace OrvoGame.World.Npc;

/// <summary>It stands about: longest the first time.</summary>
internal sealed class AITerminal_Daze : AITerminal
{
    private const float Shortest = 1.5f;
    private const float Longest = 5;

    private bool _isFirstDaze = true;
    private float _dazeTime;

    protected override void Begin(BaseNpc npc)
    {
        npc.Actor.ChangeToIdleState();
        _dazeTime = _isFirstDaze ? Longest : Host.Random.Range(Shortest, Longest);
        _isFirstDaze = false;
    }

    protected override bool GoOn(BaseNpc npc)
    {
        // Clearing NeedDaze also fails this branch's condition in AIFactory, so later branches get
        // their turn.
        _dazeTime -= Configure.Npc.NpcAIInterval;
        npc.Work.NeedDaze = _dazeTime > 0;
        return npc.Work.NeedDaze;
    }
}
