using OrvoFramework.Core.Event;

namespace OrvoGame.World.Work;

public sealed class OrderCompleteEvent(WorkOrder order) : BaseEvent
{
    public WorkOrder Order { get; } = order;
}
