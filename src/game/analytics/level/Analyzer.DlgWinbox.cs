/*
 * Reports the showing of dlg_winbox, with the level id before the reward count, as in "12_3".
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgWinbox
    {
        private const string Name = "dlg_winbox";

        public static void Show(int levelID, int rewardCount) => Send(Name, "show", $"{levelID}_{rewardCount}");
    }
}
