/*
 * Tells the house of a coming rester from signing to contract end; Perform completes the contract
 * before the house takes the worker in.
 */
namespace OrvoGame.World.Work;

internal sealed class WorkRestContent(WorkOrder order) : WorkBaseContent(order)
{
    public override void ContractSign(WorkContract contract) => Order.House?.IncReadyRestNpcCount();

    public override void ContractEnd(WorkContract contract) => Order.House?.DecReadyRestNpcCount();

    public override void Perform(WorkContract contract)
    {
        Order.Complete(contract);
        Order.House?.AddRestNpc(contract.Worker, true);
    }
}
