/*
 * Reports the dlg_dailyreward dialog; show and click pair the day with the element id, as in
 * "3_120", while closing sends no payload.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgDailyReward
    {
        private const string Name = "dlg_dailyreward";

        public static void Show(int day, int elementId) => Send(Name, "show", $"{day}_{elementId}");

        public static void Click(int day, int elementId) => Send(Name, "click", $"{day}_{elementId}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
