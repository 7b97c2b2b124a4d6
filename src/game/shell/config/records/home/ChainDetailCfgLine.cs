using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>A merge chain of the almanac.</summary>
public sealed class ChainDetailCfgLine(DataLine line) : IBaseCfgLine<ChainDetailCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int KindID { get; } = line.Get<int>("kind_id");
    public int NameID { get; } = line.Get<int>("name");
    public string Icon { get; } = line.Get<string>("icon");

    /// <summary>Its members from low to high.</summary>
    public int[]? DetailList { get; } = line.GetList("detail");

    /// <summary>Gems for finding each member.</summary>
    public int[]? Reward { get; } = line.GetList("reward");
    public int ShowNumber { get; } = line.Get<int>("show");

    public static ChainDetailCfgLine Parse(DataLine line) => new(line);
}
