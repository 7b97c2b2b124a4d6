/*
 * Tells listeners that a contract is complete, and which one.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class ContractCompleteEvent(WorkContract contract) : BaseEvent
{
    public WorkContract Contract { get; } = contract;
}
