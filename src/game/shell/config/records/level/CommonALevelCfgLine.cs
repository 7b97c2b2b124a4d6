/*
 * Adds the costs, chest and rewards of a common level to what its base class reads. The free and
 * the paid rewards are spread over several columns, which Join puts into one text before
 * UniqueWeightCalculator parses it; either result can be null.
 */
using OrvoFramework.Game;
using OrvoGame.World;

namespace OrvoGame.Config.Level;

public sealed class CommonALevelCfgLine(DataLine line) : ALevelCfgLine(line), IBaseCfgLine<CommonALevelCfgLine>
{
    public int ActionPoint { get; } = line.Get<int>("action_point");

    /// <summary>0 for no chest.</summary>
    public int BoxReward { get; } = line.Get<int>("box_reward");
    public int BoxCost { get; } = line.Get<int>("box_cost");
    public UniqueWeightCalculator? FreeReward { get; } =
        UniqueWeightCalculator.Parse(Join(line, "free_reward_1", "free_reward_2"));
    public int FreeCount { get; } = line.Get<int>("free_count");
    public UniqueWeightCalculator? PayReward { get; } =
        UniqueWeightCalculator.Parse(Join(line, "pay_reward_1", "pay_reward_2", "pay_reward_3", "pay_reward_4"));
    public int PayCount { get; } = line.Get<int>("pay_count");
    public string SweepReward { get; } = line.Get<string>("sweep_reward");
    public bool IsReward { get; } = line.Get<bool>("is_reward");
    public int[] RewardShowList { get; } = line.GetLenientList("reward_show");

    /// <summary>Gems, by the index of the drawn <see cref="PayReward"/>.</summary>
    public int[] PayRewardCost { get; } = line.GetLenientList("pay_reward_cost");

    public static CommonALevelCfgLine Parse(DataLine line) => new(line);

    /// <summary>
    /// Blank columns are dropped so that no empty piece stands between two bars: "a", "" and "c"
    /// give "a|c". The order of the keys is kept, which matters because PayRewardCost goes by
    /// index.
    /// </summary>
    private static string Join(DataLine line, params string[] keys) =>
        string.Join('|', keys.Select(line.Get<string>).Where(static text => !string.IsNullOrWhiteSpace(text)));
}
