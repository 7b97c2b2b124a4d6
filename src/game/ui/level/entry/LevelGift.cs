using OrvoFramework.Game;
using OrvoGame.Config.Level;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>Shows how near the present is that a level gives for so many wins.</summary>
internal static class LevelGift
{
    /// <summary>Hidden for a level without one.</summary>
    /// <param name="taken">How many of its presents had been given.</param>
    public static void ShowGift(this WidgetRoot window, string path, LevelEntry level, int taken)
    {
        var list = level.Row is CommonALevelCfgLine { IsReward: true } row ? row.SweepReward : null;
        SweepRewardHelper.GetSweepRewardInfo(
            list, level.PassCount, taken, out var rewardID, out var wins, out var needed);
        window.SetActive(path, needed > 0);
        if (needed <= 0)
            return;
        wins = Math.Min(wins, needed);
        window.SetText($"{path}/Hint", Lang.Get(TextId.WinsToPresent, needed));
        window.SetText($"{path}/Text", $"{wins} / {needed}");
        window.SetBar($"{path}/Bar", (float)wins / needed);
        window.ShowIcon($"{path}/Icon", rewardID);
    }
}
