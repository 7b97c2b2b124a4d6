/*
 * Reports the dlg_feedback dialog, each action carrying only the stage; show_from takes that
 * number here, unlike the text in DlgArchiveKind.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgFeedBack
    {
        private const string Name = "dlg_feedback";

        public static void ShowFrom(int stage) => Send(Name, "show_from", $"{stage}");

        public static void ClickLike(int stage) => Send(Name, "click_like", $"{stage}");

        public static void ClickClose(int stage) => Send(Name, "click_close", $"{stage}");
    }
}
