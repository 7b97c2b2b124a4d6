namespace Tolvan.Engine;

/// <summary>What the machine tells of itself, for the developers' pages. Null is what it lacks or won't tell.</summary>
public interface IHardware
{
    MachineInfo? Machine { get; }

    BatteryInfo? Battery { get; }

    DisplayInfo? Display { get; }

    GraphicsInfo? Graphics { get; }

    DrawQuality Quality { get; set; }
}

public enum DrawQuality
{
    /// <summary>A shrunk picture is drawn from the nearest of its levels.</summary>
    Fast,

    /// <summary>From a mixture of two.</summary>
    Smooth,
}
