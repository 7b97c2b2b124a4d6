/*
 * Reports the dlg_book_merge dialog with one payload shape for show, merge and close, so id 5 and
 * count 3 give "5_3" in each.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgBookMerge
    {
        private const string Name = "dlg_book_merge";

        public static void Show(int id, int count) => Send(Name, "show", $"{id}_{count}");

        public static void ClickMerge(int id, int count) => Send(Name, "click_merge", $"{id}_{count}");

        public static void ClickClose(int id, int count) => Send(Name, "click_close", $"{id}_{count}");
    }
}
