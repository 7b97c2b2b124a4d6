/*
 * Reports missions and their rewards under one event name, with separate keys for state, progress
 * and collecting; reward values have the form 2/5.
 */
using OrvoGame.World.Mission;

namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventActMission
    {
        private const string Name = "evnt_act_mission";

        public static void StatusMission(string info) => Send(Name, "status_mission", $"{info}");

        public static void StatusReward(int cur, int max) => Send(Name, "status_reward", $"{cur}/{max}");

        /// <summary>
        /// The mission makes its own text through FormatReport, whereas StatusMission gets its text
        /// ready-made from the caller.
        /// </summary>
        public static void ProgressMission(MissionInfo mission) =>
            Send(Name, "progress_mission", $"{mission.FormatReport()}");

        public static void ProgressReward(int cur, int max) => Send(Name, "progress_reward", $"{cur}/{max}");

        public static void CollectMission(int id) => Send(Name, "collect_mission", $"{id}");
    }
}
