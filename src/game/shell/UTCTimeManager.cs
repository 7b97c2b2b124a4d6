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
        PlayerStatusReport.Send();
        Host.Preferences.Set(PlayerPrefsKey.UTCTime, today);
    }
}
