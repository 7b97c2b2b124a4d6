/*
 * Reports the four clicks of dlg_level_quit, each with passCount before playCount. Both are ints,
 * so swapped arguments compile and only the payload shows it: passCount 3 and playCount 8 must
 * give "3_8".
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgLevelQuit
    {
        private const string Name = "dlg_level_quit";

        public static void ClickCamp(int passCount, int playCount) =>
            Send(Name, "click_camp", $"{passCount}_{playCount}");

        public static void ClickReset(int passCount, int playCount) =>
            Send(Name, "click_reset", $"{passCount}_{playCount}");

        public static void ClickMap(int passCount, int playCount) =>
            Send(Name, "click_map", $"{passCount}_{playCount}");

        public static void ClickClose(int passCount, int playCount) =>
            Send(Name, "click_close", $"{passCount}_{playCount}");
    }
}
