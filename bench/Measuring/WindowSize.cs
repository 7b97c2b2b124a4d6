using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>Of the window in which the game is measured.</summary>
internal static class WindowSize
{
    private const string Option = "--size";
    private const int TinyHeight = 128;

    /// <summary>Unless <c>--size 1920x1080</c> says otherwise, an upright one on a desktop 1440 pixels high.</summary>
    public static (int Width, int Height) Real { get; private set; } = (745, 1324);

    public static string[] Arguments => [Option, $"{Real.Width}x{Real.Height}"];

    /// <summary>The picture is tiny, so that drawing pixels in software doesn't hide the rest.</summary>
    public static TestPlayer MakeTinyPlayer(
        bool isOnline = false, string? from = null, Func<HostSetup, HostSetup>? adjust = null) =>
        new(
            TinyHeight * Real.Width / Real.Height, TinyHeight, Offscreen.Device, isDevelopment: false,
            isOnline: isOnline, from: from, adjust: adjust);

    /// <summary>Returns the arguments without the option.</summary>
    public static string[] Take(string[] arguments)
    {
        var index = Array.IndexOf(arguments, Option);
        if (index < 0)
            return arguments;
        var sides = arguments[index + 1].Split('x');
        Real = (int.Parse(sides[0]), int.Parse(sides[1]));
        return [.. arguments[..index], .. arguments[(index + 2)..]];
    }
}
