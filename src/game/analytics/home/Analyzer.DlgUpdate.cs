/*
 * Reports the dlg_update dialog with flags written by Digit; show carries both, click_update only
 * the close-button flag and click_close only the update flag.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgUpdate
    {
        private const string Name = "dlg_update";

        public static void Show(bool isUpdateShow, bool isCloseBtnShow) =>
            Send(Name, "show", $"{Digit(isUpdateShow)}_{Digit(isCloseBtnShow)}");

        public static void ClickUpdate(bool isCloseBtnShow) => Send(Name, "click_update", $"{Digit(isCloseBtnShow)}");

        public static void ClickClose(bool isUpdateShow) => Send(Name, "click_close", $"{Digit(isUpdateShow)}");
    }
}
