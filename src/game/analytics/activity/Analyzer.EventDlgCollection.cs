/*
 * Reports the showing and closing of a dialog; pro follows the count unchanged, so 4 and 2/5 give
 * 4_2/5.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventDlgCollection
    {
        private const string Name = "evnt_dlg_collection";

        public static void Show(int count, string pro) => Send(Name, "show", $"{count}_{pro}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
