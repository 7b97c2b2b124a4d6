/*
 * Reports the dlg_resource dialog, each payload led by the resource type.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgResource
    {
        private const string Name = "dlg_resource";

        public static void ShowFrom(string type, string place) => Send(Name, "show_from", $"{type}_{place}");

        /// <summary>
        /// A slash, not an underscore, joins amount and limit: type "power" at 5 of 100 gives
        /// "power_5/100".
        /// </summary>
        public static void Show(string type, int cur, int limit) => Send(Name, "show", $"{type}_{cur}/{limit}");

        public static void ClickShop(string type) => Send(Name, "click_shop", $"{type}");

        public static void ClickClose(string type) => Send(Name, "click_close", $"{type}");
    }
}
