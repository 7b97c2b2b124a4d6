/*
 * Keeps the seconds and the UTC time as separate values: Advance moves both together, while
 * setting one leaves the other as it was.
 */
namespace Tolvan.Engine;

/// <summary>Time moves only when somebody moves it.</summary>
public sealed class HandClock : IClockSource
{
    public double Seconds { get; set; }

    public DateTime UtcNow { get; set; } = new(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public void Advance(double seconds)
    {
        Seconds += seconds;
        UtcNow += TimeSpan.FromSeconds(seconds);
    }
}
