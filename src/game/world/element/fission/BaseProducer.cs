namespace OrvoGame.World.Element;

/// <summary>One way to produce. On ground of its own kind it draws from the second list.</summary>
public abstract class BaseProducer(
    FissionItem fission, WeightCalculator? producer, WeightCalculator? kindProducer)
{
    public FissionItem Fission { get; } = fission;

    public WeightCalculator? GetProducer() => Fission.IsAtHome ? kindProducer : producer;

    public virtual WeightItem? Calculate() => GetProducer()?.Calculate();

    public virtual void OnProduce()
    {
    }

    public virtual void ResetInterval()
    {
    }
}
