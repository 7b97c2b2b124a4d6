/*
 * Points a hand at an element until one of its ID is double-clicked or an NPC builds on it.
 */
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;
using OrvoGame.World.Work;

namespace OrvoGame.Guide;

/// <summary>Sends workers to a building site; needless once they are at it.</summary>
public sealed class DoubleClickElementStep(int elementId, bool getLocked)
    : ClickElementStep(elementId, getLocked, HandMotionType.DoubleClickElement)
{
    /// <summary>
    /// Asked only after the element was found, which takes a world, so the world is there.
    /// </summary>
    protected override bool IsNeedless => WorldManager.GetWorld()!.GetNpcLayer().GetNpcList().Exists(IsBuilding);

    protected override void RegisterEvent()
    {
        FinishOn<DoubleClickElementEvent>(evt => IsWanted(evt.Master));
        FinishOn<NpcBuildEvent>(evt => IsBuilding(evt.Master));
    }

    /// <summary>
    /// A worker without a contract, or whose contract is in another state, doesn't count.
    /// </summary>
    private bool IsBuilding(BaseNpc worker) =>
        worker.Work.GetContract() is { State: WorkContractState.InProgress } work && IsWanted(work.Applicant);
}
