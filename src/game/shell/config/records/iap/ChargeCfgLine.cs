using OrvoFramework.Game;

namespace OrvoGame.Config.IAP;

/// <summary>A product of the store.</summary>
public sealed class ChargeCfgLine(DataLine line) : IBaseCfgLine<ChargeCfgLine>
{
    public const int BundlesAbove = 1000;

    public int ID { get; } = line.Get<int>("id");

    /// <summary>0 can be bought again and again, 1 once, 2 is a subscription.</summary>
    public int Type { get; } = line.Get<int>("type");

    /// <summary>What the store calls it.</summary>
    public string BundleID { get; } = line.Get<string>("bundle_id");

    /// <summary>Above 1000 a bundle, else an offer of the gem store.</summary>
    public int RewardID { get; } = line.Get<int>("reward_id");

    public static ChargeCfgLine Parse(DataLine line) => new(line);
}
