/*
 * Reports the showing, joining and closing of the dlg_facebookgroup dialog as bare actions,
 * without a payload.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgFaceBookGroup
    {
        private const string Name = "dlg_facebookgroup";

        public static void Show() => Send(Name, "show");

        public static void ClickJoin() => Send(Name, "click_join");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
