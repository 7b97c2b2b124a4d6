/*
 * Reports the piggy bank dialog: its source, what it shows, and the taps on charge and close.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgPiggyBank
    {
        private const string Name = "dlg_piggybank";

        public static void ShowFrom(int id, string from) => Send(Name, "show_from", $"{id}_{from}");

        public static void Show(int id, int stage, int totalStage, string price, int restTime) =>
            Send(Name, "show", $"{id}_{stage}/{totalStage}_{price}_{restTime}");

        /// <summary>
        /// Uses the layout of Show, with stage 2 of 5 written "2/5", so the two can be matched.
        /// </summary>
        public static void ClickCharge(int id, int stage, int totalStage, string price, int restTime) =>
            Send(Name, "click_charge", $"{id}_{stage}/{totalStage}_{price}_{restTime}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
