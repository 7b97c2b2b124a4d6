/*
 * Reports the challenge level's finish screen: the pass count, the npc shown and the taps on
 * purchase and continue.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ScrChallengeLevelFinish
    {
        private const string Name = "scr_challenge_level_finish";

        public static void ShowStar(int passCount) => Send(Name, "show_star", $"{passCount}");

        public static void ShowNpc(int npcID) => Send(Name, "show_npc", $"{npcID}");

        public static void ClickPurchase(int npcID, int price) => Send(Name, "click_purchase", $"{npcID}_{price}");

        /// <summary>
        /// Has no value to add, so the key alone carries the event.
        /// </summary>
        public static void ClickContinue() => Send(Name, "click_continue");
    }
}
