/*
 * Holds the camp's map id, the values for the player's last place and the lookups of map pictures.
 */
using OrvoFramework.Game;
using static OrvoGame.Helper.WorldHelper;

namespace OrvoGame;

public static partial class Configure
{
    public static class Map
    {
        public const int CAMPSITE_MAP_ID = 6;

        /// <summary>Where the player was last, as the preferences remember it.</summary>
        public const int LAST_RECORD_HOME = 0;
        /// <summary>
        /// Changing either value would misread what is already saved.
        /// </summary>
        public const int LAST_RECORD_LEVEL_MAP = 1;

        public static readonly AssetUri DailyChestBox1Uri = FormatElementUri("element_dailytreasure2");
        public static readonly AssetUri DailyChestBox2Uri = FormatElementUri("element_dailytreasure3");

        /// <summary>
        /// Models come from map/element, while GetMapElementRes goes through FormatElementUri.
        /// </summary>
        public static AssetUri GetMapElementModel(string model) => new("map/element", model);

        public static AssetUri GetMapElementRes(string res) => FormatElementUri(res);
    }
}
