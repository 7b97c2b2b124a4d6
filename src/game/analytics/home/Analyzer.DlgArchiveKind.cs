/*
 * Reports the dlg_archive_kind dialog through Send; tab and close payloads start with the kind id,
 * while click_chain carries only the chain id.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgArchiveKind
    {
        private const string Name = "dlg_archive_kind";

        public static void ShowFrom(string value) => Send(Name, "show_from", $"{value}");

        public static void ShowTab(int kindID, int num) => Send(Name, "show_tab", $"{kindID}_{num}");

        public static void ClickChain(int chainID) => Send(Name, "click_chain", $"{chainID}");

        /// <summary>
        /// Kind 2 and chain 15 give "2_15".
        /// </summary>
        public static void ClickClose(int kindID, int chainID) => Send(Name, "click_close", $"{kindID}_{chainID}");
    }
}
