/*
 * Reports the dlg_dailytask dialog, its task clicks and its closing.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgDailyTask
    {
        private const string Name = "dlg_dailytask";

        /// <summary>
        /// Week comes before day here, whereas the reward events of ActDailyTask write the day
        /// first.
        /// </summary>
        public static void Show(int wkNum, int dayNum) => Send(Name, "show", $"{wkNum}_{dayNum}");

        public static void ClickTask(int missionID, int elementID) =>
            Send(Name, "click_task", $"{missionID}_{elementID}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
