/*
 * Reports the dlg_asq_daily dialog; show and click_close both carry showCount, so the two can be
 * matched, while click_asq carries its own count.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgAsqDaily
    {
        private const string Name = "dlg_asq_daily";

        public static void Show(int showCount) => Send(Name, "show", $"{showCount}");

        public static void ClickAsq(int count) => Send(Name, "click_asq", $"{count}");

        public static void ClickClose(int showCount) => Send(Name, "click_close", $"{showCount}");
    }
}
