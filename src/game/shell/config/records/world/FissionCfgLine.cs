using OrvoFramework.Game;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Stone;

namespace OrvoGame.Config.World;

/// <summary>
/// How an element produces: by taps, by workers who collect, by itself. On ground of its own kind it draws from the
/// second list.
/// </summary>
public sealed class FissionCfgLine(DataLine line) : IBaseCfgLine<FissionCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public FissionType Type { get; } = (FissionType)line.Get<int>("fission_type");

    /// <summary>How often it produces in its main way; -1 when the taps decide.</summary>
    public int Count { get; } = line.Get<int>("count");

    /// <summary>What it turns into at its end.</summary>
    public int NextID { get; } = line.Get<int>("next_id");
    public StoneKind Kind { get; } = (StoneKind)line.Get<int>("kind");
    public WeightCalculator? ClickProducer { get; } = line.GetWeights("click_produce");
    public WeightCalculator? ClickKindProducer { get; } = line.GetWeights("click_kind_product");

    /// <summary>The first number is also where taps stop coming back.</summary>
    public int[]? ClickLimits { get; } = line.GetList("click_limit");

    /// <summary>Seconds from and to, until a tap comes back.</summary>
    public int[]? ClickInterval { get; } = line.GetList("click_interval");
    public WeightCalculator? CollectProducer { get; } = line.GetWeights("collect_produce");
    public WeightCalculator? CollectKindProducer { get; } = line.GetWeights("collect_kind_produce");

    /// <summary>Workers at the same time.</summary>
    public int CollectLimit { get; } = line.Get<int>("collect_limit");
    public WeightCalculator? AutoProducer { get; } = line.GetWeights("auto_produce");
    public WeightCalculator? AutoKindProducer { get; } = line.GetWeights("auto_kind_produce");

    /// <summary>Seconds from and to.</summary>
    public int[]? AutoInterval { get; } = line.GetList("auto_interval");

    /// <summary>Negative for no limit.</summary>
    public int AutoLimit { get; } = line.Get<int>("auto_limit");
    public string ClickAudioName { get; } = line.Get<string>("click_audio");

    /// <summary>The part of its size that it loses with each production.</summary>
    public float Shrink { get; } = line.Get<int>("shrink") / 100f;

    /// <summary>With nothing to give, all that its ground can mean to it is rest.</summary>
    public bool RestsAtHomeOnly => Kind != StoneKind.None
        && (ClickProducer ?? ClickKindProducer ?? CollectProducer ?? CollectKindProducer ?? AutoProducer ?? AutoKindProducer)
            is null;

    public static FissionCfgLine Parse(DataLine line) => new(line);
}
