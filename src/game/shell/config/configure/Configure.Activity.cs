/*
 * Gathers the timings and pictures of activities and their ranking, with two methods that turn a
 * configured name into an asset.
 */
using OrvoFramework.Game;
using static OrvoGame.Helper.WorldHelper;

namespace OrvoGame;

public static partial class Configure
{
    public static class Activity
    {
        /// <summary>Seconds between two reports of the score.</summary>
        public const int UPDATE_SCORE_TIME = 300;

        /// <summary>In seconds.</summary>
        public const int NAVIGATION_REFRESH_TIME = 10;
        public const int RANK_OFFSET = 300;

        /// <summary>For the first three.</summary>
        public static readonly AssetUri[] RANK_ITEM_LIST =
        [
            FormatMainUri("ui_main_icon51"),
            FormatMainUri("ui_main_icon52"),
            FormatMainUri("ui_main_icon53"),
        ];

        /// <summary>
        /// Background of the other players' rows; the player's own row takes RankMyBg, so it stands
        /// out.
        /// </summary>
        public static readonly AssetUri RankOtherBg = FormatFloorUri("ui_main_floor28");
        public static readonly AssetUri RankMyBg = FormatFloorUri("ui_main_floor29");

        /// <summary>
        /// Only the name varies, so each splash has to lie in sfx/activity.
        /// </summary>
        public static AssetUri GetActivitySplashPre(string name) => new("sfx/activity", name);

        /// <summary>
        /// The icon comes through FormatMainUri, like the rank icons above, not from the bundle of
        /// the splash.
        /// </summary>
        public static AssetUri GetActivityIcon(string name) => FormatMainUri(name);
    }
}
