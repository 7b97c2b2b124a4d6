/*
 * Reports the reset and close clicks of dlg_level_reset, with the same payload as DlgLevelQuit,
 * which has a click_reset of its own.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgLevelReset
    {
        private const string Name = "dlg_level_reset";

        public static void ClickReset(int passCount, int playCount) =>
            Send(Name, "click_reset", $"{passCount}_{playCount}");

        public static void ClickClose(int passCount, int playCount) =>
            Send(Name, "click_close", $"{passCount}_{playCount}");
    }
}
