/*
 * Reports what the camp screen shows and which of its entries are tapped. Every method formats its
 * arguments into one string, fields parted by underscores and "x of y" pairs by a slash, and
 * passes it to Send under the shared event name. Status, state and price texts go in just as the
 * caller words them.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ScrCamp
    {
        private const string Name = "scr_camp";

        public static void ShowFrom(string value) => Send(Name, "show_from", $"{value}");

        /// <summary>
        /// The next level comes before the current one: power 20, going from 8 to 9, gives
        /// "20_9_8".
        /// </summary>
        public static void ClickMap(int power, int nextLevelID, int currentLevelID) =>
            Send(Name, "click_map", $"{power}_{nextLevelID}_{currentLevelID}");

        public static void ShowChargeBundle(int bundleID, long time) =>
            Send(Name, "show_chargebundle", $"{bundleID}_{time}");

        public static void ShowDailyBundle(int day, string state) => Send(Name, "show_dailybundle", $"{day}_{state}");

        public static void ShowDailyReward(int day, int elementId) =>
            Send(Name, "show_dailyreward", $"{day}_{elementId}");

        /// <summary>
        /// Bank 1 at stage 2 of 5, priced "4.99" with 3600 left, gives "1_2/5_4.99_3600".
        /// </summary>
        public static void ShowPiggyBank(int id, int stage, int totalStage, string price, int restTime) =>
            Send(Name, "show_piggybank", $"{id}_{stage}/{totalStage}_{price}_{restTime}");

        public static void ShowHouseAd(int houseId) => Send(Name, "show_house_ad", $"{houseId}");

        public static void ShowEvent(int id, string status) => Send(Name, "show_evnt", $"{id}_{status}");

        public static void ClickEvent(int activeId, string status) => Send(Name, "click_evnt", $"{activeId}_{status}");

        public static void ShowBattlePass(int id, bool buy, bool isSupper, int actions) =>
            Send(Name, "show_battlepass", $"{id}_{Ticket(buy, isSupper)}_{actions}");

        /// <summary>
        /// Only the buy flag is sent, through Digit, while ShowBattlePass folds both flags into one
        /// field through Ticket; a click alone can't tell the isSupper state.
        /// </summary>
        public static void ClickBattlePass(int id, bool buy, int actions) =>
            Send(Name, "click_battlepass", $"{id}_{Digit(buy)}_{actions}");

        public static void ShowDailytask(string status) => Send(Name, "show_dailytask", $"{status}");

        public static void ClickDailytask(string status) => Send(Name, "click_dailytask", $"{status}");

        public static void ShowMail(int unread, int read) => Send(Name, "show_mail", $"{unread}_{read}");
    }
}
