/*
 * Holds the English text of one id, with each written backslash and n turned into a real line
 * break.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config;

public sealed class LangCfgLine(DataLine line) : IBaseCfgLine<LangCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public string En { get; } = line.Get<string>("en").Replace("\\n", "\n");

    public static LangCfgLine Parse(DataLine line) => new(line);
}
