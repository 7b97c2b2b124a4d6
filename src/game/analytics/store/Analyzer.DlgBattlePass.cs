/*
 * Reports the battle pass dialog: its reward and task pages, the taps on them, and the state of
 * daily and season tasks. The pass id leads every value, so events can be grouped by pass, and the
 * remaining fields are joined with underscores in a fixed order before Send takes them.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgBattlePass
    {
        private const string Name = "dlg_battlepass";

        /// <summary>
        /// Ticket turns both flags into the second field; ShowTask has no such field, so its level
        /// comes second.
        /// </summary>
        public static void ShowReward(
            int passId, bool buy, bool isSupper, int level, int points, long remainSec, int actions) =>
            Send(Name, "show_reward", $"{passId}_{Ticket(buy, isSupper)}_{level}_{points}_{remainSec}_{actions}");

        public static void ShowTask(int passId, int level, int points, long remainSec, int actions) =>
            Send(Name, "show_task", $"{passId}_{level}_{points}_{remainSec}_{actions}");

        public static void ClickPass(int passId, string page, int level, int points, long remainSec) =>
            Send(Name, "click_pass", $"{passId}_{page}_{level}_{points}_{remainSec}");

        /// <summary>
        /// Flags become words: pass 2, claimable, free, level 5, reward 14 gives
        /// "2_claim_free_5_14".
        /// </summary>
        public static void ClickReward(int passId, bool canClaim, bool isFree, int level, int rewardId) => Send(
            Name, "click_reward",
            $"{passId}_{(canClaim ? "claim" : "show")}_{(isFree ? "free" : "pass")}_{level}_{rewardId}");

        public static void ClickSkip(int passId, int level, int price) =>
            Send(Name, "click_skip", $"{passId}_{level}_{price}");

        /// <summary>
        /// A daily task 3 worth 50 points on pass 2 gives "2_daily_3_50".
        /// </summary>
        public static void ClickTask(int passId, bool isDaily, int task, int gainPoints) =>
            Send(Name, "click_task", $"{passId}_{(isDaily ? "daily" : "season")}_{task}_{gainPoints}");

        public static void ShowJump(int passId, int level) => Send(Name, "show_jump", $"{passId}_{level}");

        public static void ClickJump(int passId, int level) => Send(Name, "click_jump", $"{passId}_{level}");

        public static void StatusTaskDaily(int passId, int task1, int task2, int task3) =>
            Send(Name, "status_task_daily", $"{passId}_{task1}_{task2}_{task3}");

        /// <summary>
        /// taskStatus is joined by the caller, unlike the three separate numbers of
        /// StatusTaskDaily.
        /// </summary>
        public static void StatusTaskSeason(int passId, int dayGroup, string taskStatus) =>
            Send(Name, "status_task_season", $"{passId}_{dayGroup}_{taskStatus}");
    }
}
