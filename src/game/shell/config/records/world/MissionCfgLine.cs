using OrvoFramework.Game;
using OrvoGame.World.Mission;

namespace OrvoGame.Config.World;

/// <summary>A mission of the map, of a day or of the season pass.</summary>
public sealed class MissionCfgLine(DataLine line) : IBaseCfgLine<MissionCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int NextID { get; } = line.Get<int>("next_id");
    public int Name { get; } = line.Get<int>("name");

    /// <summary>A worker's icon when it begins with "icon_npc", else an element's.</summary>
    public string Res { get; } = line.Get<string>("res");
    public int Desc { get; } = line.Get<int>("des");
    public int Hint { get; } = line.Get<int>("hint_des");

    /// <summary>Gems that complete it at once.</summary>
    public int Cost { get; } = line.Get<int>("cost");
    public int Point { get; } = line.Get<int>("point");
    public MissionType Type { get; } = (MissionType)line.Get<int>("sort");

    /// <summary>The target may also name a whole chain.</summary>
    public bool IsChainID { get; } = line.Get<bool>("is_chainid");
    public int ParamID { get; } = line.Get<int>("param_id");
    public int ParamValue { get; } = line.Get<int>("param_value");
    public int Reward { get; } = line.Get<int>("reward");

    /// <summary>Open fog chunks of the camp at which it begins.</summary>
    public int Mist { get; } = line.Get<int>("mist");
    public int[]? GuideArray { get; } = line.GetList("guide");

    public static MissionCfgLine Parse(DataLine line) => new(line);
}
