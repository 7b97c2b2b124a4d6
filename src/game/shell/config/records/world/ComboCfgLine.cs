using OrvoFramework.Game;

namespace OrvoGame.Config.World;

/// <summary>The orb for several merges in a row.</summary>
public sealed class ComboCfgLine(DataLine line) : IBaseCfgLine<ComboCfgLine>
{
    /// <summary>The element's quality times 10000, and the merges in a row.</summary>
    public int ID { get; } = line.Get<int>("id");
    public int OrbID { get; } = line.Get<int>("reward");

    public static ComboCfgLine Parse(DataLine line) => new(line);
}
