/*
 * Reports mission progress and collection under act_mission, with FormatReport supplying the whole
 * payload of an ordinary progress event.
 */
using OrvoGame.World.Mission;

namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActMission
    {
        private const string Name = "act_mission";

        public static void ProgressMission(MissionInfo mission) =>
            Send(Name, "progress_mission", $"{mission.FormatReport()}");

        /// <summary>
        /// Uses the same action as ProgressMission and is set apart by its suffix: mission 30 gives
        /// "30_lock".
        /// </summary>
        public static void ProgressMissionLock(int missionId) => Send(Name, "progress_mission", $"{missionId}_lock");

        public static void CollectMission(int missionId) => Send(Name, "collect_mission", $"{missionId}");
    }
}
