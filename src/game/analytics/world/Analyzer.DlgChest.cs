/*
 * Reports the chest dialog by element id.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgChest
    {
        private const string Name = "dlg_chest";

        public static void Show(int elementID) => Send(Name, "show", $"{elementID}");

        /// <summary>
        /// The attempt is sent whether or not it works; Outcome words the result in the last field.
        /// </summary>
        public static void ClickUnlock(int elementID, bool isSuccess) =>
            Send(Name, "click_unlock", $"{elementID}_{Outcome(isSuccess)}");

        public static void ClickClose(int elementID) => Send(Name, "click_close", $"{elementID}");
    }
}
