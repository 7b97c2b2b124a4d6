using OrvoFramework.Core.Event;
using OrvoGame.World.Npc;

namespace OrvoGame.World.Work;

/// <summary>One worker's share in an order.</summary>
public sealed class WorkContract(WorkOrder order, BaseNpc worker, float range, bool forceWork, WorkBaseContent content)
{
    public WorkOrder Order { get; } = order;

    public BaseNpc Worker { get; } = worker;

    /// <summary>How near the worker must come.</summary>
    public float Range { get; } = range;

    public bool ForceWork { get; private set; } = forceWork;

    public WorkContractState State { get; private set; }

    public WorkContentType ContentType => Order.ContentType;

    public WorldBaseEntity Applicant => Order.Applicant;

    public byte Cost => Order.Cost;

    public bool IsValid() => Order.State != WorkOrderState.Invalid && Applicant.IsAlive;

    /// <summary>A worker still on its way begins to run.</summary>
    public void ChangeToForceWork()
    {
        if (ForceWork)
            return;
        ForceWork = true;
        if (State == WorkContractState.NotStarted)
            Worker.Work.GoToWork();
    }

    internal void Sign()
    {
        State = WorkContractState.NotStarted;
        Worker.Work.StartWork(this);
        content.ContractSign(this);
    }

    internal void Start()
    {
        if (!IsValid() || State != WorkContractState.NotStarted)
            return;
        content.ContractStart(this);
        State = WorkContractState.InProgress;
        EventManager.SendGuarded(new ContractStartEvent(this));
    }

    internal void Perform() => content.Perform(this);

    internal void Complete()
    {
        End(WorkContractState.Completed);
        EventManager.SendGuarded(new ContractCompleteEvent(this));
    }

    internal void Abort()
    {
        End(WorkContractState.Invalid);
        EventManager.SendGuarded(new ContractAbortEvent(this));
    }

    private void End(WorkContractState state)
    {
        content.ContractEnd(this);
        State = state;
        Worker.Work.CleanWork();
    }
}
