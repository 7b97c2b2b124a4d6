/*
 * Reports the rate and close clicks of dlg_feedback_show, both with the stage; it has no show
 * action.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgFeedBackShow
    {
        private const string Name = "dlg_feedback_show";

        public static void ClickRate(int stage) => Send(Name, "click_rate", $"{stage}");

        public static void ClickClose(int stage) => Send(Name, "click_close", $"{stage}");
    }
}
