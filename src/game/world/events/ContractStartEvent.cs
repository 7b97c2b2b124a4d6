/*
 * Tells listeners that a contract has started, and which one.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class ContractStartEvent(WorkContract contract) : BaseEvent
{
    public WorkContract Contract { get; } = contract;
}
