/*
 * Reports the four clicks of dlg_challenge_level_quit, all with the payload
 * passCount_playCount_restTime, so they can be compared field by field.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgChallengeLevelQuit
    {
        private const string Name = "dlg_challenge_level_quit";

        /// <summary>
        /// restTime is written without rounding and may hold many decimals; it is the field that
        /// the payloads of DlgLevelQuit do not have.
        /// </summary>
        public static void ClickQuit(int passCount, int playCount, float restTime) =>
            Send(Name, "click_quit", $"{passCount}_{playCount}_{restTime}");

        public static void ClickAddTime(int passCount, int playCount, float restTime) =>
            Send(Name, "click_addtime", $"{passCount}_{playCount}_{restTime}");

        public static void ClickShop(int passCount, int playCount, float restTime) =>
            Send(Name, "click_shop", $"{passCount}_{playCount}_{restTime}");

        public static void ClickClose(int passCount, int playCount, float restTime) =>
            Send(Name, "click_close", $"{passCount}_{playCount}_{restTime}");
    }
}
