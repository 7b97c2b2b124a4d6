/*
 * Reports the charge bundle dialog; show, charge and close share the layout bundle, price, time,
 * so they can be compared directly.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgChargeBundle
    {
        private const string Name = "dlg_chargebundle";

        /// <summary>
        /// Tells a tap from an automatic popup: bundle 3 at "4.99" gives "3_4.99_click" or
        /// "3_4.99_auto".
        /// </summary>
        public static void ShowFrom(int bundleId, string price, bool isClick) =>
            Send(Name, "show_from", $"{bundleId}_{price}_{(isClick ? "click" : "auto")}");

        public static void Show(int bundleId, string price, long time) =>
            Send(Name, "show", $"{bundleId}_{price}_{time}");

        public static void ClickCharge(int bundleId, string price, long time) =>
            Send(Name, "click_charge", $"{bundleId}_{price}_{time}");

        public static void ClickClose(int bundleId, string price, long time) =>
            Send(Name, "click_close", $"{bundleId}_{price}_{time}");
    }
}
