/*
 * Reports the charge dialog: where it was opened from, which item was acted on, and its closing.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgCharge
    {
        private const string Name = "dlg_charge";

        public static void ShowFrom(string from) => Send(Name, "show_from", $"{from}");

        public static void ClickItem(int id, string action) => Send(Name, "click_item", $"{id}_{action}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
