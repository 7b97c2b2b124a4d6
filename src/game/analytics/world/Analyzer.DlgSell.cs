/*
 * Sends the events of the sell dialog through Send, each with the dialog's name, an action and the
 * element's id as text.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgSell
    {
        private const string Name = "dlg_sell";

        public static void Show(int elementId) => Send(Name, "show", $"{elementId}");

        public static void ClickConfirm(int elementId) => Send(Name, "click_confirm", $"{elementId}");

        public static void ClickClose(int elementId) => Send(Name, "click_close", $"{elementId}");
    }
}
