/*
 * Reports taps on controls named without a particular screen, such as settings, book and shop,
 * each under its own key of one shared event.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ScrCommon
    {
        private const string Name = "scr_common";

        public static void ClickSetting() => Send(Name, "click_setting");

        /// <summary>
        /// Two decimals are kept even for whole amounts, so 5 and 5.0 report the same text.
        /// </summary>
        public static void ClickCharge(float value) => Send(Name, "click_charge", $"{value:0.00}");

        public static void ClickBook(int value) => Send(Name, "click_book", $"{value}");

        public static void ClickArchive(int value) => Send(Name, "click_archive", $"{value}");

        public static void ClickShop(int value) => Send(Name, "click_shop", $"{value}");

        public static void ClickDetail(bool isOn) => Send(Name, "click_detail", $"{Switch(isOn)}");
    }
}
