using System.Globalization;
using OrvoGame.World.Element;

namespace OrvoGame.World.Work;

/// <summary>What one kind of work does to the world. There is one for each order that has had a worker.</summary>
public abstract class WorkBaseContent(WorkOrder order) : IDisposable
{
    protected WorkOrder Order { get; } = order;

    /// <summary>What it takes to collect from it once or to build it, in seconds of the slowest worker.</summary>
    public static float GetWorkAmount(ElementMainEntity element) =>
        float.TryParse(element.Cfg.Params, CultureInfo.InvariantCulture, out var amount) ? amount : 0;

    /// <summary>The worker does its share: on arrival, or when it has collected long enough.</summary>
    public abstract void Perform(WorkContract contract);

    public virtual void ContractSign(WorkContract contract)
    {
    }

    public virtual void ContractStart(WorkContract contract)
    {
    }

    /// <summary>Completed or aborted; the contract still has the state from before.</summary>
    public virtual void ContractEnd(WorkContract contract)
    {
    }

    public virtual void Tick(float deltaTime)
    {
    }

    public virtual void Dispose()
    {
    }
}
