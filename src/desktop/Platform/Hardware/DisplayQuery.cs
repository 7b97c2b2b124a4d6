/*
 * Gathers what SDL knows of a window and the display it is on. Read builds the full answer with
 * many native calls, ReadRate asks only for the refresh rate. SDL reports most failures by a
 * number other than 0, and the values are then left out or replaced.
 */
using System.Runtime.InteropServices;
using Tolvan.Engine;

namespace Tolvan.Desktop;

internal static class DisplayQuery
{
    private const uint Focused = 0x200;
    /// <summary>
    /// SDL_ShowCursor changes the cursor with 0 or 1; with -1 it only reports.
    /// </summary>
    private const int OnlyAsk = -1;

    public static DisplayInfo Read(nint window)
    {
        var display = GetDisplayOf(window);
        var flags = Sdl.GetWindowFlags(window);
        _ = GetCurrentMode(display, out var current);
        var supported = new List<Resolution>();
        for (var i = 0; i < CountModes(display); i++)
            if (GetMode(display, i, out var mode) == 0)
                supported.Add(mode.Resolution);
        // Modes that differ only in pixel format give the same resolution, so duplicates are
        // dropped. The window counts as kept awake when the screen saver is switched off.
        return new DisplayInfo(current.Resolution, [.. supported.Distinct()])
        {
            Dpi = GetDpi(display, out var dpi, out _, out _) == 0 ? dpi : null,
            IsFullScreen = (flags & Sdl.WindowFullScreen) != 0,
            IsMaximised = (flags & Sdl.WindowMaximised) != 0,
            IsFocused = (flags & Focused) != 0,
            IsKeptAwake = IsScreenSaverOn() == 0,
            ShowsCursor = ShowCursor(OnlyAsk) == 1,
            HasTouch = CountTouchDevices() > 0,
            SwapInterval = GetSwapInterval(),
        };
    }

    /// <summary>0 when the system doesn't tell.</summary>
    public static int ReadRate(nint window) =>
        GetCurrentMode(GetDisplayOf(window), out var mode) == 0 ? mode.Resolution.RefreshRate : 0;

    /// <summary>
    /// Negative on failure. The calls that get such an index then fail too, which is how ReadRate
    /// comes to 0.
    /// </summary>
    [DllImport(Sdl.Library, EntryPoint = "SDL_GetWindowDisplayIndex")]
    private static extern int GetDisplayOf(nint window);

    [DllImport(Sdl.Library, EntryPoint = "SDL_GetCurrentDisplayMode")]
    private static extern int GetCurrentMode(int display, out Mode mode);

    /// <summary>
    /// Negative on failure; the loop in Read then doesn't run and the list stays empty.
    /// </summary>
    [DllImport(Sdl.Library, EntryPoint = "SDL_GetNumDisplayModes")]
    private static extern int CountModes(int display);

    [DllImport(Sdl.Library, EntryPoint = "SDL_GetDisplayMode")]
    private static extern int GetMode(int display, int index, out Mode mode);

    [DllImport(Sdl.Library, EntryPoint = "SDL_GetDisplayDPI")]
    private static extern int GetDpi(int display, out float diagonal, out float across, out float down);

    [DllImport(Sdl.Library, EntryPoint = "SDL_IsScreenSaverEnabled")]
    private static extern int IsScreenSaverOn();

    [DllImport(Sdl.Library, EntryPoint = "SDL_ShowCursor")]
    private static extern int ShowCursor(int toggle);

    [DllImport(Sdl.Library, EntryPoint = "SDL_GetNumTouchDevices")]
    private static extern int CountTouchDevices();

    /// <summary>
    /// 0 without waiting for the display, 1 with it, -1 when late frames may be shown at once.
    /// </summary>
    [DllImport(Sdl.Library, EntryPoint = "SDL_GL_GetSwapInterval")]
    private static extern int GetSwapInterval();

    /// <summary>
    /// SDL fills this in memory: format, width, height, refresh rate, pointer. The order must stay,
    /// and Resolution must hold just the three 32-bit numbers in the middle.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Mode(uint Format, Resolution Resolution, nint DriverData);
}
