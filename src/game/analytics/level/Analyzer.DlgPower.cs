/*
 * Reports the dlg_power dialog; the first field is the current power in show_from and click_claim,
 * but the purchase number in show and click_purchase.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgPower
    {
        private const string Name = "dlg_power";

        public static void ShowFrom(int currentPower, string comeFrom) =>
            Send(Name, "show_from", $"{currentPower}_{comeFrom}");

        /// <summary>
        /// The words are spelled out because a bool placed straight into the string would come out
        /// as "True" or "False".
        /// </summary>
        public static void Show(int purchaseNum, int price, bool hasAd) =>
            Send(Name, "show", $"{purchaseNum}_{price}_{(hasAd ? "true" : "false")}");

        public static void ClickPurchase(int purchasePowerNum, int price, bool isSuccess) =>
            Send(Name, "click_purchase", $"{purchasePowerNum}_{price}_{Outcome(isSuccess)}");

        public static void ClickClaim(int currentPower, bool isSuccess) =>
            Send(Name, "click_claim", $"{currentPower}_{Outcome(isSuccess)}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
