/*
 * Reports the dlg_level_chest dialog; both unlock actions share the payload chestID_price_time,
 * while click_collect carries the chest id alone.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgLevelChest
    {
        private const string Name = "dlg_level_chest";

        /// <summary>
        /// The caller joins the ids beforehand; they are passed on as given.
        /// </summary>
        public static void ShowChest(string ids) => Send(Name, "show_chest", $"{ids}");

        public static void ShowUnlock(int chestID, int price, int time) =>
            Send(Name, "show_unlock", $"{chestID}_{price}_{time}");

        public static void ClickUnlock(int chestID, int price, int time) =>
            Send(Name, "click_unlock", $"{chestID}_{price}_{time}");

        public static void ClickCollect(int chestID) => Send(Name, "click_collect", $"{chestID}");
    }
}
