/*
 * Lets a worker collect an element, load what that yields, and follow up with an order to carry it
 * to a free place. The bustle effect is shared by the order's workers and runs while at least one
 * of them counts as working.
 */
using OrvoGame.Helper;
using OrvoGame.World.Element;
using Resource;

namespace OrvoGame.World.Work;

/// <summary>The worker picks something and sets out to put it beside its like.</summary>
internal sealed class WorkCollectContent(WorkOrder order) : WorkBaseContent(order)
{
    private readonly ElementMainEntity _collectEntity = (ElementMainEntity)order.Applicant;
    private readonly LoopEffect _bustle = new(
        ((ElementMainEntity)order.Applicant).Actor.GetCollectTransform(), ResDefine.SfxWorld.EffCommonNpcwork);
    private int _workingCount;

    public override void ContractStart(WorkContract contract)
    {
        _workingCount++;
        _bustle.Show(true);
    }

    public override void ContractEnd(WorkContract contract)
    {
        // The state is tested first, so a contract that ends in any other state leaves the count
        // alone.
        if (contract.State == WorkContractState.InProgress && --_workingCount == 0)
            Dispose();
    }

    public override void Perform(WorkContract contract)
    {
        var worker = contract.Worker;
        var tile = _collectEntity.Location.Position;
        Order.Complete(contract);
        if (_collectEntity.Fission?.Process(FissionType.Collect, true, contract.ForceWork) is not { } item)
            return;
        worker.Work.SetCarry(item);
        // Without a free place no carry order follows, and the worker keeps its load.
        if (WorkCarryContent.FindPlace(worker, tile) is { } stone)
            worker.GetWorld().WorkSys.PublishOrder(new(stone, WorkContentType.Carry, false), worker);
    }

    public override void Dispose() => _bustle.Show(false);
}
