namespace Tolvan.Engine;

public interface IClockSource
{
    /// <summary>Real seconds since some fixed moment.</summary>
    double Seconds { get; }

    DateTime UtcNow { get; }

    TimeZoneInfo Zone { get; }

    /// <summary>Moves a hand-driven clock; a real one moves by itself.</summary>
    void Advance(double seconds);
}
