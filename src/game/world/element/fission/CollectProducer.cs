using OrvoGame.Config.World;

namespace OrvoGame.World.Element;

/// <summary>Produces for a worker, who carries it away.</summary>
public sealed class CollectProducer(FissionItem fission, FissionCfgLine line)
    : BaseProducer(fission, line.CollectProducer, line.CollectKindProducer)
{
    /// <summary>Workers at the same time.</summary>
    public int Limit { get; } = line.CollectLimit;
}
