/*
 * Reports the jar dialog as shown, unlocked or closed, with element, price and time in the same
 * order.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgJar
    {
        private const string Name = "dlg_jar";

        public static void Show(int elementID, int price, int time) =>
            Send(Name, "show", $"{elementID}_{price}_{time}");

        /// <summary>
        /// The result comes last, so the leading fields still match Show.
        /// </summary>
        public static void ClickUnlock(int elementID, int price, int time, bool isSuccess) =>
            Send(Name, "click_unlock", $"{elementID}_{price}_{time}_{Outcome(isSuccess)}");

        public static void ClickClose(int elementID, int price, int time) =>
            Send(Name, "click_close", $"{elementID}_{price}_{time}");
    }
}
