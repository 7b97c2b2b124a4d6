using OrvoFramework.Game;

namespace OrvoGame.Config.IAP;

public sealed class BundleCfgLine(DataLine line) : IBaseCfgLine<BundleCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int NameID { get; } = line.Get<int>("name");

    /// <summary>1 a special offer, 2 that of an event.</summary>
    public int Type { get; } = line.Get<int>("type");
    public int BuyTimes { get; } = line.Get<int>("buy_times");
    public int GemReward { get; } = line.Get<int>("gem");

    /// <summary>Pairs of id and count.</summary>
    public int[]? RewardsList { get; } = line.GetList("reward");

    /// <summary>The product whose price is shown struck through.</summary>
    public int OriginID { get; } = line.Get<int>("origin_id");
    public int ChargeID { get; } = line.Get<int>("charge_id");
    public string NpcRes { get; } = line.Get<string>("res");

    /// <summary>So many of the first gifts go to the event's island.</summary>
    public int EventGiftCount => Type == 1 ? 0 : 2;

    public static BundleCfgLine Parse(DataLine line) => new(line);
}
