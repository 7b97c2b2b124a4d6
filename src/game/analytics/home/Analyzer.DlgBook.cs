/*
 * Reports the dlg_book dialog through Send; tab, item and close payloads begin with the book id,
 * but click_merge begins with the id it is given.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgBook
    {
        private const string Name = "dlg_book";

        public static void Show(int num) => Send(Name, "show", $"{num}");

        public static void ShowTab(int bookId, int num) => Send(Name, "show_tab", $"{bookId}_{num}");

        /// <summary>
        /// Outcome supplies the last field, so the wording matches the other dialogs that use it,
        /// such as DlgPower.
        /// </summary>
        public static void ClickItem(int bookId, bool isSuccess) =>
            Send(Name, "click_item", $"{bookId}_{Outcome(isSuccess)}");

        public static void ClickMerge(int id, int count) => Send(Name, "click_merge", $"{id}_{count}");

        public static void ClickClose(int bookId) => Send(Name, "click_close", $"{bookId}");
    }
}
