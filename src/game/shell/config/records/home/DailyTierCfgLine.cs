using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>Rewards for the days bought in one round of the purchase calendar; the last row repeats.</summary>
public sealed class DailyTierCfgLine(DataLine line) : IBaseCfgLine<DailyTierCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int[]? Reward { get; } = line.GetList("reward");

    public static DailyTierCfgLine Parse(DataLine line) => new(line);
}
