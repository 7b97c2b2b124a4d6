namespace OrvoGame.Player;

/// <summary>
/// Whole seconds of the local clock, which jumps twice a year and with every journey. Older saves know no others.
/// </summary>
public static class LocalStamp
{
    public static long Now => Host.Clock.Now.Ticks / TimeSpan.TicksPerSecond;

    /// <summary>In seconds since 1970, as if it was taken in today's zone.</summary>
    public static long ToUtc(long stamp)
    {
        var local = new DateTime(
            Math.Clamp(stamp, 0, DateTime.MaxValue.Ticks / TimeSpan.TicksPerSecond) * TimeSpan.TicksPerSecond);
        return (long)(local - Host.Clock.Zone.GetUtcOffset(local) - DateTime.UnixEpoch).TotalSeconds;
    }
}
