/*
 * Reports the dlg_level_chest_unlock dialog, from its opening to purchase or close. All payloads
 * but that of show_from begin with chestID_price_time, the field order DlgLevelChest uses.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgLevelChestUnlock
    {
        private const string Name = "dlg_level_chest_unlock";

        public static void ShowFrom(string from) => Send(Name, "show_from", $"{from}");

        public static void Show(int chestID, int price, int time) => Send(Name, "show", $"{chestID}_{price}_{time}");

        /// <summary>
        /// status is free text from the caller, not a flag put through Outcome as in DlgPower.
        /// </summary>
        public static void ClickPurchase(int chestID, int price, int time, string status) =>
            Send(Name, "click_purchase", $"{chestID}_{price}_{time}_{status}");

        public static void ClickClose(int chestID, int price, int time) =>
            Send(Name, "click_close", $"{chestID}_{price}_{time}");
    }
}
