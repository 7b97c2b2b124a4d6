/*
 * Answers yes-or-no questions about a worker from its job and movement state, without changing
 * either, and turns them into one label. Most job checks pair IsOnWay, for walking there, with
 * IsAtWork, for doing it. GetNpcStates asks them in a fixed order and takes the first that holds.
 */
using OrvoGame.World.Work;

namespace OrvoGame.World.Npc;

// For the developer tools: what a worker is doing. Several can hold at once.
public static partial class NpcHelper
{
    /// <summary>
    /// Being indoors rules this out even in the Idle state, so that GetNpcStates can go on to the
    /// later checks.
    /// </summary>
    public static bool CheckIdle(BaseNpc npc) => npc.IsFsmState(FsmStateName.Idle) && !npc.Work.IsIndoors();

    /// <summary>
    /// Walking without a job; one that carries something is left to CheckCarry.
    /// </summary>
    public static bool CheckWandering(BaseNpc npc) => IsOnWay(npc, WorkContentType.None) && !CheckCarry(npc);

    public static bool CheckCarry(BaseNpc npc) => npc.Work.IsCarrying();

    public static bool CheckReadyToSleep(BaseNpc npc) => npc.Work.IsTired() && !CheckSleeping(npc);

    public static bool CheckSleeping(BaseNpc npc) => npc.Work.IsSleeping;

    public static bool CheckCollecting(BaseNpc npc) => IsAtWork(npc, WorkContentType.Collect);

    public static bool CheckReadyToCollect(BaseNpc npc) => IsOnWay(npc, WorkContentType.Collect);

    /// <summary>
    /// Needs no walking, unlike the other checks for a job ahead: having the rest job and not
    /// resting yet is enough.
    /// </summary>
    public static bool CheckReadyToRest(BaseNpc npc) =>
        npc.Work.GetContentType() == WorkContentType.Rest && !CheckResting(npc);

    public static bool CheckResting(BaseNpc npc) => npc.Work.IsResting;

    public static bool CheckBuilding(BaseNpc npc) => IsAtWork(npc, WorkContentType.Build);

    public static bool CheckReadyToBuild(BaseNpc npc) => IsOnWay(npc, WorkContentType.Build);

    public static bool CheckAttacking(BaseNpc npc) => IsAtWork(npc, WorkContentType.Attack);

    public static bool CheckReadyToAttack(BaseNpc npc) => IsOnWay(npc, WorkContentType.Attack);

    /// <summary>
    /// The order decides when several hold: a tired worker walking to collect, with nothing in
    /// hand, is "Ready to Sleep", not "Ready to Collect". Empty when none holds.
    /// </summary>
    public static string GetNpcStates(BaseNpc npc) =>
        CheckIdle(npc) ? "Idle"
        : CheckWandering(npc) ? "Wandering"
        : CheckCarry(npc) ? "carry"
        : CheckReadyToSleep(npc) ? "Ready to Sleep"
        : CheckSleeping(npc) ? "Sleeping"
        : CheckCollecting(npc) ? "Collecting"
        : CheckReadyToCollect(npc) ? "Ready to Collect"
        : CheckReadyToRest(npc) ? "Ready to Rest"
        : CheckResting(npc) ? "Resting"
        : CheckBuilding(npc) ? "Building"
        : CheckReadyToBuild(npc) ? "Ready to Build"
        : CheckAttacking(npc) ? "Attacking"
        : CheckReadyToAttack(npc) ? "Ready to Attack"
        : "";

    private static bool IsAtWork(BaseNpc npc, WorkContentType job) =>
        npc.Work.GetContentType() == job && npc.Work.IsWorking();

    /// <summary>
    /// The job is assigned before arrival, so the Move state tells the way there from the work
    /// itself.
    /// </summary>
    private static bool IsOnWay(BaseNpc npc, WorkContentType job) =>
        npc.Work.GetContentType() == job && npc.IsFsmState(FsmStateName.Move);
}
