using OrvoFramework.Extend;
using OrvoFramework.Helper;

namespace OrvoGame.Helper;

/// <summary>Days, countdowns and stamps.</summary>
public static partial class MiscHelper
{
    /// <summary>
    /// A clock set back bars the boat's tasks. A day that lies further ahead was noted while the clock was wrong, and
    /// bars nothing.
    /// </summary>
    public const int MostDaysAhead = 28;

    public static (long Days, long Hours, long Minutes, long Seconds) GetDate(long seconds)
    {
        seconds = Math.Max(seconds, 0);
        return (seconds / 86400, seconds / 3600 % 24, seconds / 60 % 60, seconds % 60);
    }

    /// <summary>The two or three largest units of a countdown.</summary>
    public static string FormatDate(long seconds)
    {
        if (seconds < 60)
            return Lang.Get(TextId.Seconds, seconds);
        var (days, hours, minutes, rest) = GetDate(seconds);
        return days > 0 ? Lang.Get(TextId.DaysHoursMinutes).Format(days, hours, minutes)
            : hours > 0 ? Lang.Get(TextId.HoursMinutesSeconds).Format(hours, minutes, rest)
            : Lang.Get(TextId.MinutesSeconds).Format(minutes, rest);
    }

    /// <summary>How long ago, in days or hours.</summary>
    public static string FormatMailDate(long seconds)
    {
        var (days, hours, _, _) = GetDate(seconds);
        return days > 0 ? Lang.Get(TextId.DaysAgo, days)
            : hours > 0 ? Lang.Get(TextId.HoursAgo, hours)
            : Lang.Get(TextId.JustNow);
    }

    public static DateTime GetTimeNow() => Host.Clock.Now;

    /// <summary>A number for today that no other day has.</summary>
    public static int GetDaySec()
    {
        var today = GetTimeNow();
        return today.Year * 600 + today.Month * 50 + today.Day;
    }

    public static long GetNowTimeStamp() => TimeHelper.CurrentTimeStamp();

    public static DateTime GetDateTimeByTimeStamp(long timeStamp) => TimeHelper.TimeStampToDateTime(timeStamp);
}
