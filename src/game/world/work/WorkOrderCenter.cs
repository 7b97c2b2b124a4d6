namespace OrvoGame.World.Work;

/// <summary>The orders of a world, oldest first. One that is over is found no more, and goes at the tick.</summary>
internal sealed class WorkOrderCenter : IDisposable
{
    private readonly List<WorkOrder> _orderList = [];

    /// <summary>The order for this job; a new one if there is none.</summary>
    public WorkOrder Publish(WorkOrderDescriptor desc)
    {
        if (Pickup(desc.Applicant, desc.ContentType) is not { } order)
            _orderList.Add(order = new WorkOrder(desc));
        return order;
    }

    /// <param name="types">Null for any kind of work.</param>
    public WorkOrder? Pickup(WorldBaseEntity? applicant, WorkContentType? types = null)
    {
        foreach (var order in _orderList)
            if (order.Applicant == applicant && !order.IsOver() && types?.HasFlag(order.ContentType) != false)
                return order;
        return null;
    }

    public int CountContracts(WorkContentType type)
    {
        var count = 0;
        foreach (var order in _orderList)
            if (order.ContentType == type)
                count += order.GetContractCount();
        return count;
    }

    public void Tick(float deltaTime)
    {
        for (var i = _orderList.Count - 1; i >= 0; i--)
        {
            var order = _orderList[i];
            order.Tick(deltaTime);
            if (!order.IsClosed())
                continue;
            order.Dispose();
            _orderList.Remove(order);
        }
    }

    public void Dispose()
    {
        foreach (var order in _orderList)
            order.Dispose();
        _orderList.Clear();
    }
}
