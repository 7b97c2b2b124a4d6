namespace Tolvan.Engine;

/// <summary>From where an image is shown when it is filled in part.</summary>
public enum Filling
{
    None,

    /// <summary>From the left.</summary>
    Horizontal,

    /// <summary>From the bottom.</summary>
    Vertical,

    /// <summary>From the top, clockwise.</summary>
    Round,
}
