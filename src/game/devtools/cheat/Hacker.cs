namespace OrvoGame;

/// <summary>The cheat panel of development builds: a small opener, the list of rows behind it, and the hot keys.</summary>
public sealed class Hacker : Component, IFrameHook, IGuiHook
{
    private const int WindowId = 10;
    private const float TitleBarHeight = 15;
    private const float BarSize = 30;

    private readonly List<IHackerEntity> _entityList = HackerRows.Create(Host.Gui.HasLetters);
    private readonly float _scale;
    private readonly HackerStyles _styles;
    private readonly Action _drawOpener;
    private readonly Action _drawRows;
    private Rect _miniBounds;
    private Rect _normalRect;
    private Vector2 _scrollPos;
    private bool _isOpen;

    public Hacker()
    {
        _scale = Math.Clamp(Math.Min(Host.Screen.Width, Host.Screen.Height) / 360f, 1, 2);
        // On the top edge, beside the overlay's strip: anywhere else it would cover a button of the game.
        _miniBounds = new Rect(Host.Screen.Width * 0.58f / _scale, 0, 0, 0);
        _normalRect = new Rect(5, 5, 0, 0);
        _styles = new HackerStyles(Host.Gui.Skin, _scale);
        (_drawOpener, _drawRows) = (DrawOpener, DrawRows);
    }

    private static Rect TitleBar => new(0, 0, Host.Screen.Width, TitleBarHeight);

    /// <summary>Follows the program's window, so that no row is ever out of reach.</summary>
    private Rect NormalRect =>
        _normalRect with { Width = Host.Screen.Width / _scale - 10, Height = Host.Screen.Height / _scale - 10 };

    void IFrameHook.OnFrame() => HackerKeys.Check();

    void IGuiHook.OnGui()
    {
        var gui = Host.Gui;
        var saved = (gui.Scale, gui.Skin.VerticalBar, gui.Skin.HorizontalBar);
        (gui.Scale, gui.Skin.VerticalBar, gui.Skin.HorizontalBar) = (_scale, BarSize, BarSize);
        try
        {
            if (_isOpen)
                _normalRect = gui.Window(WindowId, NormalRect, "<b>Hacker</b>", _drawRows, _styles.Window);
            else
                _miniBounds = gui.Window(WindowId, _miniBounds, "", _drawOpener, _styles.OpenerWindow);
        }
        finally
        {
            (gui.Scale, gui.Skin.VerticalBar, gui.Skin.HorizontalBar) = saved;
        }
    }

    private void DrawOpener()
    {
        var gui = Host.Gui;
        using var row = gui.Row();
        gui.Label("::", _styles.OpenerGrip);
        if (gui.Button("<b>L</b>", _styles.OpenerButton))
            _isOpen = true;
        gui.DragWindow(TitleBar);
    }

    private void DrawRows()
    {
        var gui = Host.Gui;
        gui.DragWindow(TitleBar);
        if (gui.Button("X", _styles.Button))
            _isOpen = false;
        using var box = gui.Column(gui.Skin.Box);
        using var scroll = gui.Scroll(ref _scrollPos);
        foreach (var entity in _entityList)
            entity.Draw(gui, _styles);
    }
}
