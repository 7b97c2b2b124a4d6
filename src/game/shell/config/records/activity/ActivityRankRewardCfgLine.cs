using OrvoFramework.Game;

namespace OrvoGame.Config.Activity;

/// <summary>What the ranks from begin to end get; of several rows in a group the first counts.</summary>
public sealed class ActivityRankRewardCfgLine(DataLine line) : IBaseCfgLine<ActivityRankRewardCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int Group { get; } = line.Get<int>("group");
    public int Tier { get; } = line.Get<int>("tier");
    public int RankBegin { get; } = line.Get<int>("rank_begin");
    public int RankEnd { get; } = line.Get<int>("rank_end");
    public int[]? RewardList { get; } = line.GetList("reward");

    public static ActivityRankRewardCfgLine Parse(DataLine line) => new(line);
}
