using OrvoFramework.Game;

namespace OrvoGame.Config.Player;

/// <summary>A step of the camp's growth.</summary>
public sealed class ExpCfgLine(DataLine line) : IBaseCfgLine<ExpCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int Exp { get; } = line.Get<int>("exp");
    public int Rate { get; } = line.Get<int>("rate");
    public int Star { get; } = line.Get<int>("star");

    /// <summary>Also opens the fog chunk whose value is this step.</summary>
    public int Dragon { get; } = line.Get<int>("magic_power");

    public static ExpCfgLine Parse(DataLine line) => new(line);
}
