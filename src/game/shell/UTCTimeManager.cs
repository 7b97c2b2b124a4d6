using System.Globalization;
using OrvoGame.Player;

namespace OrvoGame;

/// <summary>Tells the analytics once a day, by the calendar of UTC, how far the player has come.</summary>
public static class UTCTimeManager
{
    private const float CheckInterval = 10;

    private static float _time;

    public static void Tick(float deltaTime)
    {
        _time += deltaTime;
        if (_time < CheckInterval)
            return;
        _time -= CheckInterval;
        var today = Host.Clock.UtcNow.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture);
        if (Host.Preferences.GetText(PlayerPrefsKey.UTCTime) == today)
            return;
        ReportPlayerStatus();
        Host.Preferences.Set(PlayerPrefsKey.UTCTime, today);
    }

    /// <summary>Each report is guarded, so that a fault in one costs neither the others nor the frame.</summary>
    private static void ReportPlayerStatus()
    {
        // LATER purchases: Guard.Run(SyncIAPHelper.PostAllCache)
        // LATER workers: ReportStatusNpcOwn(HomeManager.GetWorldInfo().NpcInfo.NpcInfoList), without unknown ids and levels beyond 10
        // LATER elements: ReportElementStatus(12)
        // LATER workers: ReportNpcStatus()
        // LATER fog: ReportStatusLand()
        // LATER player: Analyzer.UserStatus.User(GetGameDay(), GetUserPower(), GetStarCount())
        // LATER player: Analyzer.UserStatus.Currency of PlayerManager.GetCurrency and GetCurrencyLimit
        // LATER levels: Analyzer.UserStatus.Level(LevelManager.Info.LatestLevelIndex, LevelManager.Info.CurrentLevelIndex)
        // LATER purchases: Analyzer.UserStatus.Charge of BehaviorDataManager.Instance
        // LATER missions: ReportMIssion()
        // LATER levels: Analyzer.UserStatus.Star of HomeManager.KeySys
        // LATER pass: PlayerManager.PassSys.LogAnaDailyTaskStatus(), LogAnaSeasonTaskStatus()
        // LATER daily chest: Analyzer.ActDailyChest.Status(GetDailyChestBoxIndex(), GetDailyChestCountSeconds())
    }
}
