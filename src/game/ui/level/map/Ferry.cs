using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.World;

namespace OrvoGame.UI.Level;

/// <summary>The ways between the camp and the level map, behind the curtain.</summary>
public static class Ferry
{
    /// <summary>By the bar's button.</summary>
    public static void ToLevelMap()
    {
        var next = Math.Clamp(LevelManager.GetLastLevelId(), 1, LevelManager.LevelCount);
        Analyzer.ScrCamp.ClickMap(HomeManager.GetUserPower(), next, LevelManager.GetCurrentLevelId());
        ToLevelMap("camp");
    }

    /// <param name="from">Who asks, for the reports.</param>
    public static void ToLevelMap(string from) => MiscHelper.ReadyForChangeWorld(() =>
    {
        Analyzer.ScrMap.ShowFrom(from);
        HomeManager.LeaveHome();
        LevelManager.EnterLevelMap();
    });

    /// <param name="report">What the asking window has to report on the way.</param>
    public static void ToCamp(Action? report = null) => MiscHelper.ReadyForChangeWorld(() =>
    {
        LevelManager.LeaveLevelMap();
        Analyzer.ScrCamp.ShowFrom("map");
        report?.Invoke();
        HomeManager.EnterHome();
        var endurance = WorldManager.GetWorld()?.GetNpcLayer().GetTotalEndurance() ?? 0;
        Analyzer.ScrMap.ClickCamp(HomeManager.GetUserPower(), endurance);
    });
}
