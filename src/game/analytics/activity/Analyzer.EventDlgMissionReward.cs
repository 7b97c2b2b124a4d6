/*
 * Reports the showing, claiming and closing of a dialog; progress and info are texts that the
 * caller has already put together.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventDlgMissionReward
    {
        private const string Name = "evnt_dlg_mission_reward";

        public static void Show(string progress) => Send(Name, "show", $"{progress}");

        public static void ClickClaim(string info) => Send(Name, "click_claim", $"{info}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
