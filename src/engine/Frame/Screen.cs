namespace Tolvan.Engine;

/// <summary>
/// The largest centred area of the window that is no longer than the longest monitors, upright or lying.
/// All sizes and positions refer to it, in pixels from its lower left corner.
/// </summary>
public sealed class Screen
{
    /// <summary>Of 3440 x 1440 what a taskbar leaves.</summary>
    private const float Longest = 2.47f;

    private readonly IWindow _window;

    internal Screen(IWindow window)
    {
        _window = window;
        Refresh();
    }

    /// <summary>The area has changed; canvases and camera already follow.</summary>
    public event Action? Resized;

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>From the window's left edge.</summary>
    public int Left { get; private set; }

    /// <summary>From the window's lower edge.</summary>
    public int Bottom { get; private set; }

    public float Aspect => (float)Width / Height;

    public Rect SafeArea => new(0, 0, Width, Height);

    public IWindow Window => _window;

    public void Refresh()
    {
        var windowWidth = Math.Max(1, _window.Width);
        var windowHeight = Math.Max(1, _window.Height);
        var ratio = Math.Clamp((float)windowHeight / windowWidth, 1 / Longest, Longest);
        var width = Math.Max(1, Math.Min(windowWidth, (int)MathF.Round(windowHeight / ratio)));
        var height = Math.Max(1, Math.Min(windowHeight, (int)MathF.Round(windowWidth * ratio)));
        Left = (windowWidth - width) / 2;
        Bottom = (windowHeight - height) / 2;
        if (width == Width && height == Height)
            return;
        Width = width;
        Height = height;
        Guard.Raise(Resized);
    }
}
