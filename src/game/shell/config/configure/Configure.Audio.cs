/*
 * Names the clip for each event, so that callers ask for the event and not for a file. Sounds of
 * the interface and most effects go through GetUiAudioUri, short melodies through Jingle, and
 * background music straight to the Music bundle. The nested classes group the events by where they
 * occur. Several events share a clip under fields of their own, so one can get another sound
 * without changing the rest. Where a field is an array, the position carries the meaning, so
 * entries can't be reordered or dropped freely.
 */
using OrvoFramework.Game;
using OrvoGame.Player.Currency;
using static OrvoGame.Helper.WorldHelper;

namespace OrvoGame;

public static partial class Configure
{
    /// <summary>Sounds by their event.</summary>
    public static class Audio
    {
        public static readonly AssetUri ClickUri = GetUiAudioUri("se_ui_click_2");
        public static readonly AssetUri DialogOpenUri = GetUiAudioUri("se_ui_open_menu");
        public static readonly AssetUri DialogCloseUri = GetUiAudioUri("se_ui_close_menu");
        /// <summary>
        /// The same clip as ClickUri; a new sound for one leaves the other as it is.
        /// </summary>
        public static readonly AssetUri TabSwitchUri = GetUiAudioUri("se_ui_click_2");
        public static readonly AssetUri RefuseUri = GetUiAudioUri("se_ui_refuse");
        public static readonly AssetUri BuySuccessUri = GetUiAudioUri("se_ui_notif_buy");
        /// <summary>
        /// Shares its clip with Home.UnlockChainItem.
        /// </summary>
        public static readonly AssetUri ShopUnlock = GetUiAudioUri("se_event_unlock_tujian");

        /// <summary>By <see cref="CurrencyType"/>.</summary>
        public static readonly AssetUri[] ResIncSmallUri =
        [
            GetUiAudioUri("se_event_collect_wood_s"),
            GetUiAudioUri("se_event_collect_coin_s"),
            GetUiAudioUri("se_event_collect_gem_s"),
        ];

        /// <summary>
        /// In the same order as ResIncSmallUri, wood, coin, gem, because the position stands for
        /// the currency. A further currency needs an entry in both arrays, or its index runs past
        /// the end and throws.
        /// </summary>
        public static readonly AssetUri[] ResIncLargeUri =
        [
            GetUiAudioUri("se_event_collect_wood_m"),
            GetUiAudioUri("se_event_collect_coin_m"),
            GetUiAudioUri("se_event_collect_gem_m"),
        ];

        /// <summary>
        /// The nested classes use it as well, which a private member of the enclosing class allows.
        /// It fixes the bundle, so Jingle("m_p_start") is the asset m_p_start in Jingle.
        /// </summary>
        private static AssetUri Jingle(string name) => new("Jingle", name);

        /// <summary>
        /// Background tracks. They name the Music bundle directly, as neither GetUiAudioUri nor
        /// Jingle leads there.
        /// </summary>
        public static class Bg
        {
            public static readonly AssetUri HomeUri = new("Music", "m_yingdi");
            public static readonly AssetUri LanternUri = new("Music", "m_lantern");
            public static readonly AssetUri LevelUri = new("Music", "m_chapter_1");
            public static readonly AssetUri LevelExUri = new("Music", "m_chapter_2");
            /// <summary>
            /// The same track as HomeUri, so home and the list of levels ask for the same music.
            /// </summary>
            public static readonly AssetUri LevelListUri = new("Music", "m_yingdi");
        }

        public static class Home
        {
            /// <summary>
            /// Shares its clip with BookMergeEggUri and Level.PrizeIsDoubled; replacing the audio
            /// asset itself is heard in all three places, while changing the name here touches only
            /// this one.
            /// </summary>
            public static readonly AssetUri MergeNpcUri = GetUiAudioUri("se_event_produce_elve");
            public static readonly AssetUri BookMergeEggUri = GetUiAudioUri("se_event_produce_elve");
            /// <summary>
            /// The three steps of the daily trade, appearing, collecting and rewarding, are all
            /// jingles.
            /// </summary>
            public static readonly AssetUri DailyTradeShowUri = Jingle("m_p_exchange_ship_appear");
            public static readonly AssetUri DailyTradeCollectUri = Jingle("m_p_exchange_fly_flash");
            public static readonly AssetUri DailyTradeRewardUri = Jingle("m_p_exchange_reward");
            /// <summary>
            /// The same clip as Level.GetlockLevelChest.
            /// </summary>
            public static readonly AssetUri DailyChestRewardUri = GetUiAudioUri("se_ui_treasure_reward");
            public static readonly AssetUri MissionCompleteUri = Jingle("m_p_mission_complete");
            /// <summary>
            /// Claiming plays an ordinary effect, while completing a mission plays a jingle.
            /// </summary>
            public static readonly AssetUri MissionClaimUri = GetUiAudioUri("se_event_collect_reward");
            public static readonly AssetUri LanternIsLit = Jingle("m_p_great_lantern");
            public static readonly AssetUri CampEntrance = Jingle("m_p_start");
            public static readonly AssetUri NewNpcDialogUri = Jingle("m_p_elve_appear");
            public static readonly AssetUri TalkDialogSwitch = GetUiAudioUri("se_ui_click_dialog");
            public static readonly AssetUri UnlockChainItem = GetUiAudioUri("se_event_unlock_tujian");
        }

        public static class Npc
        {
            /// <summary>
            /// These clips come in pairs: appear and gone, attack and hit.
            /// </summary>
            public static readonly AssetUri EnemyAppear = GetUiAudioUri("se_event_enemy_appear");
            public static readonly AssetUri EnemyGone = GetUiAudioUri("se_event_enemy_gone");
            public static readonly AssetUri AttackFire = GetUiAudioUri("se_event_attack_fire");
            public static readonly AssetUri HitFire = GetUiAudioUri("se_event_hit_fire");
        }

