using OrvoFramework.Game;

namespace OrvoGame.Config.Activity;

/// <summary>A timed event, by the id that the server gives it. Rewards are pairs of id and count.</summary>
public sealed class ActivityCfgLine(DataLine line) : IBaseCfgLine<ActivityCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int NameID { get; } = line.Get<int>("name");
    public string AdvanceSpine { get; } = line.Get<string>("spine");
    public string IconImg { get; } = line.Get<string>("icon");
    public int MapID { get; } = line.Get<int>("map");
    public int MissionTier { get; } = line.Get<int>("mission_tier");
    public int[]? MissionRewardList { get; } = line.GetList("mission_reward");

    /// <summary>Points at which each pair of <see cref="CollectRewardList"/> is given.</summary>
    public int[]? CollectTierList { get; } = line.GetList("collect_tier");
    public int[]? CollectRewardList { get; } = line.GetList("collect_reward");
    public int ShopID { get; } = line.Get<int>("shop");

    /// <summary>The group of its rows in the table of ranks.</summary>
    public int RankRewardID { get; } = line.Get<int>("rank_reward");
    public int SeasonBundleID { get; } = line.Get<int>("season_bundle");

    /// <summary>10000 is 1.</summary>
    public int MapScale { get; } = line.Get<int>("map_scale");

    public static ActivityCfgLine Parse(DataLine line) => new(line);
}
