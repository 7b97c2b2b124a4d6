namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgMission
    {
        private const string Name = "dlg_mission";

        public static void Show(int missionID, int cur, int max) => Send(Name, "show", $"{missionID}_{cur}/{max}");

        public static void ClickSkip(int missionID, int cur, int max, int price, bool isSuccess) =>
            Send(Name, "click_skip", $"{missionID}_{cur}/{max}_{price}_{Outcome(isSuccess)}");

        public static void ClickTip(int missionId, int cur, int max, bool isSuccess) =>
            Send(Name, "click_tip", $"{missionId}_{cur}/{max}_{Outcome(isSuccess)}");

        public static void ClickClose(int missionID) => Send(Name, "click_close", $"{missionID}");
    }
}
