using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.GameState;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.UI.Home.Mission;
using OrvoGame.World;

namespace OrvoGame;

/// <summary>
/// The back key calls off a drag, goes on in a talk, closes the topmost window, or leaves the place where the player is.
/// </summary>
public static class BackKey
{
    public static void Press()
    {
        if (GameStateManager.GetCurrentState() is not { StateType: GameStateType.Main })
            Analyzer.BugTrack160Level.OnBackClick("loading");
        else if (TouchSystem.Instance.CallOff())
            Analyzer.BugTrack160Level.OnBackClick("drag");
        else if (!GuideManager.IsForceGuiding() && UIManager.FindUI<TalkUI>() is { Line: not null } talk)
            talk.GoOn();
        else if (!IsHeld() && !CheckAndCloseUi() && !CloseMissionDetail() && !GuideManager.IsForceGuiding())
            Leave();
    }

    /// <summary>False when there was none to close.</summary>
    public static bool CheckAndCloseUi()
    {
        if (FindTopWindow() is not { } ui)
            return false;
        ui.OnBack();
        Analyzer.BugTrack160Level.OnBackClick("Close " + ui.Name);
        if (ui is not DialogUI)
            OLogger.OWarning(ui.Name + " - closed by back button.");
        return true;
    }

    /// <summary>
    /// The one opened last, unless that has come to lie under an earlier one or only points at something in it.
    /// </summary>
    private static BaseUI? FindTopWindow()
    {
        if (UIManager.FindNotPermanentUi() is not { } last)
            return null;
        var seen = UIManager.FindOwner(Host.Input.Hit(new Vector2(Host.Screen.Width, Host.Screen.Height) / 2));
        return seen is { IsPermanent: false, IsClosed: false } and not (GuidePointerUI or RayCastMaskUI)
            && (last is GuidePointerUI || seen.UICanvas.SortingOrder > last.UICanvas.SortingOrder)
            ? seen
            : last;
    }

    /// <summary>To the camp or the map of levels; from the camp out of the game, which asks first.</summary>
    public static void Leave()
    {
        if (WorldHelper.IsNotWorld())
        {
            Ferry.ToCamp();
            Analyzer.BugTrack160Level.OnBackClick("mapBack");
            return;
        }
        if (LevelManager.LevelController is { } level)
        {
            level.OnBackClick();
            Analyzer.BugTrack160Level.OnBackClick($"level_{level.LevelIndex}");
            return;
        }
        if (WorldHelper.IsActivityWorld())
        {
            Ferry.LeaveIsland();
            Analyzer.BugTrack160Level.OnBackClick("activityBack");
            return;
        }
        if (PracticeGround.IsHere)
        {
            PracticeGround.Leave();
            return;
        }

        UIQueueHelper.Enqueue<QuitUI>();
        Analyzer.BugTrack160Level.OnBackClick("Open QuitUI");
    }

    private static bool CloseMissionDetail() => UIManager.FindUI<MissionUI>()?.CloseDetail() == true;

    /// <summary>A step of the tutorial that only hints lets windows be closed.</summary>
    private static bool IsHeld() =>
        (GuideManager.IsForceGuiding() && GuideManager.IsScreenTaken()) || UIManager.FindUI<ReadyUI>() is not null;
}
