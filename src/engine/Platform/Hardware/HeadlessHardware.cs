/*
 * Holds hardware facts in settable properties; until set, they read null, and Quality reads Fast.
 */
namespace Tolvan.Engine;

/// <summary>Knows only what it is told.</summary>
public sealed class HeadlessHardware : IHardware
{
    public MachineInfo? Machine { get; set; }

    public BatteryInfo? Battery { get; set; }

    public DisplayInfo? Display { get; set; }

    public GraphicsInfo? Graphics { get; set; }

    public DrawQuality Quality { get; set; }
}
