/*
 * Reports how a screen was reached and which of its buttons was clicked. Each click but the one on
 * the rank carries the numbers the caller passes in, joined by underscores, with a slash between
 * progress and target.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ScrEvent
    {
        private const string Name = "evnt_scr";

        public static void ShowFrom(string from) => Send(Name, "show_form", $"{from}");

        /// <summary>
        /// Score 120, mission 3 of 10, 2 rewards and power 45 give 120_3/10_2_45.
        /// </summary>
        public static void ClickCamp(int score, int missionProgress, int missionTarget, int rewardCount, int power) =>
            Send(Name, "click_camp", $"{score}_{missionProgress}/{missionTarget}_{rewardCount}_{power}");

        public static void ClickCollection(int rewardCount, int currentProgress, int currentTarget) =>
            Send(Name, "click_collection", $"{rewardCount}_{currentProgress}/{currentTarget}");

        public static void ClickRank() => Send(Name, "click_rank");

        public static void ClickReward(int progress, int target) => Send(Name, "click_reward", $"{progress}/{target}");

        public static void ClickShop(int enableCount) => Send(Name, "click_shop", $"{enableCount}");
    }
}
