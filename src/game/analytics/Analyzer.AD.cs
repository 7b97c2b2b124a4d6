/*
 * Reports the steps of a rewarded video as keys of one event: call and show_from carry where it
 * came from, success and show the platform, and fail carries no value.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class AD
    {
        public static class Reward
        {
            private const string Name = "ad_video_reward";

            public static void Call(string from) => Send(Name, "call", from);

            public static void Success(string platform) => Send(Name, "success", platform);

            public static void Show(string platform) => Send(Name, "show", platform);

            public static void ShowFrom(string from) => Send(Name, "show_from", from);

            public static void Fail() => Send(Name, "fail");
        }
    }
}
