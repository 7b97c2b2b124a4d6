using OrvoFramework.Core.Event;

namespace OrvoGame.World.Work;

/// <summary>A fight is never done with: it is called off when the target leaves the world.</summary>
internal sealed class WorkAttackContent(WorkOrder order) : WorkBaseContent(order)
{
    public override void Perform(WorkContract contract) =>
        EventManager.SendGuarded(new NpcAttackEvent(contract.Worker, contract.Applicant, contract.ForceWork));
}
