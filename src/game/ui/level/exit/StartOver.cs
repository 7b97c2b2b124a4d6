using OrvoFramework.Game;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>Asks before the run is given up, which leads back to the level map.</summary>
internal static class StartOver
{
    /// <param name="isFree">The next run costs no energy.</param>
    public static void Ask(int title, string text, AssetUri? image = null, bool isFree = false)
    {
        var record = LevelManager.GetCurrentMapItemInfo()!;
        MessageBoxHelper.ShowWorldStatus(
            title, text, TextId.StartOver, TextId.KeepGoing, button => OnAnswer(button, record, isFree), image);
    }

    private static void OnAnswer(MessageBoxButton button, LevelMapItemInfo record, bool isFree)
    {
        if (button != MessageBoxButton.First)
        {
            Analyzer.DlgLevelReset.ClickClose(record.PassCount, record.PlayCount);
            return;
        }
        Ferry.Cross(() =>
        {
            LevelManager.ResetLevel();
            LevelManager.Info.IsRunPaid = isFree;
            Analyzer.ActLevel.ResetLevel(record.PassCount, record.PlayCount, record.ReportedTime);
            LevelManager.LeaveLevel(true);
            Analyzer.DlgLevelReset.ClickReset(record.PassCount, record.PlayCount);
        });
    }
}
