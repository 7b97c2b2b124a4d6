/*
 * Reports the dlg_asq dialog as a bare show and a click that joins three answers.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgAsq
    {
        private const string Name = "dlg_asq";

        public static void Show() => Send(Name, "show");

        /// <summary>
        /// The text answer comes last, so underscores in it leave the first two fields readable.
        /// </summary>
        public static void Click(int ans1, int ans2, string ans3) => Send(Name, "click", $"{ans1}_{ans2}_{ans3}");
    }
}
