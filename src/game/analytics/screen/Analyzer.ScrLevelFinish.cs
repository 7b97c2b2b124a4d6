/*
 * Reports the level finish screen, with separate keys for what is shown, clicked and chosen, and
 * for items and chests.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ScrLevelFinish
    {
        private const string Name = "scr_level_finish";

        /// <summary>
        /// The ids arrive already joined by the caller and go out unchanged.
        /// </summary>
        public static void ShowItem(string elementIDs) => Send(Name, "show_item", $"{elementIDs}");

        public static void ShowChest(int boxID, int price) => Send(Name, "show_chest", $"{boxID}_{price}");

        /// <summary>
        /// Element 40 at price 15 with status "ok" gives "40_15_ok"; ClickChest uses the same
        /// layout.
        /// </summary>
        public static void ClickItem(int elementID, int price, string status) =>
            Send(Name, "click_item", $"{elementID}_{price}_{status}");

        public static void ClickChest(int boxID, int price, string status) =>
            Send(Name, "click_chest", $"{boxID}_{price}_{status}");

        public static void ClickContinue() => Send(Name, "click_continue");

        public static void ChooseItem(string items) => Send(Name, "choose_item", $"{items}");

        public static void ChooseChest(int boxID, int price) => Send(Name, "choose_chest", $"{boxID}_{price}");
    }
}
