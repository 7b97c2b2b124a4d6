using OrvoFramework.Game;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>Asks before the run is given up, which leads back to the level map.</summary>
internal static class StartOver
{
    /// <summary>Out of a dead end, once for each level, the next run costs no energy.</summary>
    public static bool IsFree => LevelManager.GetCurrentMapItemInfo() is { IsStartFree: true };

    public static void Ask(int title, string text, AssetUri? image = null)
    {
        var record = LevelManager.GetCurrentMapItemInfo()!;
        MessageBoxHelper.ShowWorldStatus(
            title, text, TextId.StartOver, TextId.KeepGoing, button => OnAnswer(button, record), image);
    }

    private static void OnAnswer(MessageBoxButton button, LevelMapItemInfo record)
    {
        if (button != MessageBoxButton.First)
        {
            Analyzer.DlgLevelReset.ClickClose(record.PassCount, record.PlayCount);
            return;
        }
        Ferry.Cross(() =>
        {
            LevelManager.ResetLevel();
            Analyzer.ActLevel.ResetLevel(record.PassCount, record.PlayCount, record.ReportedTime);
            LevelManager.LeaveLevel(true);
            Analyzer.DlgLevelReset.ClickReset(record.PassCount, record.PlayCount);
        });
    }
}
