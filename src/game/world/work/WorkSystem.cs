using OrvoFramework.Core.Event;
using OrvoGame.World.Build;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;
using OrvoGame.World.Stone;

namespace OrvoGame.World.Work;

/// <summary>The job market of a world: workers take jobs by themselves, but the player's orders go first.</summary>
public sealed class WorkSystem : WorldBaseSystem
{
    private const float DoorstepRange = 0.5f;

    private readonly WorkOrderCenter _orderCenter = new();
    private readonly Subscriptions _events = new();

    public WorkSystem(GameWorld world)
        : base(world)
    {
        _events.On<NpcFocusEvent>(OnNpcFocus);
        _events.On<PopNpcEvent>(OnPopNpc);
        _events.On<PopElementEvent>(OnPopElement);
    }

    public override void Tick(float deltaTime) => _orderCenter.Tick(deltaTime);

    public override void Dispose()
    {
        _events.Dispose();
        _orderCenter.Dispose();
    }

    /// <summary>Gives the job to whoever can best be spared.</summary>
    public WorkPublishState PublishOrder(WorkOrderDescriptor desc)
    {
        if (WorkerSearch.Find(_world.GetNpcLayer().Matcher, desc) is not { } worker)
            return WorkPublishState.NotIdleWorker;

        // Called to the job that it has: firing it first would throw away what it has done.
        var order = _orderCenter.Pickup(desc.Applicant, desc.ContentType);
        if (worker.Work.GetContract() is { } held && held.Order == order)
        {
            held.ChangeToForceWork();
            return WorkPublishState.Succeed;
        }
        if (worker == worker.GetLayer().GetFocusNpc())
            worker.GetLayer().SetFocusNpc(null);
        worker.Work.PushCarry(true);
        worker.Work.StopWork();
        return PublishOrder(desc, worker);
    }

    public WorkPublishState PublishOrder(WorkOrderDescriptor desc, BaseNpc worker)
    {
        if (!OrderValidCheck(desc, worker))
            return WorkPublishState.Invalid;
        var order = _orderCenter.Publish(desc);
        return order.IsLimitWorker() ? WorkPublishState.LimitWorker
            : worker.CurEndurance < order.Cost ? WorkPublishState.EnduranceNotEnough
            : order.HireWorker(worker, CalculateOrderRange(desc, worker), desc.ForceWork) ? WorkPublishState.Succeed
            : WorkPublishState.NotIdleWorker;
    }

    public WorkOrder? PickupOrder(WorldBaseEntity applicant) => _orderCenter.Pickup(applicant);

    /// <summary>Sends those away who work on it in one of these ways and have come so far.</summary>
    public void AbortContract(WorldBaseEntity applicant, WorkContractState expectState, WorkContentType expectType) =>
        _orderCenter.Pickup(applicant, expectType)?.FireWorker(expectState);

    /// <summary>Calls off all work on it.</summary>
    public void RemoveElementOrder(WorldBaseEntity? applicant)
    {
        while (_orderCenter.Pickup(applicant) is { } order)
            order.Abort();
    }

    public int GetCollectOrCarryOrderCount() =>
        _world.GetNpcLayer().GetNpcCarryItemCount() + _orderCenter.CountContracts(WorkContentType.Collect);

    private static bool OrderValidCheck(WorkOrderDescriptor desc, BaseNpc worker) =>
        desc.Applicant is { IsAlive: true } && desc.ContentType switch
        {
            WorkContentType.Collect => desc.Applicant is ElementMainEntity,
            WorkContentType.Build => desc.Applicant is ElementBuildEntity,
            WorkContentType.Sleep or WorkContentType.Rest =>
                desc.Applicant is ElementBuildEntity { BuildType: BuildType.House },
            WorkContentType.Carry => desc.Applicant is StoneEntity && worker.Work.IsCarrying(),
            WorkContentType.Attack => true,
            _ => false,
        };

    private static float CalculateOrderRange(WorkOrderDescriptor desc, BaseNpc worker) => desc.ContentType switch
    {
        WorkContentType.Collect or WorkContentType.Build => worker.CalcFinalAttr(NpcAttrIndex.Radius),
        WorkContentType.Attack => worker.CalcFinalAttr(NpcAttrIndex.AttackRange),
        _ => DoorstepRange,
    };

    private static void AbortContract(BaseNpc? worker) => worker?.Work.GetContract()?.Order.FireWorker(worker);

    private static void OnNpcFocus(NpcFocusEvent message) => AbortContract(message.Master);

    private void OnPopNpc(PopNpcEvent message)
    {
        AbortContract(message.Master);
        RemoveElementOrder(message.Master);
    }

    private void OnPopElement(PopElementEvent message) => RemoveElementOrder(message.Master);
}
