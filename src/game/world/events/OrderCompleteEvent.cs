/*
 * Tells listeners that a work order is complete, and which.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class OrderCompleteEvent(WorkOrder order) : BaseEvent
{
    public WorkOrder Order { get; } = order;
}
