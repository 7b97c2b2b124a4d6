using OrvoFramework.Game;
using OrvoGame.Player.Currency;

namespace OrvoGame.Config.World;

/// <summary>A step in which a building grows.</summary>
public sealed class ElementUpCfg(DataLine line) : IBaseCfgLine<ElementUpCfg>
{
    public int ID { get; } = line.Get<int>("id");

    /// <summary>The window that offers it, 1 or 2.</summary>
    public int UpgradeType { get; } = line.Get<int>("up_type");
    public CurrencyType CurType { get; } = (CurrencyType)line.Get<int>("cost_id");
    public int Cost { get; } = line.Get<int>("cost_value");

    /// <summary>Element, count and the gems that stand for a missing one, again and again; a lone 0 for none.</summary>
    public int[]? ElementCost { get; } = line.GetList("element_cost");
    public int BaseSkipCost { get; } = line.Get<int>("value");
    public int NextID { get; } = line.Get<int>("next_id");
    public int RewardID { get; } = line.Get<int>("reward_id");
    public int RewardCount { get; } = line.Get<int>("reward_num");
    public int EffectID1 { get; } = line.Get<int>("effect1");
    public int EffectID2 { get; } = line.Get<int>("effect2");

    /// <summary>It asks for nothing but things, which no gems can replace.</summary>
    public bool IsRuin => UpgradeType == 2 && Cost == 0;

    public static ElementUpCfg Parse(DataLine line) => new(line);
}
