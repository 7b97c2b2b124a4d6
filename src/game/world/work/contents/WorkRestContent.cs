namespace OrvoGame.World.Work;

internal sealed class WorkRestContent(WorkOrder order) : WorkBaseContent(order)
{
    public override void ContractSign(WorkContract contract) => Order.Extras?.IncReadyRestNpcCount();

    public override void ContractEnd(WorkContract contract) => Order.Extras?.DecReadyRestNpcCount();

    public override void Perform(WorkContract contract)
    {
        Order.Complete(contract);
        Order.Extras?.AddRestNpc(contract.Worker, true);
    }
}
