/*
 * Reports the shop dialog by tab, item and source, passing the caller's texts on to Send.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgShop
    {
        private const string Name = "dlg_shop";

        public static void Status(string status) => Send(Name, "status", $"{status}");

        /// <summary>
        /// Lowered without regard to the device's language, so one source has one spelling; type
        /// must not be null.
        /// </summary>
        public static void ShowFrom(string type) => Send(Name, "show_from", $"{type.ToLowerInvariant()}");

        public static void ShowTab(string tabName, float count) => Send(Name, "show_tab", $"{tabName}_{count}");

        public static void ClickItem(string tabName, string id, string type) =>
            Send(Name, "click_item", $"{tabName}_{id}_{type}");

        public static void ClickClose(string tabName) => Send(Name, "click_close", $"{tabName}");
    }
}
