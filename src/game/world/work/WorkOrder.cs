using OrvoFramework.Core.Event;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Npc;

namespace OrvoGame.World.Work;

/// <summary>One job, and the contracts of those who do it.</summary>
public sealed class WorkOrder(WorkOrderDescriptor desc) : IDisposable
{
    private readonly List<WorkContract> _contractList = [];
    private WorkBaseContent? _content;

    public WorkOrderState State { get; private set; } = WorkOrderState.UnpickUp;

    public WorldBaseEntity Applicant => desc.Applicant;

    public WorkContentType ContentType => desc.ContentType;

    public int LimitWorkerCount => desc.LimitWorkerCount;

    public byte Cost => desc.Cost;

    public BuildHouseItem? House => desc.House;

    /// <summary>Done or called off: it takes nobody any more.</summary>
    public bool IsOver() => State is WorkOrderState.Invalid or WorkOrderState.Completed;

    public bool IsClosed() => IsOver() || _contractList.Count == 0;

    public bool IsLimitWorker() => _contractList.Count >= LimitWorkerCount;

    public int GetContractCount() => _contractList.Count;

    public bool HireWorker(BaseNpc worker, float range, bool forceWork)
    {
        if (IsOver() || IsLimitWorker() || worker.CurEndurance < Cost || worker.Work.IsValidContract())
            return false;
        State = WorkOrderState.InProgress;
        _content ??= GenerateContent();
        var contract = new WorkContract(this, worker, range, forceWork, _content);
        _contractList.Add(contract);
        contract.Sign();
        return true;
    }

    /// <summary>The order ends with its last worker.</summary>
    public void FireWorker(BaseNpc worker) => FireAll(contract => contract.Worker == worker);

    /// <summary>All whose contract is in the state.</summary>
    public void FireWorker(WorkContractState expectState) => FireAll(contract => contract.State == expectState);

    /// <summary>Makes room for a worker whom the player brings.</summary>
    public void AbortOneNotForceContract() => Fire(FindNotForced());

    /// <summary>False when the player has sent all of them already.</summary>
    public bool ForceWorkOneContract()
    {
        var contract = FindNotForced();
        contract?.ChangeToForceWork();
        return contract is not null;
    }

    /// <summary>One worker has done its share.</summary>
    public void Complete(WorkContract contract)
    {
        if (!_contractList.Remove(contract))
            return;
        contract.Complete();
        if (_contractList.Count == 0)
            State = WorkOrderState.Completed;
    }

    /// <summary>The whole job is done, also if its end has already sent the workers away.</summary>
    public void Complete()
    {
        while (_contractList is [var contract, ..])
            Complete(contract);
        State = WorkOrderState.Completed;
        EventManager.SendGuarded(new OrderCompleteEvent(this));
    }

    public void Abort()
    {
        State = WorkOrderState.Invalid;
        while (_contractList is [var contract, ..])
            Fire(contract);
        _content?.Dispose();
    }

    public void Tick(float deltaTime)
    {
        if (State == WorkOrderState.InProgress)
            _content?.Tick(deltaTime);
    }

    public void Dispose()
    {
        State = WorkOrderState.Invalid;
        _content?.Dispose();
        _content = null;
    }

    private WorkContract? FindNotForced() => _contractList.Find(static contract => !contract.ForceWork);

    private void FireAll(Predicate<WorkContract> test)
    {
        foreach (var contract in _contractList.FindAll(test))
            Fire(contract);
        if (_contractList.Count == 0 && !IsOver())
            Abort();
    }

    private void Fire(WorkContract? contract)
    {
        if (contract is not null && _contractList.Remove(contract))
            contract.Abort();
    }

    private WorkBaseContent GenerateContent() => ContentType switch
    {
        WorkContentType.Collect => new WorkCollectContent(this),
        WorkContentType.Build => new WorkBuildContent(this),
        WorkContentType.Sleep => new WorkSleepContent(this),
        WorkContentType.Rest => new WorkRestContent(this),
        WorkContentType.Carry => new WorkCarryContent(this),
        _ => new WorkAttackContent(this),
    };
}
