namespace Tolvan.Engine;

public readonly record struct Resolution(int Width, int Height, int RefreshRate);

/// <summary>The display that the window is on, and how the window stands there.</summary>
public sealed record DisplayInfo(Resolution Current, IReadOnlyList<Resolution> Supported)
{
    public float? Dpi { get; init; }

    public bool IsFullScreen { get; init; }

    public bool IsMaximised { get; init; }

    public bool IsFocused { get; init; }

    public bool IsKeptAwake { get; init; }

    public bool ShowsCursor { get; init; }

    public bool HasTouch { get; init; }

    /// <summary>Beats of the display that a frame waits for.</summary>
    public int SwapInterval { get; init; }
}
