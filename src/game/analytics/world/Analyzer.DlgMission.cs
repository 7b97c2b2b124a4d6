/*
 * Sends the events of the mission dialog through Send, each with the dialog's name, an action and
 * one text whose parts are joined by underscores.
 */
using OrvoGame.World.Mission;

namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgMission
    {
        private const string Name = "dlg_mission";

        public static void Show(MissionInfo mission) => Send(Name, "show", $"{mission.FormatReport()}");

        /// <summary>
        /// The cost stands between report and outcome, a part that click_tip does not have.
        /// </summary>
        public static void ClickSkip(MissionInfo mission, bool isSuccess) =>
            Send(Name, "click_skip", $"{mission.FormatReport()}_{mission.Cost}_{Outcome(isSuccess)}");

        public static void ClickTip(MissionInfo mission, bool isSuccess) =>
            Send(Name, "click_tip", $"{mission.FormatReport()}_{Outcome(isSuccess)}");

        public static void ClickClose(int missionID) => Send(Name, "click_close", $"{missionID}");
    }
}
