/*
 * Reports the dlg_archive_chain dialog through Send, each payload led by the chain id except that
 * of show_from, which carries only the caller's text.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgArchiveChain
    {
        private const string Name = "dlg_archive_chain";

        public static void ShowFrom(string value) => Send(Name, "show_from", $"{value}");

        public static void Show(int chainID, int num) => Send(Name, "show", $"{chainID}_{num}");

        public static void ClickElement(int chainID, int level) => Send(Name, "click_element", $"{chainID}_{level}");

        public static void ClickBack(int chainID) => Send(Name, "click_back", $"{chainID}");
    }
}
