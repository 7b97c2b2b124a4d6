/*
 * Reads the host's clock as seconds or milliseconds since the epoch, and turns seconds back into a
 * date.
 */
namespace OrvoFramework.Helper;

/// <summary>Times since 1970, UTC, rounded to the nearest whole number.</summary>
public static class TimeHelper
{
    /// <summary>
    /// Its Kind is Unspecified, and so is that of the dates made from it.
    /// </summary>
    public static readonly DateTime EpochTime = new(1970, 1, 1);

    public static long CurrentTimeStamp() => Convert.ToInt64((Host.Clock.UtcNow - EpochTime).TotalSeconds);

    public static long CurrentTimeMilliseconds() => Convert.ToInt64((Host.Clock.UtcNow - EpochTime).TotalMilliseconds);

    public static DateTime TimeStampToDateTime(long timeStamp) => EpochTime.AddSeconds(timeStamp);
}
