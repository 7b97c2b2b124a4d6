/*
 * Hands the order it was built with to the event's handlers.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World.Work;

namespace OrvoGame.World;

public sealed class OrderCompleteEvent(WorkOrder order) : BaseEvent
{
    public WorkOrder Order { get; } = order;
}
