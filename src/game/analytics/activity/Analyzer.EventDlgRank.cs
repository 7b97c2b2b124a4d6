/*
 * Reports what a ranking dialog shows and which clicks it gets, one key for each; three of the
 * show keys carry a score, show_rank a rank.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventDlgRank
    {
        private const string Name = "evnt_dlg_rank";

        public static void ShowOwn(int score) => Send(Name, "show_own", $"{score}");

        public static void ShowTop(int score) => Send(Name, "show_top", $"{score}");

        /// <summary>
        /// The key is show_tiers, in the plural, so a search for the method's name does not find
        /// it.
        /// </summary>
        public static void ShowTier(int score) => Send(Name, "show_tiers", $"{score}");

        public static void ShowRank(int rank) => Send(Name, "show_rank", $"{rank}");

        public static void ClickView(int tier) => Send(Name, "click_view", $"{tier}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
