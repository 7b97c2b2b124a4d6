/*
 * Turns one table row into an event's shop, reading three offers from the columns ending in 1 to
 * 3.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config.Activity;

public sealed class ActivityShopCfgLine(DataLine line) : IBaseCfgLine<ActivityShopCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public ActivityShopItem[] ItemList { get; } = [new(line, 1), new(line, 2), new(line, 3)];

    public static ActivityShopCfgLine Parse(DataLine line) => new(line);
}
