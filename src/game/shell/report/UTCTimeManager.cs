using System.Globalization;
using OrvoFramework.Core.Async.Timer;
using OrvoGame.Player;

namespace OrvoGame;

/// <summary>Tells the analytics once a day, by the calendar of UTC, how far the player has come.</summary>
public static class UTCTimeManager
{
    private const float CheckInterval = 10;

    private static readonly Metronome Check = new(CheckInterval);

    /// <summary>The day as the preferences hold it.</summary>
    public static string Today => Host.Clock.UtcNow.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture);

    public static void Startup() => Check.Restart();

    public static void Tick(float deltaTime)
    {
        if (!Check.Tick(deltaTime) || Host.Preferences.GetText(PlayerPrefsKey.UTCTime) == Today)
            return;
        PlayerStatusReport.Send();
        Host.Preferences.Set(PlayerPrefsKey.UTCTime, Today);
    }
}
