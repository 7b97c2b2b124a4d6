using OrvoFramework.Game;

namespace OrvoGame.Config.Guide;

/// <summary>A hint over an element, while the camp's power is within its limits.</summary>
public sealed class TapGuideCfg(DataLine line) : IBaseCfgLine<TapGuideCfg>
{
    public int ElementID { get; } = line.Get<int>("id");

    /// <summary>1 to tap, 2 to collect.</summary>
    public int Type { get; } = line.Get<int>("type");
    public int AppearDragonPower { get; } = line.Get<int>("appear");

    /// <summary>Times the player has to do it until the hint is gone for good; 0 for never.</summary>
    public int OperateCount { get; } = line.Get<int>("disappear");
    public int ShowLimit { get; } = line.Get<int>("show_control");
    public int DisappearDragonPower { get; } = line.Get<int>("disappear_power");

    public static TapGuideCfg Parse(DataLine line) => new(line);
}
