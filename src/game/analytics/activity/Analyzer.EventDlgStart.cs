/*
 * Reports the showing and the start click of a dialog, both with s as a plain number, and the
 * closing without a value.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventDlgStart
    {
        private const string Name = "evnt_dlg_start";

        public static void Show(long s) => Send(Name, "show", $"{s}");

        public static void ClickStart(long s) => Send(Name, "click_start", $"{s}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
