/*
 * Reports the fog dialog, with the fog value leading every event so that one area's events can be
 * grouped.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgFog
    {
        private const string Name = "dlg_fog";

        public static void ShowFrom(int fogValue, string from) => Send(Name, "show_from", $"{fogValue}_{from}");

        /// <summary>
        /// Fog 12 with 5 of 8 stars and 30 of 40 dragon power gives "12_5/8_30/40".
        /// </summary>
        public static void Show(int fogValue, int curStar, int maxStar, int curDragon, int maxDragon) =>
            Send(Name, "show", $"{fogValue}_{curStar}/{maxStar}_{curDragon}/{maxDragon}");

        public static void ShowCharge(int fogValue, int cur, int max) =>
            Send(Name, "show_charge", $"{fogValue}_{cur}/{max}");

        public static void ClickTip(int fogValue, string from) => Send(Name, "click_tip", $"{fogValue}_{from}");

        /// <summary>
        /// Sent under the key "click_charge", with the price held to two decimals.
        /// </summary>
        public static void ClickPurchase(int fogValue, float price) =>
            Send(Name, "click_charge", $"{fogValue}_{price:0.00}");

        public static void ClickClose(int value) => Send(Name, "click_close", $"{value}");
    }
}
