/*
 * Reports the house dialog, where a house is restored for a price or through an ad; the ad events
 * carry no price.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgHouse
    {
        private const string Name = "dlg_house";

        public static void Show(int elementId, int price) => Send(Name, "show", $"{elementId}_{price}");

        public static void ShowAd(int elementId) => Send(Name, "show_ad", $"{elementId}");

        /// <summary>
        /// Sent for failed attempts too, with Outcome wording the result last.
        /// </summary>
        public static void ClickRestore(int elementId, int price, bool isSuccess) =>
            Send(Name, "click_restore", $"{elementId}_{price}_{Outcome(isSuccess)}");

        public static void ClickAd(int elementId) => Send(Name, "click_ad", $"{elementId}");

        public static void ClickClose(int elementId, int price) => Send(Name, "click_close", $"{elementId}_{price}");
    }
}
