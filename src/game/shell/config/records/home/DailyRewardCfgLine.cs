/*
 * Takes both numbers from the row at construction; Parse only passes the row on to the
 * constructor.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>A day of the sign-in round.</summary>
public sealed class DailyRewardCfgLine(DataLine line) : IBaseCfgLine<DailyRewardCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int Reward { get; } = line.Get<int>("reward");

    public static DailyRewardCfgLine Parse(DataLine line) => new(line);
}
