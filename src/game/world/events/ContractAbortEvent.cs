/*
 * Tells listeners that a contract was aborted, and which one.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class ContractAbortEvent(WorkContract contract) : BaseEvent
{
    public WorkContract Contract { get; } = contract;
}
