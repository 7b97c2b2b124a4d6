using Http.Data;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.UI;
using OrvoGame.World;

namespace OrvoGame;

/// <summary>The ways between the camp, the level map, the levels and the event's island.</summary>
public static class Ferry
{
    /// <summary>
    /// Every change of place goes through here: it happens behind a curtain. After one that fails the player is in the
    /// camp.
    /// </summary>
    public static void Cross(Action? change) => UIManager.OpenUI<ReadyUI>(() =>
    {
        Analyzer.BugTrack160Level.OnReadyUICallback();
        try
        {
            change?.Invoke();
        }
        catch (Exception exception)
        {
            CampRescue.Run(exception);
        }

        UIManager.CloseUI<ReadyUI>();
    });

    /// <summary>From the camp, by the bar's button.</summary>
    public static void ToLevelMap()
    {
        var next = Math.Clamp(LevelManager.GetLastLevelId(), 1, LevelManager.LevelCount);
        Analyzer.ScrCamp.ClickMap(HomeManager.GetUserPower(), next, LevelManager.GetCurrentLevelId());
        ToLevelMap("camp");
    }

    /// <param name="from">Who asks, for the reports.</param>
    public static void ToLevelMap(string from) => Cross(() =>
    {
        Analyzer.ScrMap.ShowFrom(from);
        HomeManager.LeaveHome();
        LevelManager.EnterLevelMap();
    });

    /// <summary>From the level map.</summary>
    /// <param name="report">What the asking window has to report on the way.</param>
    public static void ToCamp(Action? report = null) => Cross(() =>
    {
        LevelManager.LeaveLevelMap();
        Analyzer.ScrCamp.ShowFrom("map");
        report?.Invoke();
        HomeManager.EnterHome();
        var endurance = WorldManager.GetWorld()?.GetNpcLayer().GetTotalEndurance() ?? 0;
        Analyzer.ScrMap.ClickCamp(HomeManager.GetUserPower(), endurance);
    });

    /// <summary>To the level map, closing the last window. After a quit the player is there already.</summary>
    public static void LeaveWonLevel(BaseUI window)
    {
        if (LevelManager.LevelController is null)
            UIManager.CloseUI(window);
        else
            Cross(() =>
            {
                UIManager.CloseUI(window);
                LevelManager.LeaveLevel(true);
            });
    }

    /// <summary>From the camp. Not without a network, and not once the event is over.</summary>
    public static void ToIsland(ActivityData data, Action arrived)
    {
        if (!data.IsEnable())
        {
            ActivitySystem.TellOfEnd();
            return;
        }

        if (!PlayerManager.ActivitySys.CheckEnable())
            return;
        Cross(() =>
        {
            HomeManager.LeaveHome();
            PlayerManager.ActivitySys.Island.EnterActivity(data);
            if (WorldHelper.IsActivityWorld())
                arrived();
            else
                HomeManager.EnterHome();
        });
    }

    /// <summary>To the camp.</summary>
    public static void LeaveIsland(Action? arrived = null) => Cross(() =>
    {
        PlayerManager.ActivitySys.Island.LeaveActivity();
        HomeManager.EnterHome();
        arrived?.Invoke();
    });
}
