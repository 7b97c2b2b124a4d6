/*
 * Passes each cheat on to the pass system through one property that is null while no pass is
 * available.
 */
using OrvoGame.Player;
using OrvoGame.Player.Pass;

namespace OrvoGame;

/// <summary>Without a running season they do nothing.</summary>
internal static class PassCheats
{
    /// <summary>
    /// Asked anew on each call, so a season that starts or ends while the panel is open is noticed.
    /// </summary>
    private static PassSystem? Pass => PlayerManager.PassSys.IsAvailable() ? PlayerManager.PassSys : null;

    public static void OnAddPassPoint(int value) => Pass?.AddPoint(value);

    public static void OnUpdateDailyTasks() => Pass?.Tasks.UpdateDailyTasks();

    public static void OnCompleteAllPassDailyTasks() => Pass?.Tasks.CompleteAllDailyTasks();

    public static void OnCompleteAllPassSeasonTasks() => Pass?.Tasks.CompleteAllSeasonTasks();
}
