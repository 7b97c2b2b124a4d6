using System.Globalization;

namespace OrvoGame.Player;

/// <summary>
/// Saves hold whole seconds of the local clock, which jumps twice a year. In autumn one hour comes twice: a stamp from
/// its first round is noted under a preference key, since the save can't tell the two apart.
/// </summary>
public static class LocalStamp
{
    public static long Now => Host.Clock.Now.Ticks / TimeSpan.TicksPerSecond;

    public static long Take(string summerKey)
    {
        var (zone, utc, stamp) = (Host.Clock.Zone, Host.Clock.UtcNow, Now);
        var local = ToTime(stamp);
        if (zone.IsAmbiguousTime(local) && zone.GetUtcOffset(utc) == zone.GetAmbiguousTimeOffsets(local).Max())
            Host.Preferences.Set(summerKey, ToText(stamp));
        else
            Host.Preferences.Delete(summerKey);
        return stamp;
    }

    /// <summary>The seconds that really passed; 0 when the clock was set back.</summary>
    public static long SecondsSince(long stamp, string summerKey)
    {
        var (zone, local) = (Host.Clock.Zone, ToTime(stamp));
        var now = Host.Clock.UtcNow.Ticks / TimeSpan.TicksPerSecond;
        if (!zone.IsAmbiguousTime(local))
            return Math.Max(Since(zone.GetUtcOffset(local)), 0);
        var offsets = zone.GetAmbiguousTimeOffsets(local);
        var isSummer = Host.Preferences.GetText(summerKey) == ToText(stamp) || Since(offsets.Min()) < 0;
        return Math.Max(Since(isSummer ? offsets.Max() : offsets.Min()), 0);

        long Since(TimeSpan offset) => now - (local.Ticks - offset.Ticks) / TimeSpan.TicksPerSecond;
    }

    private static DateTime ToTime(long stamp) =>
        new(Math.Clamp(stamp, 0, DateTime.MaxValue.Ticks / TimeSpan.TicksPerSecond) * TimeSpan.TicksPerSecond);

    private static string ToText(long stamp) => stamp.ToString(CultureInfo.InvariantCulture);
}
