/*
 * Reports the battle pass purchase dialog being shown, charged from and closed.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgBattlePassPurchace
    {
        private const string Name = "dlg_battlepass_purchace";

        public static void Show(int passId, int level, int points, long remainTime, string price1, string price2) =>
            Send(Name, "show", $"{passId}_{level}_{points}_{remainTime}_{price1}_{price2}");

        /// <summary>
        /// Matches Show up to the remaining time, then carries one price where Show lists both.
        /// </summary>
        public static void ClickCharge(int passId, int level, int points, long remainTime, string price) =>
            Send(Name, "click_charge", $"{passId}_{level}_{points}_{remainTime}_{price}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
