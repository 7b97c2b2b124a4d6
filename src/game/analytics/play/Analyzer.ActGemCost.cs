/*
 * Reports what gems are spent on under act_gem_cost, one action per kind of spending. Payloads
 * lead with a price, amount or count, except in purchase_item and choose_level_reward.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActGemCost
    {
        private const string Name = "act_gem_cost";

        /// <summary>
        /// The amount moves to the end: num 30, purchase 7 and tab "gem" give "7_gem_30".
        /// </summary>
        public static void PurchaseItem(int num, int purchaseID, string tabName) =>
            Send(Name, "purchase_item", $"{purchaseID}_{tabName}_{num}");

        public static void UpdateElement(int price, int elementID) =>
            Send(Name, "update_element", $"{price}_{elementID}");

        /// <summary>
        /// The ids arrive already joined by the caller, and no price is added.
        /// </summary>
        public static void ChooseLevelReward(string ids) => Send(Name, "choose_level_reward", $"{ids}");

        public static void ChooseLevelChest(int count, int chestID) =>
            Send(Name, "choose_level_chest", $"{count}_{chestID}");

        public static void UnlockChest(int num, int elementID) => Send(Name, "unlock_chest", $"{num}_{elementID}");

        /// <summary>
        /// The action is written "unlock_levelchest", with one underscore fewer than
        /// "choose_level_chest", so a search for one form misses the other.
        /// </summary>
        public static void UnlockLevelChest(int price, int chestID) =>
            Send(Name, "unlock_levelchest", $"{price}_{chestID}");

        public static void UnlockJar(int num, int elementID) => Send(Name, "unlock_jar", $"{num}_{elementID}");

        public static void RestoreNpc(int num, int time) => Send(Name, "restore_npc", $"{num}_{time}");

        public static void Restore_User(int price, int count) => Send(Name, "restore_user", $"{price}_{count}");

        public static void PurchaseChallengeTime(int price, int time) =>
            Send(Name, "purchase_challenge_time", $"{price}_{time}");

        /// <summary>
        /// num is the only float in this class and is rounded to two decimals, so 12.5 is written
        /// as 12.50.
        /// </summary>
        public static void PurchaseLand(float num, int fogValue) =>
            Send(Name, "purchase_land", $"{num:0.00}_{fogValue}");

        public static void SkipMission(int num, int missionID) => Send(Name, "skip_mission", $"{num}_{missionID}");

        /// <summary>
        /// The action is the literal "purchase_evnt_item"; any other spelling would count as a
        /// different action.
        /// </summary>
        public static void PurchaseEventItem(int price, int activityID, int cfgID) =>
            Send(Name, "purchase_evnt_item", $"{price}_{activityID}_{cfgID}");

        public static void SkipBattlePassTier(int price, int passId, int tier) =>
            Send(Name, "skip_battlepass_tier", $"{price}_{passId}_{tier}");

        /// <summary>
        /// Has one field more than purchase_land: price 40, num 6 and fogValue 9 give "40_6_9".
        /// </summary>
        public static void UnlockFog(int price, int num, int fogValue) =>
            Send(Name, "unlock_fog", $"{price}_{num}_{fogValue}");
    }
}
