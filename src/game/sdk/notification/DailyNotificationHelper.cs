using System.Globalization;
using OrvoGame.Helper;

namespace OrvoGame.Player.Notification;

/// <summary>A reminder at noon and one in the evening. Their messages take turns, day by day.</summary>
public static class DailyNotificationHelper
{
    private const string DateForm = "yyyy-MM-dd";
    private const int FirstTitle = 7800;
    private const int MessageCount = 4;

    private static readonly int[] Hours = [12, 19];

    /// <summary>A round of them from today on, also those whose hour is past.</summary>
    public static IEnumerable<Notification> GetDailyNotifications()
    {
        var today = MiscHelper.GetTimeNow().Date;
        var start = Math.Max((today - GetFirstPushDate(today)).Days, 0);
        var id = 0;
        foreach (var (group, hour) in Hours.Index())
        {
            for (var day = 0; day < MessageCount; day++)
            {
                var message = (start + day) % MessageCount;
                var local = DateTime.SpecifyKind(today + new TimeSpan(day, hour, 0, 1), DateTimeKind.Unspecified);
                yield return new Notification(
                    id++, hour, message + 1, FirstTitle + (message + group) % MessageCount,
                    new DateTimeOffset(local, Host.Clock.Zone.GetUtcOffset(local)).ToUnixTimeSeconds(),
                    TimeSpan.FromDays(MessageCount));
            }
        }
    }

    /// <summary>What can't be read begins anew today.</summary>
    private static DateTime GetFirstPushDate(DateTime today)
    {
        var text = Host.Preferences.GetText(PlayerPrefsKey.FirstNotificationDate);
        if (DateTime.TryParseExact(text, DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date))
            return date;
        Host.Preferences.Set(
            PlayerPrefsKey.FirstNotificationDate, today.ToString(DateForm, CultureInfo.InvariantCulture));
        return today;
    }
}
