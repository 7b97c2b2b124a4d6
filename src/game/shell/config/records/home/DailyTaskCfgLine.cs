using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>One task of the day is drawn from each row.</summary>
public sealed class DailyTaskCfgLine(DataLine line) : IBaseCfgLine<DailyTaskCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int[]? Missions { get; } = line.GetList("mission_id");
    public int[]? Weights { get; } = line.GetList("weight");

    public static DailyTaskCfgLine Parse(DataLine line) => new(line);
}
