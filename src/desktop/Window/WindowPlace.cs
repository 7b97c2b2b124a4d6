/*
 * Keeps a window's bounds, maximised state and full-screen state in the preferences. Restore
 * applies them while the window is hidden, Settle corrects the place once the frame is known, Note
 * follows the window frame by frame, and Keep stores the result. They share _free, the bounds the
 * window has when it is neither maximised, full screen, minimised nor hidden.
 */
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Lets the window open where and how the player left it, and fill the whole screen on demand.</summary>
internal sealed class WindowPlace(nint window)
{
    /// <summary>Frames. A window that comes to fill the desktop has its new size before it says so.</summary>
    private const int Settling = 10;

    private const string FullScreen = "window_is_full_screen";

    private static readonly string[] Sides = ["window_left", "window_top", "window_width", "window_height"];

    private SdlRectangle _free;
    private SdlRectangle _latest;
    private int _frames;
    /// <summary>
    /// Whether leaving full screen should lead back to a maximised window.
    /// </summary>
    private bool _wasMaximised;

    public bool FillsScreen => Has(Sdl.WindowMaximised | Sdl.WindowFullScreen);

    private bool IsFree => !FillsScreen && !Has(Sdl.WindowMinimised | Sdl.WindowHidden);

    /// <summary>Before it is shown.</summary>
    public void Restore()
    {
        var sides = Array.ConvertAll(Sides, static side => Host.Preferences.GetInt(side));
        var left = new SdlRectangle(sides[0], sides[1], sides[2], sides[3]);
        // A width of 0 or less counts as nothing stored, and the window's present bounds are taken
        // instead.
        if (left.Width > 0 && FindDesktop(left) is { } desktop)
            Place(left.MovedInto(desktop));
        else
            _free = ReadBounds();

        var isMaximised = Host.Preferences.GetInt("window_is_maximised") == 1;
        if (isMaximised)
            Sdl.MaximiseWindow(window);
        if (Host.Preferences.GetInt(FullScreen) == 0)
            return;
        // Set beforehand, as SwitchFullScreen only adds to it and the window's own flag need not
        // tell yet.
        _wasMaximised = isMaximised;
        SwitchFullScreen();
    }

    /// <summary>Only now is its frame known, which a system may have put in its place, or off the desktop.</summary>
    public void Settle()
    {
        if (!IsFree || _free.Width == 0)
            return;
        // Position and size are those of the content, so the frame is taken off the desktop. With
        // 1920 x 1040 at 0, 0 and borders of 30 above and 8 elsewhere, the content must fit into
        // 1904 x 1002 at 8, 30.
        if (FindDesktop(_free) is { } desktop && Sdl.GetBorders(
                window, out var top, out var left, out var bottom, out var right) == 0)
            Place(_free.MovedInto(new SdlRectangle(
                desktop.X + left, desktop.Y + top, desktop.Width - left - right, desktop.Height - top - bottom)));
        else
            Place(_free);
    }

    /// <summary>Every frame.</summary>
    public void Note()
    {
        if (!IsFree)
            return;
        var bounds = ReadBounds();
        // Any change starts the count again, so bounds are taken over after ten further frames
        // without one. This keeps the size of a window about to be maximised out of _free.
        _frames = bounds == _latest ? _frames + 1 : 0;
        _latest = bounds;
        if (_frames >= Settling)
            _free = bounds;
    }

    public void SwitchFullScreen()
    {
        if (Has(Sdl.WindowFullScreen))
        {
            _ = Sdl.SetFullScreen(window, 0);
            KeepFullScreen();
            if (!_wasMaximised)
                return;
            // Moved first, so that it is maximised from its free place.
            Sdl.SetWindowPosition(window, _free.X, _free.Y);
            Sdl.MaximiseWindow(window);
            _wasMaximised = false;
        }
        else
        {
            // Read before the switch, while the flag still describes the window as it was.
            _wasMaximised |= Has(Sdl.WindowMaximised);
            _ = Sdl.SetFullScreen(window, Sdl.WindowFullScreen);
            KeepFullScreen();
        }
    }

    public void Keep()
    {
        // Takes the last bounds even if they haven't lasted long enough for Note.
        if (IsFree)
            _free = ReadBounds();
        int[] sides = [_free.X, _free.Y, _free.Width, _free.Height];
        for (var i = 0; i < sides.Length; i++)
            Host.Preferences.Set(Sides[i], sides[i]);
        // A full-screen window that would return to maximised is stored as maximised too.
        Host.Preferences.Set("window_is_maximised", _wasMaximised || Has(Sdl.WindowMaximised) ? 1 : 0);
        KeepFullScreen();
    }

    private void Place(in SdlRectangle bounds)
    {
        _free = bounds;
        Sdl.SetWindowSize(window, bounds.Width, bounds.Height);
        Sdl.SetWindowPosition(window, bounds.X, bounds.Y);
    }

    /// <summary>At once: the program may be killed.</summary>
    private void KeepFullScreen() => Host.Preferences.Set(FullScreen, Has(Sdl.WindowFullScreen) ? 1 : 0);

    /// <summary>The one with the window's middle, or the first when that display is gone.</summary>
    private static SdlRectangle? FindDesktop(in SdlRectangle bounds)
    {
        SdlRectangle? first = null;
        // Null when not even display 0 answers.
        for (var display = 0; Sdl.GetUsableBounds(display, out var desktop) == 0; display++)
        {
            if (desktop.Contains(bounds.X + bounds.Width / 2, bounds.Y + bounds.Height / 2))
                return desktop;
            first ??= desktop;
        }

        return first;
    }

    private bool Has(uint anyOf) => (Sdl.GetWindowFlags(window) & anyOf) != 0;

    private SdlRectangle ReadBounds()
    {
        Sdl.GetWindowPosition(window, out var x, out var y);
        Sdl.GetWindowSize(window, out var width, out var height);
        return new SdlRectangle(x, y, width, height);
    }
}
