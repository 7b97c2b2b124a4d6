/*
 * Reports where a dialog was opened from, the claim and the closing; the first two start with the
 * level.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventDlgSettle
    {
        private const string Name = "evnt_dlg_settle";

        public static void ShowFrom(int level, string from) => Send(Name, "show_from", $"{level}_{from}");

        /// <summary>
        /// A comma follows the level here, but an underscore in ShowFrom.
        /// </summary>
        public static void ClickClaim(int level, string info) => Send(Name, "click_claim", $"{level},{info}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
