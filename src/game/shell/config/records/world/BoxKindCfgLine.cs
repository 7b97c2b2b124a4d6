using OrvoFramework.Game;
using OrvoGame.World;

namespace OrvoGame.Config.World;

/// <summary>
/// The box that a box element opens into, in the camp and elsewhere. Prices are in gems: 0 is free and -1 also leaves
/// the content on the map instead of in an orb.
/// </summary>
public sealed class BoxKindCfgLine(DataLine line) : IBaseCfgLine<BoxKindCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public BoxWeightCalculator? Reward { get; } = BoxWeightCalculator.Parse(line.Get<string>("reward"));
    public int LevelReward { get; } = line.Get<int>("level_reward");
    public int Price { get; } = line.Get<int>("price");
    public int LevelPrice { get; } = line.Get<int>("level_price");

    public static BoxKindCfgLine Parse(DataLine line) => new(line);
}
