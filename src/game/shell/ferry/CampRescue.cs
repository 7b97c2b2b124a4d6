using OrvoFramework.Core.Log;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI;

namespace OrvoGame.Helper;

/// <summary>After a change of world that has failed half-way: the camp, or at least a way to quit.</summary>
internal static class CampRescue
{
    public static void Run(Exception failure)
    {
        OLogger.OException(failure);
        Guard.Run(LevelManager.LeaveLevelMap);
        Guard.Run(static () => LevelManager.LeaveLevel(false));
        Guard.Run(PlayerManager.ActivitySys.Island.LeaveActivity);
        try
        {
            HomeManager.LeaveHome();
            HomeManager.EnterHome();
            ToastHelper.Show(Lang.Get(TextId.BackFromBrokenMap));
        }
        catch (Exception exception)
        {
            OLogger.OException(exception);
            StartError.Show(exception);
        }
    }
}
