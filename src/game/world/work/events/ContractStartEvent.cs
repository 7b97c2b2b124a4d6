/*
 * Hands the contract it was built with to the event's handlers.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World.Work;

public sealed class ContractStartEvent(WorkContract contract) : BaseEvent
{
    public WorkContract Contract { get; } = contract;
}
