namespace OrvoGame.World.Work;

internal sealed class WorkSleepContent(WorkOrder order) : WorkBaseContent(order)
{
    public override void ContractSign(WorkContract contract) => Order.Extras?.IncReadySleepNpcCount();

    public override void ContractEnd(WorkContract contract) => Order.Extras?.DecReadySleepNpcCount();

    public override void Perform(WorkContract contract)
    {
        Order.Complete(contract);
        Order.Extras?.ApplySleep(contract.Worker, true);
    }
}
