using OrvoFramework.Game;

namespace OrvoGame.Config.Guide;

/// <summary>A step of the tutorial.</summary>
public sealed class GuideCfgLine(DataLine line) : IBaseCfgLine<GuideCfgLine>
{
    public int Id { get; } = line.Get<int>("id");
    public int Group { get; } = line.Get<int>("group");
    public int Talk { get; } = line.Get<int>("talk");

    /// <summary>Where to go on when the step was interrupted; 0 for nowhere.</summary>
    public int ReturnId { get; } = line.Get<int>("return_id");

    /// <summary>Of the tip, "x,y" in percent of the screen.</summary>
    public string Position { get; } = line.Get<string>("position");
    public int Des { get; } = line.Get<int>("des");
    public int Gesture { get; } = line.Get<int>("gesture");
    public int TitleName { get; } = line.Get<int>("title_name");
    public string TitleEffect { get; } = line.Get<string>("title_effect");
    public int TitlePraise { get; } = line.Get<int>("title_praise");

    /// <summary>Shown in a banner; 0 for none.</summary>
    public int MissionID { get; } = line.Get<int>("title_aim");

    public static GuideCfgLine Parse(DataLine line) => new(line);
}
