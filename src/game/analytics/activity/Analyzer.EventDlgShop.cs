/*
 * Reports the showing, item clicks and closing of a shop dialog.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventDlgShop
    {
        private const string Name = "evnt_dlg_shop";

        public static void Show(int count) => Send(Name, "show", $"{count}");

        /// <summary>
        /// Outcome turns the flag into a word, so item 12 gives 12_success or 12_fail.
        /// </summary>
        public static void ClickItem(int id, bool success) => Send(Name, "click_item", $"{id}_{Outcome(success)}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
