/*
 * Reports the steps of a video ad under ad_video_reward. The call, show_from and reward_element
 * actions name the place in the game, while success and show name the platform. From offers
 * constants for the places, but Reward accepts any text.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class AD
    {
        /// <summary>Where in the game an ad is asked for.</summary>
        public static class From
        {
            /// <summary>
            /// These texts go into payloads as they stand, so changing one splits the figures for
            /// that place.
            /// </summary>
            public const string Float = "float";
            public const string RestoreNpc = "restore_npc";
            public const string RestoreUser = "restore_user";
            public const string DailyReward = "dailyreward";
            public const string DailyTask = "dailytask";
        }

        public static class Reward
        {
            private const string Name = "ad_video_reward";

            public static void Call(string from) => Send(Name, "call", $"{from}");

            public static void Success(string platform) => Send(Name, "success", $"{platform}");

            public static void Show(string platform) => Send(Name, "show", $"{platform}");

            public static void ShowFrom(string from) => Send(Name, "show_from", $"{from}");

            public static void Fail() => Send(Name, "fail");

            /// <summary>
            /// Some places, such as "restore_npc", hold an underscore themselves, so the element id
            /// is what follows the last one: "restore_npc_120".
            /// </summary>
            public static void RewardElement(string from, int elementId) =>
                Send(Name, "reward_element", $"{from}_{elementId}");
        }
    }
}
