/*
 * Hands the contract it was built with to the event's handlers.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World.Work;

namespace OrvoGame.World;

public sealed class ContractCompleteEvent(WorkContract contract) : BaseEvent
{
    public WorkContract Contract { get; } = contract;
}
