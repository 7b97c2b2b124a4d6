namespace OrvoGame;

public static partial class Configure
{
    public static class Mission
    {
        /// <summary>Missions below it belong to the camp, from it on to levels.</summary>
        public const int WORLD_MISSION_ID_BORDER = 50000;

        /// <summary>Slots of missions that are not on a map.</summary>
        public const int PASS_MISSION_INDEX = -1;
        public const int DAILYTASK_MISSION_INDEX = -2;
        public const int HEAD_UP_GUIDE_MISSION_INDEX = -3;
    }
}
