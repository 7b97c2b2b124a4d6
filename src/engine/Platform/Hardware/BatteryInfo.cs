/*
 * Carries one battery reading; the level is null when not known.
 */
namespace Tolvan.Engine;

public enum BatteryStatus
{
    Discharging,
    Charging,
    Full,
}

/// <param name="Level">0..1.</param>
public sealed record BatteryInfo(BatteryStatus Status, float? Level);
