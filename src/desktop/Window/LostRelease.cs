namespace Tolvan.Desktop;

/// <summary>
/// A window that loses the focus in a drag may never hear of the release. On X11, SDL then holds the button for down
/// and swallows the next press; this finds that press by asking the system.
/// </summary>
internal sealed class LostRelease(nint window, byte button)
{
    private bool _isOpen;
    private bool _wasUp;

    public void NoteFocusLost() => _isOpen = true;

    /// <summary>After the frame's events.</summary>
    public SdlEvent? FindPress()
    {
        if (!_isOpen)
            return null;
        if (!IsIn(Sdl.GetMouseState(out var x, out var y)))
        {
            _isOpen = _wasUp = false;
            return null;
        }

        var isDown = IsIn(Sdl.GetSystemMouseState(out _, out _));
        var isPress = _wasUp && isDown && Sdl.GetWindowUnderMouse() == window;
        _wasUp = !isDown;
        return isPress
            ? new SdlEvent { Type = SdlEventType.MouseDown, MouseButton = button, MouseX = x, MouseY = y }
            : null;
    }

    private bool IsIn(uint buttons) => (buttons >> (button - 1) & 1) != 0;
}
