using OrvoFramework.Game;

namespace OrvoGame.Config.Level;

public sealed class LevelCfgLine(DataLine line) : IBaseCfgLine<LevelCfgLine>
{
    public int ID { get; } = line.Get<int>("id");

    /// <summary>Up to 10000 a common level, above a challenge.</summary>
    public int DetailID { get; } = line.Get<int>("detail_id");

    public static LevelCfgLine Parse(DataLine line) => new(line);
}
