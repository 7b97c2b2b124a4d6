/*
 * Reads one table row into get-only properties at construction; the list of details can be null,
 * so check it before looping over it.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>A page of the almanac.</summary>
public sealed class ChainKindCfgLine(DataLine line) : IBaseCfgLine<ChainKindCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int NameID { get; } = line.Get<int>("name");
    public string Icon { get; } = line.Get<string>("icon");
    public int[]? DetailList { get; } = line.GetList("detail_id");

    public static ChainKindCfgLine Parse(DataLine line) => new(line);
}
