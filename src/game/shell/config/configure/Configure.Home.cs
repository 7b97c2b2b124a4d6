/*
 * Gathers the numbers, places and pictures of the camp: daily chests, trade, charges and tasks,
 * the lantern, the book of chains and the talents. Places come in two forms, whole coordinates in
 * Vector2Int and fractional world positions in Vector3, which can't be swapped without converting.
 * Pictures of the popup atlas go through Popup.
 */
using OrvoFramework.Game;
using OrvoGame.Player.Talent;

namespace OrvoGame;

public static partial class Configure
{
    public static class Home
    {
        public const int DAILY_CHEST_BEGIN_INDEX = 1;
        public const int DAILY_CHEST_END_INDEX = 49;

        /// <summary>The first; the ids of the others follow.</summary>
        public const int DAILY_CHEST_ELEMENT_ID = 9001001;
        public const int FLOATING_AD_PROB = 0;
        public const int FLOATING_AD_ELEMENT_ID = 9000001;

        /// <summary>In seconds.</summary>
        public const int DAILY_TRADE_TIME = 86400;
        /// <summary>
        /// In days. It equals the last entry of DAILY_CHARGE_SUM_DAY, so a shorter cycle would
        /// leave totals that can't be reached within it.
        /// </summary>
        public const int DAILY_CHARGE_CYCLE_DAYS = 28;
        public const string Multiply = "x";

        /// <summary>Where the rewards for bought days sit on their bar.</summary>
        public static readonly float[] DAILY_CHARGE_NODE = [2f / 9, 11f / 18, 1];
        /// <summary>
        /// Rising totals of days, not the steps between them: after 3 come 4 more to reach 7.
        /// </summary>
        public static readonly int[] DAILY_CHARGE_SUM_DAY = [3, 7, 10, 14, 21, 28];
        /// <summary>
        /// Rising numbers of stars, one for each of five steps.
        /// </summary>
        public static readonly int[] DAILY_TASK_REQUEST_STAR = [1, 3, 5, 15, 30];

        /// <summary>
        /// DailyChestShore lies one to the left and two lower on the axes, so moving the raft means
        /// choosing the shore again.
        /// </summary>
        public static readonly Vector2Int DailyChestPosition = new(9, 31);

        /// <summary>The land nearest to the raft.</summary>
        public static readonly Vector2Int DailyChestShore = new(8, 29);
        public static readonly Vector2 DailyChestRaftSize = new(3.8f, 2.6f);
        /// <summary>
        /// Two pairs of a positive and a negative number, in the same layout as
        /// DailyTaskWorldOffset. The order matters, since the array gives no names to its entries.
        /// </summary>
        public static readonly float[] DailyChestWorldOffset = [2.9f, -2.9f, 2.3f, -3];
        /// <summary>
        /// A world position, hence the fractions; z stays 0.
        /// </summary>
        public static readonly Vector3 DailyTaskWorldPos = new(46.25f, -19.54f, 0);
        public static readonly Vector2 DailyTaskShipSize = new(7.2f, 5.2f);
        public static readonly float[] DailyTaskWorldOffset = [4, -4, 3.5f, -3.5f];

        /// <summary>In the middle of the mere.</summary>
        public static readonly Vector2Int GreatLanternPosition = new(15, 12);

        /// <summary>What lies in the letter of those who stood below it.</summary>
        public const int FAREWELL_GIFT = 3512051;

        public static readonly AssetUri TabNormalUri = Popup("ui_main_popup1_3");
        public static readonly AssetUri TabFocusUri = Popup("ui_main_popup1_4");
        /// <summary>
        /// Title and background change together: the locked page takes 12 and 8, the normal one 10
        /// and 6.
        /// </summary>
        public static readonly AssetUri ChainPageTitleLock = Popup("ui_main_popup1_12");
        public static readonly AssetUri ChainPageBgLock = Popup("ui_main_popup1_8");
        public static readonly AssetUri ChainPageTitleNormal = Popup("ui_main_popup1_10");
        public static readonly AssetUri ChainPageBgNormal = Popup("ui_main_popup1_6");
        /// <summary>
        /// A chain's detail has three states, normal, new and locked, where a page has only two.
        /// </summary>
        public static readonly AssetUri ChainDetailBgNormalUri = Popup("ui_main_popup1_14");
        public static readonly AssetUri ChainDetailBgNewUri = Popup("ui_main_popup1_15");
        public static readonly AssetUri ChainDetailBgLockUri = Popup("ui_main_popup1_16");

        /// <summary>By <see cref="OrvoGame.World.WorldQuality"/>.</summary>
        public static readonly Color[] QualityColors =
        [
            Color.Clear, new(0.62f, 0.69f, 0.75f), new(0.42f, 0.76f, 0.29f), new(0.25f, 0.62f, 0.94f),
            new(0.65f, 0.37f, 0.94f), new(0.97f, 0.64f, 0.12f), new(0.93f, 0.36f, 0.42f),
        ];

        /// <summary>They add a number, all other talents a percentage.</summary>
        public static readonly TalentType[] TalentAddTypeList =
        [
            TalentType.NpcEnduranceMaxValueCount,
            TalentType.ElementFissionClickCount,
            TalentType.UserPowerMaxValueCount,
        ];

        /// <summary>
        /// Fixes the bundle, so the fields above give only the asset's name.
        /// </summary>
        private static AssetUri Popup(string name) => new("atlas/popup", name);
    }
}
