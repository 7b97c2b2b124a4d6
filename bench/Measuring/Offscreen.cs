using Tolvan.Desktop;

namespace Tolvan.Bench;

/// <summary>One device for all measurements: pages of an earlier one would be freed on a device that is gone.</summary>
internal static class Offscreen
{
    public static Graphics Graphics { get; } = new(offscreen: true);

    public static DrawDevice Device { get; } = new(Graphics.Device);
}
