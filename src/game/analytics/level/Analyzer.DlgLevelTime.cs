/*
 * Reports the dlg_level_time dialog, each payload led by passCount_playCount. Show, purchase and
 * close then add buyTime and price, in that order.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgLevelTime
    {
        private const string Name = "dlg_level_time";

        public static void ShowFrom(int passCount, int playCount, string from) =>
            Send(Name, "show_from", $"{passCount}_{playCount}_{from}");

        public static void Show(int passCount, int playCount, int buyTime, int price) =>
            Send(Name, "show", $"{passCount}_{playCount}_{buyTime}_{price}");

        /// <summary>
        /// Repeats the four fields of show and puts the caller's status last: 2, 5, 60, 10 and "ok"
        /// give "2_5_60_10_ok".
        /// </summary>
        public static void ClickPurchase(int passCount, int playCount, int buyTime, int price, string status) =>
            Send(Name, "click_purchase", $"{passCount}_{playCount}_{buyTime}_{price}_{status}");

        public static void ClickClose(int passCount, int playCount, int buyTime, int price) =>
            Send(Name, "click_close", $"{passCount}_{playCount}_{buyTime}_{price}");
    }
}
