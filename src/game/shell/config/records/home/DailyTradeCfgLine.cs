/*
 * Holds one order as plain numbers: what is asked for, what is given in return, and the power and
 * weight that go with it. Nothing is checked or drawn here.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>An order of the trader, from a certain power on.</summary>
public sealed class DailyTradeCfgLine(DataLine line) : IBaseCfgLine<DailyTradeCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int RequireID { get; } = line.Get<int>("require_id");
    public int RequireCount { get; } = line.Get<int>("require_count");
    public int RewardID { get; } = line.Get<int>("reward_id");
    public int RewardCount { get; } = line.Get<int>("reward_count");
    public int RewardItem { get; } = line.Get<int>("item_a");
    /// <summary>
    /// Comes from the second item column and has a number of its own in "prob", unlike the first
    /// item.
    /// </summary>
    public int RewardItemEx { get; } = line.Get<int>("item_b");
    public int RewardItemExProb { get; } = line.Get<int>("prob");
    public int DragonPower { get; } = line.Get<int>("dragon_power");
    public int Weight { get; } = line.Get<int>("weight");

    public static DailyTradeCfgLine Parse(DataLine line) => new(line);
}
