/*
 * Reports the dlg_backcamp dialog; show and click_play carry the remaining power, so the two can
 * be compared, while closing carries nothing.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgBackCamp
    {
        private const string Name = "dlg_backcamp";

        public static void Show(int remainPower) => Send(Name, "show", $"{remainPower}");

        public static void ClickPlay(int remainPower) => Send(Name, "click_play", $"{remainPower}");

        public static void ClickClose() => Send(Name, "click_close");
    }
}
