/*
 * Holds one step of the star chest, the stars it takes and its reward, copied from a table row
 * when Parse builds it.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config.Level;

public sealed class StarChestCfgLine(DataLine line) : IBaseCfgLine<StarChestCfgLine>
{
    public int ID { get; } = line.Get<int>("id");

    /// <summary>Stars that fill this step.</summary>
    public int Tier { get; } = line.Get<int>("tier");
    public int Reward { get; } = line.Get<int>("reward");

    public static StarChestCfgLine Parse(DataLine line) => new(line);
}
