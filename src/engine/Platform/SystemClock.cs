/*
 * Tells real time: seconds since this instance was made, the system's UTC time and the local time
 * zone. Advance does nothing, since this time passes by itself.
 */
using System.Diagnostics;

namespace Tolvan.Engine;

public sealed class SystemClock : IClockSource
{
    private const double SecondsPerZone = 60;

    private readonly long _start = Stopwatch.GetTimestamp();
    private double _zoneReadAt;

    public double Seconds => Stopwatch.GetElapsedTime(_start).TotalSeconds;

    public DateTime UtcNow => DateTime.UtcNow;

    /// <summary>The runtime would keep the one it began with, wherever the computer travels.</summary>
    public TimeZoneInfo Zone
    {
        get
        {
            // After a refresh at 10 s, a read at 70 s still gets the cached zone; a later one
            // clears the cache.
            if (Seconds - _zoneReadAt > SecondsPerZone)
            {
                _zoneReadAt = Seconds;
                TimeZoneInfo.ClearCachedData();
            }
            return TimeZoneInfo.Local;
        }
    }

    public void Advance(double seconds)
    {
    }
}
