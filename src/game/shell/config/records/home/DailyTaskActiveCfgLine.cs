using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>Rewards for the stars of daily tasks; one row for each ten open fog chunks.</summary>
public sealed class DailyTaskActiveCfgLine(DataLine line) : IBaseCfgLine<DailyTaskActiveCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int[] RewardList { get; } =
    [
        line.Get<int>("reward1"),
        line.Get<int>("reward2"),
        line.Get<int>("reward3"),
        line.Get<int>("reward4"),
        line.Get<int>("reward5"),
    ];

    public static DailyTaskActiveCfgLine Parse(DataLine line) => new(line);
}
