/*
 * Reports the floating ad dialog as shown, tapped or closed, each with just the element id as its
 * value.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgFloatAd
    {
        private const string Name = "dlg_float_ad";

        public static void Show(int elementId) => Send(Name, "show", $"{elementId}");

        public static void ClickAd(int elementId) => Send(Name, "click_ad", $"{elementId}");

        public static void ClickClose(int elementId) => Send(Name, "click_close", $"{elementId}");
    }
}
