/*
 * Lets the element's contracts drive the hand: a start hides it, an abort brings it back, and a
 * completed collection ends the step.
 */
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Work;

namespace OrvoGame.Guide;

/// <summary>Until a worker has collected from it. The hand rests while one is at it.</summary>
public sealed class CollectElementStep(int elementId, bool getLocked)
    : ClickElementStep(elementId, getLocked, HandMotionType.DoubleClickElement)
{
    protected override void RegisterEvent()
    {
        Listen<ContractStartEvent>(evt =>
        {
            if (IsWanted(evt.Contract.Applicant))
                HideHand();
        });
        Listen<ContractAbortEvent>(evt =>
        {
            if (IsWanted(evt.Contract.Applicant))
                PlayHandAnim();
        });
        // Other work completed on the element doesn't count, nor does collecting from one with
        // another ID.
        FinishOn<ContractCompleteEvent>(evt =>
            evt.Contract.ContentType == WorkContentType.Collect && IsWanted(evt.Contract.Applicant));
    }
}
