/*
 * Reports the level screen: where it was opened from, the level's play record, and taps on back,
 * added time and missions.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ScrLevel
    {
        private const string Name = "scr_level";

        public static void ShowFrom(string from) => Send(Name, "show_from", $"{from}");

        /// <summary>
        /// elapseTime goes out unrounded, after the level and its pass and play counts.
        /// </summary>
        public static void Show(int levelID, int passCount, int playCount, float elapseTime) =>
            Send(Name, "Show", $"{levelID}_{passCount}_{playCount}_{elapseTime}");

        public static void ClickBack(int time) => Send(Name, "click_back", $"{time}");

        public static void ClickAddTime(int time) => Send(Name, "click_add_time", $"{time}");

        public static void ClickMission(int missionId) => Send(Name, "click_mission", $"{missionId}");
    }
}
