/*
 * Carries a talent's icon and the numeric ids of its name and description, not the texts
 * themselves, from one table row.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config.Player;

public sealed class TalentCfgLine(DataLine line) : IBaseCfgLine<TalentCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public string Icon { get; } = line.Get<string>("icon");
    public int NameID { get; } = line.Get<int>("name");
    public int DescID { get; } = line.Get<int>("des");

    public static TalentCfgLine Parse(DataLine line) => new(line);
}
