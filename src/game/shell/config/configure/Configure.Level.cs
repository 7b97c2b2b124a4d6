using OrvoFramework.Game;
using static OrvoGame.Helper.WorldHelper;

namespace OrvoGame;

public static partial class Configure
{
    public static class Level
    {
        /// <summary>The greatest detail id of a common level; those of challenges are greater.</summary>
        public const int NORMAL_LEVEL_BORDER = 10000;
        public const int MAX_CHALLENGE_COUNT = 3;
        public const int CHALLENGE_COUNTDOWN = 3;
        public const int MAX_CHEST_COUNT = 3;
        public const int MAX_LEVEL_REWARD_COUNT = 9;
        public const int MISSION_COUNT = 3;
        public const int NO_STAR_LEVEL_COUNT = 3;

        /// <summary>The levels around home; behind them lie the far regions.</summary>
        public const int HOME_LEVEL_COUNT = 24;

        public static readonly AssetUri ChallengeDetailBg = FormatFloorUri("ui_main_floor8_2");
        public static readonly AssetUri UnlockLevel = FormatMainUri("ui_main_button17");
        public static readonly AssetUri ChallengeLevel = FormatMainUri("ui_main_button16");
        public static readonly AssetUri CommonLevel = FormatMainUri("ui_main_button15");
    }
}
