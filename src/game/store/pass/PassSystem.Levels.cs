/*
 * Derives levels, costs and repeats of the loop reward from one running total of points. The level
 * isn't stored: each query walks the tier costs again. Tier sends any level at or past the count
 * to the loop tier, so the same cost methods serve both kinds. AddPoint changes the total and
 * tells listeners whether a level or a repeat was gained.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.Pass;

namespace OrvoGame.Player.Pass;

// Points climb levels, counted from 0. Beyond the last they fill a reward that repeats.
public sealed partial class PassSystem
{
    public int GetPoint() => _passInfo.Points;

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
        // With costs of 100 and 150 and 120 points, left goes to 20 and then to -130, so level
        // stops at 1 and the result is 0. Exactly 100 points reach level 0 too, as left may be 0.
        var (level, left) = (0, GetPoint());
        while (level < GetMaxLevelCount() && (left -= GetLevelDeltaCost(level)) >= 0)
            level++;
        return level - 1;
    }

    public bool IsAtLastLevel() => GetPoint() >= GetMaxCost();

    public int GetMaxCost() => GetLevelTotalCost(GetMaxLevelCount() - 1);

    public int GetLoopLevelCost() => GetLevelDeltaCost(GetMaxLevelCount());

    public int GetOverflowPoint() => Math.Max(GetPoint() - GetMaxCost(), 0);

    public int GetLoopRewardCount() => GetOverflowPoint() / GetLoopLevelCost();

    public float GetLoopRewardProgress() => (float)(GetOverflowPoint() % GetLoopLevelCost()) / GetLoopLevelCost();

    /// <summary>In gems.</summary>
    public int GetLevelUpCost() => IsAtLastLevel() ? 0 : Tier(GetCurrentLevel() + 1).SkipCost;

    public void LevelUp() => AddPoint(GetLevelDeltaCost(GetCurrentLevel() + 1));

    /// <summary>Only an active season takes points.</summary>
    public void AddPoint(int point)
    {
        if (!_isActivated)
            return;
        // Taken before the points are added, to compare with afterwards.
        var (level, loops) = (GetCurrentLevel(), GetLoopRewardCount());
        _passInfo.Points += point;
        EventManager.Send(new PassPointChangeEvent(GetCurrentLevel() > level || GetLoopRewardCount() > loops));
    }

    private PassTierCfgLine Tier(int level) =>
        ConfigManager.PassTiers[level < GetMaxLevelCount() ? Season.Tiers[level] : Season.LoopTier]!;
}
