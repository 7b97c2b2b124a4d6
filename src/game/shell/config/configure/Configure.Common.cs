/*
 * Gathers icons, bars and button pictures that are not tied to one feature. Nearly all are found
 * through FormatMainUri; only the gem series goes through FormatIconElementUri. The fields are
 * filled once, when their class is first used, and the nested Button class is filled separately.
 */
using OrvoFramework.Game;
using static OrvoGame.Helper.WorldHelper;

namespace OrvoGame;

public static partial class Configure
{
    public static class Common
    {
        /// <summary>
        /// The numbers in the names don't follow the order of the currencies: wood is 2 and coin is
        /// 1, so they can't be worked out from an index.
        /// </summary>
        public static readonly AssetUri WoodIconUri = FormatMainUri("ui_main_icon2");
        public static readonly AssetUri CoinIconUri = FormatMainUri("ui_main_icon1");
        public static readonly AssetUri GemIconUri = FormatMainUri("ui_main_icon3");

        /// <summary>From a few gems to many.</summary>
        public static readonly AssetUri[] GemIconUriList =
        [
            FormatIconElementUri("icon_res_gem1"),
            FormatIconElementUri("icon_res_gem2"),
            FormatIconElementUri("icon_res_gem3"),
            FormatIconElementUri("icon_res_gem4"),
        ];

        public static readonly AssetUri AdIconUri = FormatMainUri("ui_main_icon38");
        public static readonly AssetUri QuestIconUri = FormatMainUri("ui_main_icon58");
        public static readonly AssetUri QuestButtonIconUri = FormatMainUri("ui_main_icon28");
        /// <summary>
        /// Its counterpart for the disabled state is GiveButtonNotEnable, numbered 74 and not 73.
        /// </summary>
        public static readonly AssetUri GiveButtonEnable = FormatMainUri("ui_main_icon72");
        public static readonly AssetUri MainBar1U1 = FormatMainUri("ui_main_bar1_1");
        public static readonly AssetUri MainBar1U2 = FormatMainUri("ui_main_bar1_2");
        public static readonly AssetUri GiveButtonNotEnable = FormatMainUri("ui_main_icon74");
        public static readonly AssetUri AshcanUri = FormatMainUri("ui_main_icon62");

        public static class Button
        {
            /// <summary>
            /// The last digit of a button's name is the variant, the one before it the colour.
            /// </summary>
            public static readonly AssetUri GreenButton3 = FormatMainUri("ui_main_btn1_3");
            public static readonly AssetUri OrangeButton3 = FormatMainUri("ui_main_btn3_3");
            public static readonly AssetUri RedButton3 = FormatMainUri("ui_main_btn4_3");
            public static readonly AssetUri GrayButton1 = FormatMainUri("ui_main_btn0_1");
            public static readonly AssetUri PurpleButton1 = FormatMainUri("ui_main_btn2_1");
        }
    }
}
