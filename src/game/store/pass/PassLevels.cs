using OrvoGame.Config;
using OrvoGame.Config.Pass;

namespace OrvoGame.Player.Pass;

/// <summary>Points climb levels, counted from 0. Beyond the last they fill a reward that repeats.</summary>
public sealed class PassLevels(PassInfo info)
{
    private PassCfgLine Season => info.Season!;

    public int GetMaxLevelCount() => Season.Tiers.Length;

    /// <summary>Those that stand out, counted from 1.</summary>
    public int[] GetNodeTiers() => Season.NodeTiers ?? [];

    public int GetLevelDeltaCost(int level) => Tier(level).Score;

    public int GetLevelTotalCost(int level)
    {
        var sum = 0;
        for (var i = 0; i <= level; i++)
            sum += GetLevelDeltaCost(i);
        return sum;
    }

    /// <summary>-1 until the first is reached.</summary>
    public int GetCurrentLevel()
    {
        var (level, left) = (0, info.Points);
        while (level < GetMaxLevelCount() && (left -= GetLevelDeltaCost(level)) >= 0)
            level++;
        return level - 1;
    }

    public bool IsAtLastLevel() => info.Points >= GetMaxCost();

    public int GetMaxCost() => GetLevelTotalCost(GetMaxLevelCount() - 1);

    public int GetLoopLevelCost() => GetLevelDeltaCost(GetMaxLevelCount());

    public int GetOverflowPoint() => Math.Max(info.Points - GetMaxCost(), 0);

    public int GetLoopRewardCount() => GetOverflowPoint() / GetLoopLevelCost();

    public float GetLoopRewardProgress() => (float)(GetOverflowPoint() % GetLoopLevelCost()) / GetLoopLevelCost();

    /// <summary>In gems.</summary>
    public int GetLevelUpCost() => IsAtLastLevel() ? 0 : Tier(GetCurrentLevel() + 1).SkipCost;

    /// <summary>Beyond the last level, the one that repeats.</summary>
    internal PassTierCfgLine Tier(int level) =>
        ConfigManager.PassTiers[level < GetMaxLevelCount() ? Season.Tiers[level] : Season.LoopTier]!;
}
