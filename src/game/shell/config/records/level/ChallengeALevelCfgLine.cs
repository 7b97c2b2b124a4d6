using OrvoFramework.Game;

namespace OrvoGame.Config.Level;

/// <summary>Its lists hold the first, the second and the third win.</summary>
public sealed class ChallengeALevelCfgLine(DataLine line) : ALevelCfgLine(line), IBaseCfgLine<ChallengeALevelCfgLine>
{
    public int[] ActionPointList { get; } = line.GetLenientList("action_point");
    public int[] TimeList { get; } = line.GetLenientList("challenge_time");
    public int[] RewardList { get; } = line.GetLenientList("challenge_reward");

    /// <summary>What a second reward costs.</summary>
    public int[] DoubleList { get; } = line.GetLenientList("reward_double");
    public int CommonLevelID { get; } = line.Get<int>("change_id");

    public static ChallengeALevelCfgLine Parse(DataLine line) => new(line);
}
