using OrvoFramework.Game;

namespace OrvoGame.Config.Level;

/// <summary>What common levels and challenges share.</summary>
public abstract class ALevelCfgLine(DataLine line)
{
    public int ID { get; } = line.Get<int>("id");
    public int Name { get; } = line.Get<int>("name");
    public bool IsDark { get; } = line.Get<bool>("is_dark");
    public int MapID { get; } = line.Get<int>("map_id");

    /// <summary>10000 is 1.</summary>
    public int MapScale { get; } = line.Get<int>("map_scale");
    public int TalkID { get; } = line.Get<int>("talk_id");

    /// <summary>Its picture on the level map.</summary>
    public string Res { get; } = line.Get<string>("res");

    public string LangName => Lang.Localize(Name);
}
