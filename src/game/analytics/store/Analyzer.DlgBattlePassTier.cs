/*
 * Reports the battle pass tier dialog, from showing a level's price to buying or closing.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgBattlePassTier
    {
        private const string Name = "dlg_battlepass_tier";

        public static void Show(int passId, int level, int price) => Send(Name, "show", $"{passId}_{level}_{price}");

        /// <summary>
        /// Extends the value of Show with the result, worded by Outcome.
        /// </summary>
        public static void ClickPurchase(int passId, int level, int price, bool success) =>
            Send(Name, "click_purchase", $"{passId}_{level}_{price}_{Outcome(success)}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
