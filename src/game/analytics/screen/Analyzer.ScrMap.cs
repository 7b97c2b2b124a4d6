/*
 * Reports the map screen: how it was opened, what it shows and the taps on camp, levels, chests
 * and start. Each method joins its numbers with underscores and passes them to Send under the
 * shared event name.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ScrMap
    {
        private const string Name = "scr_map";

        public static void ShowFrom(string value) => Send(Name, "show_from", $"{value}");

        public static void Show(int levelId, int chestCount) => Send(Name, "show", $"{levelId}_{chestCount}");

        public static void ClickCamp(int userPower, int npcEndurance) =>
            Send(Name, "click_camp", $"{userPower}_{npcEndurance}");

        /// <summary>
        /// Keeps the same fields and order as ClickStart, so picking a level and starting it can be
        /// matched by value.
        /// </summary>
        public static void ClickLevel(int levelID, int passCount, int playCount) =>
            Send(Name, "click_level", $"{levelID}_{passCount}_{playCount}");

        public static void ClickLevelChest(int chestCount) => Send(Name, "click_levelchest", $"{chestCount}");

        public static void ClickStart(int levelID, int passCount, int playCount) =>
            Send(Name, "click_start", $"{levelID}_{passCount}_{playCount}");

        public static void ShowPowerAd(int userPower) => Send(Name, "show_power_ad", $"{userPower}");

        public static void ClickStarChest(int level, string status) =>
            Send(Name, "click_starchest", $"{level}_{status}");
    }
}
