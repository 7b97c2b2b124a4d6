/*
 * Reports the dlg_star_chest dialog in separate variants; the nofull and new pairs each use one
 * payload for show and click, led by power and level id.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgStarChest
    {
        private const string Name = "dlg_star_chest";

        /// <summary>
        /// Starts with the level, not with power, and joins the stars with a slash: level 3,
        /// element 120 and 4 of 10 stars give "3_120_4/10".
        /// </summary>
        public static void Show(int level, int elementId, int curStars, int targetStars) =>
            Send(Name, "show", $"{level}_{elementId}_{curStars}/{targetStars}");

        public static void ShowNoFull(int power, int levelId, int stars) =>
            Send(Name, "show_nofull", $"{power}_{levelId}_{stars}");

        public static void ClickNoFull(int power, int levelId, int stars) =>
            Send(Name, "click_nofull", $"{power}_{levelId}_{stars}");

        public static void ShowNew(int power, int levelId) => Send(Name, "show_new", $"{power}_{levelId}");

        public static void ClickNew(int power, int levelId) => Send(Name, "click_new", $"{power}_{levelId}");
    }
}
