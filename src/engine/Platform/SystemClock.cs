using System.Diagnostics;

namespace Tolvan.Engine;

public sealed class SystemClock : IClockSource
{
    private readonly long _start = Stopwatch.GetTimestamp();

    public double Seconds => Stopwatch.GetElapsedTime(_start).TotalSeconds;

    public DateTime UtcNow => DateTime.UtcNow;

    public TimeZoneInfo Zone => TimeZoneInfo.Local;

    public void Advance(double seconds)
    {
    }
}
