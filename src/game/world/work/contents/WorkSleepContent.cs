/*
 * Tells the house of a coming sleeper from signing to contract end; Perform completes the contract
 * before the house applies the sleep.
 */
namespace OrvoGame.World.Work;

internal sealed class WorkSleepContent(WorkOrder order) : WorkBaseContent(order)
{
    public override void ContractSign(WorkContract contract) => Order.House?.IncReadySleepNpcCount();

    public override void ContractEnd(WorkContract contract) => Order.House?.DecReadySleepNpcCount();

    public override void Perform(WorkContract contract)
    {
        Order.Complete(contract);
        Order.House?.ApplySleep(contract.Worker, true);
    }
}
