/*
 * Reports the shop's buy dialog as shown, purchased from or closed, each with the same tab and
 * item pair.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgShopBuy
    {
        private const string Name = "dlg_shop_buy";

        public static void Show(string tabName, string id) => Send(Name, "show", $"{tabName}_{id}");

        public static void ClickPurchase(string tabName, string id) => Send(Name, "click_purchase", $"{tabName}_{id}");

        public static void ClickClose(string tabName, string id) => Send(Name, "click_close", $"{tabName}_{id}");
    }
}
