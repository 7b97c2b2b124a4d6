/*
 * Reports daily tasks and their rewards under act_dailytask, from status through progress to
 * collection.
 */
using OrvoGame.World.Mission;

namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActDailyTask
    {
        private const string Name = "act_dailytask";

        /// <summary>
        /// Takes week then day but writes the day first: week 2 and day 5 give "5_2".
        /// </summary>
        public static void StatusReward(int wkNum, int dayNum) => Send(Name, "status_reward", $"{dayNum}_{wkNum}");

        public static void StatusDailyTask(string msg) => Send(Name, "status_dailytask", $"{msg}");

        /// <summary>
        /// Takes day then week, the reverse of StatusReward, yet yields the same field order.
        /// </summary>
        public static void ProgressReward(int dayNum, int wkNum) => Send(Name, "progress_reward", $"{dayNum}_{wkNum}");

        /// <summary>
        /// FormatReport builds the whole payload, as it does in ActMission, so a change there
        /// alters both events.
        /// </summary>
        public static void ProgressDailyTask(MissionInfo mission) =>
            Send(Name, "progress_dailytask", $"{mission.FormatReport()}");

        public static void CollectDailyTask(int missionID) => Send(Name, "collect_dailytask", $"{missionID}");

        public static void CollectReward(int tier, int elementID) =>
            Send(Name, "collect_reward", $"{tier}_{elementID}");
    }
}
