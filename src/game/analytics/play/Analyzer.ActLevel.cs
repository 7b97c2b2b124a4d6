/*
 * Reports the course of a level under act_level, from start to finish, failure, quit or reset.
 * Each payload starts with Scene, which is read at the call, so the event belongs to whatever
 * Scene holds at that moment. passCount and playCount follow, and every action but start_level
 * ends with the elapsed time.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActLevel
    {
        private const string Name = "act_level";

        public static void StartLevel(int passCount, int playCount) =>
            Send(Name, "start_level", $"{Scene}_{passCount}_{playCount}");

        /// <summary>
        /// elapsTime is written without rounding, unlike the two decimals of purchase_land in
        /// ActGemCost.
        /// </summary>
        public static void ContinueLevel(int passCount, int playCount, float elapsTime) =>
            Send(Name, "continue_level", $"{Scene}_{passCount}_{playCount}_{elapsTime}");

        public static void QuitLevel(int passCount, int playCount, float elapsTime) =>
            Send(Name, "quit_level", $"{Scene}_{passCount}_{playCount}_{elapsTime}");

        public static void ResetLevel(int passCount, int playCount, float elapsTime) =>
            Send(Name, "reset_level", $"{Scene}_{passCount}_{playCount}_{elapsTime}");

        public static void FinishLevel(int passCount, int playCount, float elapsTime) =>
            Send(Name, "finish_level", $"{Scene}_{passCount}_{playCount}_{elapsTime}");

        public static void FailLevel(int passCount, int playCount, float elapsTime) =>
            Send(Name, "fail_level", $"{Scene}_{passCount}_{playCount}_{elapsTime}");
    }
}
