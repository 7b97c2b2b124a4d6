/*
 * Keeps an orb's rewards and blessing from one row; the reward list stays raw text, so reading the
 * row doesn't check its form.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config.World;

public sealed class OrbCfgLine(DataLine line) : IBaseCfgLine<OrbCfgLine>
{
    public int ID { get; } = line.Get<int>("id");

    /// <summary>"id,count|id,count"</summary>
    public string Reward { get; } = line.Get<string>("reward");
    public int BlessingValue { get; } = line.Get<int>("blessing_value");

    public static OrbCfgLine Parse(DataLine line) => new(line);
}
