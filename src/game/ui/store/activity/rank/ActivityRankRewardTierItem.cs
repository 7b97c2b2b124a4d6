/*
 * Draws one reward tier in the leaderboard's list and opens its full reward on a tap. The button
 * is wired once in the constructor, while UpdateData sets the tier that View reads, so it must run
 * before a tap.
 */
using OrvoFramework.Game;
using OrvoGame.Config.Activity;
using OrvoGame.Helper;

namespace OrvoGame.UI.Activity;

/// <summary>A range of ranks, and the way to its reward.</summary>
internal sealed class ActivityRankRewardTierItem
{
    private readonly SceneObject _row;
    private int _level;
    private ActivityRankRewardCfgLine _data = null!;

    public ActivityRankRewardTierItem(SceneObject row)
    {
        _row = row;
        row.Find("Content/View").AddButton(View);
    }

    /// <summary>
    /// A tier from 4 to 4 gives a single number; one from 4 to 10 gives both, joined by a hyphen.
    /// </summary>
    public static string FormatRanks(ActivityRankRewardCfgLine tier) => tier.RankBegin == tier.RankEnd
        ? MiscHelper.FormatNumber(tier.RankBegin)
        : $"{MiscHelper.FormatNumber(tier.RankBegin)}-{MiscHelper.FormatNumber(tier.RankEnd)}";

    public void UpdateData(int level, ActivityRankRewardCfgLine tier)
    {
        (_level, _data) = (level, tier);
        _row.ShowRank(tier.Tier);
        _row.SetText("Content/Name", FormatRanks(tier));
        // Index 0 is the id of the first pair, so the first reward stands for the whole tier.
        _row.ShowIcon("Content/Icon", tier.RewardList![0]);
    }

    private void View()
    {
        UIManager.OpenUI<ActivityRankRewardViewUI>(_data, null);
        Analyzer.EventDlgSettle.ShowFrom(_level, "view");
        Analyzer.EventDlgRank.ClickView(_level);
    }
}
