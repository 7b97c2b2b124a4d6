/*
 * Reports the showing of a dialog with its tier and contents, and the click that closes it.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventDlgCollectionShow
    {
        private const string Name = "evnt_dlg_collection_show";

        /// <summary>
        /// Zip pairs by position and drops what has no partner; tier 2 with ids 7, 9 and counts 1,
        /// 3 gives 2_7_1,9_3, including the last comma.
        /// </summary>
        public static void Show(int tier, int[] ids, int[] counts) =>
            Send(Name, "show", $"{tier}_{Combine(ids.Zip(counts))}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
