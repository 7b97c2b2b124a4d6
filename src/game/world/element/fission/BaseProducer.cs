using OrvoGame.World.Stone;

namespace OrvoGame.World.Element;

/// <summary>One way to produce. On ground of its own kind it draws from the second list.</summary>
public abstract class BaseProducer(
    FissionItem fission, StoneKind kind, WeightCalculator? producer, WeightCalculator? kindProducer)
{
    public FissionItem Fission { get; } = fission;

    public WeightCalculator? GetProducer() =>
        kind != StoneKind.None && kind == Fission.GetStoneKind() ? kindProducer : producer;

    public virtual WeightItem? Calculate() => GetProducer()?.Calculate();

    public virtual void OnProduce()
    {
    }

    public virtual void ResetInterval()
    {
    }
}