        public static class World
        {
            /// <summary>
            /// The same clip as FloatingClickUri, and not the one of Audio.ClickUri, which ends in
            /// 2.
            /// </summary>
            public static readonly AssetUri FocusUri = GetUiAudioUri("se_ui_click_1");
            public static readonly AssetUri CallNpcUri = GetUiAudioUri("se_ui_click_npc");
            public static readonly AssetUri ElementSellUri = GetUiAudioUri("se_ui_notif_sell");
            public static readonly AssetUri FissionUri = GetUiAudioUri("se_event_produce_general");
            /// <summary>
            /// Shares its clip with OrbCreateUri, while FissionUri has one of its own.
            /// </summary>
            public static readonly AssetUri AutoFissionUri = GetUiAudioUri("se_event_produce_auto");
            public static readonly AssetUri NpcCollectUri = GetUiAudioUri("se_event_collect");
            public static readonly AssetUri NpcBuildUri = GetUiAudioUri("se_event_construction");
            public static readonly AssetUri DeadUnlockUri = GetUiAudioUri("se_event_unlock_sidi");
            public static readonly AssetUri YodelUri = GetUiAudioUri("se_event_yodel");
            /// <summary>
            /// Fog and stone have separate unlock sounds, and so do dead land and jars; a new kind
            /// of obstacle needs its own field.
            /// </summary>
            public static readonly AssetUri FogUnlockUri = GetUiAudioUri("se_event_unlock_miwu_melody");
            public static readonly AssetUri StoneUnlockUri = GetUiAudioUri("se_event_unlock_miwu_earth");
            public static readonly AssetUri OrbCreateUri = GetUiAudioUri("se_event_produce_auto");
            public static readonly AssetUri OrbClickUri = GetUiAudioUri("se_ui_click_ball");
            public static readonly AssetUri FloatingClickUri = GetUiAudioUri("se_ui_click_1");
            public static readonly AssetUri OpenChestUri = GetUiAudioUri("se_ui_treasure_open");
            public static readonly AssetUri AllNpcSleepUri = GetUiAudioUri("se_event_elve_rest_notif");
            public static readonly AssetUri NpcHouseActUri = GetUiAudioUri("se_event_popup_elve_move");
            public static readonly AssetUri JarBreakUri = GetUiAudioUri("se_event_unlock_jar");
            public static readonly AssetUri MissionKeyFlyUri = GetUiAudioUri("se_event_unlock_mofabang");

            /// <summary>From a common merge to a rare one.</summary>
            public static readonly AssetUri[] MergeProduceUri =
            [
                GetUiAudioUri("se_event_produce_lv1"),
                Jingle("m_p_produce_lv2"),
                Jingle("m_p_produce_lv3"),
                Jingle("m_p_produce_lv4"),
            ];

            /// <summary>By the merges in a row, from 1, which is silent.</summary>
            public static readonly AssetUri[] MergeComboUri =
                [new("", "null"), Jingle("m_p_combo_2"), Jingle("m_p_combo_3"), Jingle("m_p_combo_4")];

            /// <summary>
            /// The small variant, for one blessing; BlessingCreateManyUri is the medium one.
            /// </summary>
            public static readonly AssetUri BlessingCreateSingleUri = GetUiAudioUri("se_event_heal_s");
            public static readonly AssetUri BlessingCreateManyUri = GetUiAudioUri("se_event_heal_m");
            /// <summary>
            /// Five entries of one and the same clip, so the indices 0 to 4 are valid and sound
            /// alike. An index of 5 or more throws, so more steps need a higher count here.
            /// </summary>
            public static readonly AssetUri[] BlessingFillUri =
                [.. Enumerable.Repeat(GetUiAudioUri("se_event_heal_sidi"), 5)];
            /// <summary>
            /// A jingle, unlike the plain effect for setting down a dragged element below.
            /// </summary>
            public static readonly AssetUri ElementUpUri = Jingle("m_p_building_lvup");
            public static readonly AssetUri ElementClickMoveUri = GetUiAudioUri("se_ui_drag_set");
        }

        public static class Level
        {
            /// <summary>
            /// Entering, completing and failing each have a jingle; the smaller events of a level
            /// use plain effects.
            /// </summary>
            public static readonly AssetUri LevelEntrance = Jingle("m_p_chapter_into");
            public static readonly AssetUri LevelFinish = Jingle("m_p_chapter_complete");
            public static readonly AssetUri ChallengeFail = Jingle("m_p_chapter_defeated");
            public static readonly AssetUri PrizeIsDoubled = GetUiAudioUri("se_event_produce_elve");
            public static readonly AssetUri BuyTime = GetUiAudioUri("se_ui_notif_time");
            public static readonly AssetUri UnlockLevelChest = GetUiAudioUri("se_event_unlock_box");
            public static readonly AssetUri GetlockLevelChest = GetUiAudioUri("se_ui_treasure_reward");

            /// <summary>The first, second and third star of a win.</summary>
            public static readonly AssetUri[] StarUri =
                [GetUiAudioUri("se_ui_star_1"), GetUiAudioUri("se_ui_star_2"), GetUiAudioUri("se_ui_star_3")];
        }

        public static class Pass
        {
            /// <summary>
            /// The same clip as the coin entry of ResIncLargeUri, index 1.
            /// </summary>
            public static readonly AssetUri ClaimMission = GetUiAudioUri("se_event_collect_coin_m");
        }
    }
}
