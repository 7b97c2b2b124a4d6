/*
 * Reports the daily bundle dialog, with the bundle id and day leading each value passed to Send.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgDailyBundle
    {
        private const string Name = "dlg_dailybundle";

        public static void ShowFrom(int dailyBundleID, int day, string from) =>
            Send(Name, "show_from", $"{dailyBundleID}_{day}_{from}");

        /// <summary>
        /// dayList is ready-made text from the caller and goes in unchanged, as in the click
        /// events.
        /// </summary>
        public static void Show(int dailyBundleID, int dayID, string dayList) =>
            Send(Name, "show", $"{dailyBundleID}_{dayID}_{dayList}");

        public static void ClickCharge(int dailyBundleID, int dayID, string dayList) =>
            Send(Name, "click_charge", $"{dailyBundleID}_{dayID}_{dayList}");

        /// <summary>
        /// The tier is added last, so the first three fields line up with ClickCharge.
        /// </summary>
        public static void ClickTier(int dailyBundleID, int dayID, string dayList, int tierID) =>
            Send(Name, "click_tier", $"{dailyBundleID}_{dayID}_{dayList}_{tierID}");

        public static void ClickClose(int dailyBundleID, int dayID, string dayList) =>
            Send(Name, "click_close", $"{dailyBundleID}_{dayID}_{dayList}");
    }
}
