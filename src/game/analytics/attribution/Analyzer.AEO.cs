/*
 * Reports early progress to the attribution services: merged flowers, passed levels, purchases and
 * two steps of the guide. Merge, PassLevel and PurchaseSuccess read counts from the behaviour
 * record to pick the occurrences worth sending. Standard events go through Attribution.Standard,
 * with one event name for each of two services; custom ones go through Attribution.Custom, mostly
 * by way of WithinDays, which holds them to the first game days.
 */
using OrvoGame.Data.Behavior;
using OrvoGame.Player;

namespace OrvoGame;

public static partial class Analyzer
{
    /// <summary>Milestones of the first days. Each is told after the behaviour record has counted it.</summary>
    public static class AEO
    {
        /// <summary>
        /// Serves only as the step below FLOWER_ID_4; when it comes out itself, nothing is sent.
        /// </summary>
        private const int FLOWER_ID_3 = 1001401;
        private const int FLOWER_ID_4 = 1001501;
        private const int FLOWER_ID_5 = 1001601;
        private const int FLOWER_ID_6 = 1001701;
        private const int FLOWER_ID_7 = 1001801;

        /// <summary>
        /// Read anew at each use, so no instance is held on to here.
        /// </summary>
        private static BehaviorDataManager Behavior => BehaviorDataManager.Instance;

        /// <param name="elementID">What came out.</param>
        public static void Merge(int elementID)
        {
            switch (elementID)
            {
                // The count asked for is that of the flower one step below what came out; once it
                // is above 1, no case matches and nothing is sent.
                case FLOWER_ID_4 when IsFirstMergeOf(FLOWER_ID_3):
                    Attribution.Standard(
                        ("fb_mobile_level_achieved", "fb_level"), ("af_level_achieved", "af_level"), "fl_lv4");
                    break;
                case FLOWER_ID_5 when IsFirstMergeOf(FLOWER_ID_4):
                    Content("fb_mobile_add_to_wishlist", "af_add_to_wishlist", "fl_lv5");
                    WithinDays(1, "grt_1r_merge_flower5_1d");
                    break;
                case FLOWER_ID_6 when IsFirstMergeOf(FLOWER_ID_5):
                    Content("fb_mobile_content_view", "af_content_view", "fl_lv6");
                    WithinDays(1, "grt_1r_merge_flower6_1d");
                    WithinDays(3, "grt_3r_merge_flower6_3d");
                    break;
                case FLOWER_ID_7 when IsFirstMergeOf(FLOWER_ID_6):
                    WithinDays(3, "grt_3r_merge_flower7_3d");
                    break;
            }
        }

        /// <summary>The names don't count the three levels of the tutorial.</summary>
        public static void PassLevel(int levelId)
        {
            // The pass being reported is already in the count, so 2 or more means a replay.
            if (Behavior.GetLevelCompleteTime(levelId) > 1)
                return;
            switch (levelId)
            {
                case 8:
                    WithinDays(1, "grt_1r_finish_level5_1d");
                    break;
                case 11:
                    // Both limits are tried: on game day 0 both events go out, on day 2 just the
                    // one for 3 days.
                    WithinDays(1, "grt_1r_finish_level8_1d");
                    WithinDays(3, "grt_3r_finish_level8_3d");
                    break;
                case 13:
                    WithinDays(3, "grt_3r_finish_level10_3d");
                    break;
                case 16:
                    WithinDays(3, "grt_3r_finish_level13_3d");
                    break;
            }
        }

        public static void PurchaseSuccess(double price, double totalCharge)
        {
            // The first purchase gives 1 and sends its own price; the third sends the total so
            // far. Other counts send nothing.
            switch (Behavior.GetPurchaseSuccessCount())
            {
                case 1:
                    Attribution.Custom("grt_purchase_1time", price);
                    WithinDays(1, "grt_purchase_1time_1d", price);
                    WithinDays(3, "grt_purchase_1time_3d", price);
                    break;
                case 3:
                    Attribution.Custom("grt_purchase_3time", totalCharge);
                    break;
            }
        }

        /// <summary>
        /// No count is checked here or in GuideFinishLevel3, so each call sends.
        /// </summary>
        public static void GuideStepAllNpcSleep() =>
            Content("fb_mobile_tutorial_completion", "af_tutorial_completion", "guide_sleep");

        public static void GuideFinishLevel3() => Attribution.Standard(
            ("fb_mobile_achievement_unlocked", "fb_description"), ("af_achievement_unlocked", "af_description"),
            "guide_level");

        /// <summary>
        /// A count of 0 passes as well as 1.
        /// </summary>
        private static bool IsFirstMergeOf(int elementID) => Behavior.GetItemMergeTime(elementID) <= 1;

        /// <summary>
        /// The one value goes out under both fb_content_id and af_content_id.
        /// </summary>
        private static void Content(string facebook, string appsFlyer, string value) =>
            Attribution.Standard((facebook, "fb_content_id"), (appsFlyer, "af_content_id"), value);

        private static void WithinDays(int days, string name, double valueToSum = 0)
        {
            // The limit is exclusive: with days = 3, game days 0, 1 and 2 send and day 3 does not.
            if (PlayerManager.GetVersionInfo().GetGameDay() < days)
                Attribution.Custom(name, valueToSum);
        }
    }
}
