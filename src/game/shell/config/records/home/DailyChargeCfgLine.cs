/*
 * Copies one row of the purchase calendar into get-only properties when it is constructed; the
 * reward list can be null.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>A day of the purchase calendar.</summary>
public sealed class DailyChargeCfgLine(DataLine line) : IBaseCfgLine<DailyChargeCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    /// <summary>
    /// The key is the column's name, so its spelling has to match the table.
    /// </summary>
    public int Lable { get; } = line.Get<int>("lable");
    public int ChargeID { get; } = line.Get<int>("charge_id");

    /// <summary>Pairs of id and count.</summary>
    public int[]? RewardList { get; } = line.GetList("reward");
    public int Gem { get; } = line.Get<int>("gem");
    public int Energy { get; } = line.Get<int>("energy");

    public static DailyChargeCfgLine Parse(DataLine line) => new(line);
}
