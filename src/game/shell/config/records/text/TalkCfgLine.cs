using OrvoFramework.Game;

namespace OrvoGame.Config;

public sealed class TalkCfgLine(DataLine line) : IBaseCfgLine<TalkCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int NameID { get; } = line.Get<int>("name");
    public string Icon { get; } = line.Get<string>("icon");
    public int ContentID { get; } = line.Get<int>("context");

    /// <summary>1 when the speaker stands on the left.</summary>
    public int Direction { get; } = line.Get<int>("direction");

    /// <summary>0 ends the talk.</summary>
    public int NextID { get; } = line.Get<int>("next_id");

    public static TalkCfgLine Parse(DataLine line) => new(line);
}
