using OrvoGame.World.Work;

namespace OrvoGame.World.Remind;

/// <summary>Points at an element until the player sends a worker to collect from it.</summary>
public sealed class RemindCollectElementItem : RemindConsumeElementItem
{
    public RemindCollectElementItem(RemindRule rule, int[] elementList)
        : base(rule, elementList) => _events.On<ContractStartEvent>(OnContractStart);

    private void OnContractStart(ContractStartEvent message)
    {
        if (message.Contract is { ForceWork: true, Order: { ContentType: WorkContentType.Collect } order })
            EndArrowsOn(order.Applicant);
    }
}
