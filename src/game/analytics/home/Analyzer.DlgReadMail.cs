/*
 * Reports the dlg_read_mail dialog, each payload led by the mail id; show and click_claim add a
 * reward list built by Rewards.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgReadMail
    {
        private const string Name = "dlg_read_mail";

        public static void ShowFrom(string id, int isRead, int isCollected) =>
            Send(Name, "show_from", $"{id}_{isRead}_{isCollected}");

        public static void Show(string id, int[] reward, int[] rewardCount) =>
            Send(Name, "show", $"{id}_{Rewards(reward, rewardCount)}");

        /// <summary>
        /// When isUpdate is true the arrays are not read and the word "update" takes the place of
        /// the reward list.
        /// </summary>
        public static void ClickClaim(string id, int[] reward, int[] rewardCount, bool isUpdate) =>
            Send(Name, "click_claim", $"{id}_{(isUpdate ? "update" : Rewards(reward, rewardCount))}");

        public static void ClickClose(string id) => Send(Name, "click_close", $"{id}");

        /// <summary>
        /// Pairs ids with counts by position; Zip stops at the shorter array, and commas left at
        /// the end by Combine are cut. Empty ids give "none", so the field is never blank for a
        /// mail without rewards.
        /// </summary>
        private static string Rewards(int[] ids, int[] counts) =>
            ids.Length == 0 ? "none" : Combine(ids.Zip(counts)).TrimEnd(',');
    }
}
