/*
 * Reports the showing of a dialog with s as a plain number, and its closing without a value.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventDlgComing
    {
        private const string Name = "evnt_dlg_coming";

        public static void Show(long s) => Send(Name, "show", $"{s}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
