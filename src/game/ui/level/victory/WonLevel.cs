using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

internal static class WonLevel
{
    /// <summary>To the map, closing the last window. After a quit the player is there already.</summary>
    public static void Leave(BaseUI window)
    {
        if (LevelManager.LevelController is null)
            UIManager.CloseUI(window);
        else
            MiscHelper.ReadyForChangeWorld(() =>
            {
                UIManager.CloseUI(window);
                LevelManager.LeaveLevel(true);
            });
    }
}
