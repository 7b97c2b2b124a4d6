/*
 * Reports the dlg_dailyreward_show dialog, starting each payload with the day and the element id.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgDailyRewardShow
    {
        private const string Name = "dlg_dailyreward_show";

        public static void Show(int day, int elementId) => Send(Name, "show", $"{day}_{elementId}");

        public static void ClickClaim(int day, int elementId) => Send(Name, "click_claim", $"{day}_{elementId}");

        /// <summary>
        /// Appends the outcome as a third field, so this payload is one field longer than that of
        /// click_claim.
        /// </summary>
        public static void ClickAd(int day, int elementId, bool status) =>
            Send(Name, "click_ad", $"{day}_{elementId}_{Outcome(status)}");
    }
}
