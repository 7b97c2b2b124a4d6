/*
 * Reports the element update dialog: what it asks for, what is given, and the update or closing
 * that follows.
 */
using OrvoGame.Player.Currency;

namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgElementUpdate
    {
        private const string Name = "dlg_element_update";

        public static void Show(int elementID, Dictionary<int, string> requireElements) =>
            Send(Name, "show", $"{elementID}_{CombineDictionary(requireElements)}");

        /// <summary>
        /// Shares the key "show" with the overload above but sends the id alone, for updates
        /// without required elements.
        /// </summary>
        public static void Show(int elementID) => Send(Name, "show", $"{elementID}");

        public static void ClickGive(int elementID, int requireElementID, int currencyCount, int needCount) =>
            Send(Name, "click_give", $"{elementID}_{requireElementID}_{currencyCount}/{needCount}");

        /// <summary>
        /// The currency goes out as its lowercased name, so CurrencyType.Gem becomes "gem",
        /// followed by the result.
        /// </summary>
        public static void ClickUpdate(int elementID, int price, CurrencyType type, bool isSuccess) => Send(
            Name, "click_update",
            $"{elementID}_{price}_{type.ToString().ToLowerInvariant()}_{Outcome(isSuccess)}");

        public static void ClickClose(int elementID) => Send(Name, "click_close", $"{elementID}");
    }
}
