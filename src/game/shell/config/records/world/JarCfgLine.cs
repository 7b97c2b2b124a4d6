using OrvoFramework.Game;

namespace OrvoGame.Config.World;

/// <summary>The jar that a new element can bring along. It is the element's id that names the row.</summary>
public sealed class JarCfgLine(DataLine line) : IBaseCfgLine<JarCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int JarID { get; } = line.Get<int>("jar_id");
    public int FirstCost { get; } = line.Get<int>("first_cost");
    public int FirstTime { get; } = line.Get<int>("first_time");
    public int CommonCost { get; } = line.Get<int>("common_cost");
    public int CommonTime { get; } = line.Get<int>("common_time");

    /// <summary>Chance of every jar but the first, out of 10000.</summary>
    public int Weight { get; } = line.Get<int>("weight");
    public bool IsOpen { get; } = line.Get<int>("is_open") == 1;

    public static JarCfgLine Parse(DataLine line) => new(line);
}
