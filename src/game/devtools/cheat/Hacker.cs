/*
 * Draws one window on each GUI pass, the small opener or the full panel, and checks the hot keys
 * on each frame. OnGui first lets Fit bring sizes and styles in line with the screen, then hands
 * the window its draw callback. The button in either callback changes _isOpen, which picks the
 * other window from the next pass on. Scale and bar sizes belong to the shared GUI, so they are
 * borrowed for the drawing and put back even when a row throws.
 */
namespace OrvoGame;

/// <summary>The cheat panel of development builds: a small opener, the rows behind it, and the hot keys.</summary>
public sealed class Hacker : Component, IFrameHook, IGuiHook
{
    private const int WindowId = 10;
    private const float TitleBarHeight = 15;
    private const float BarSize = 30;

    private readonly List<IHackerEntity> _entityList = HackerRows.Create(Host.Gui.HasLetters);
    private readonly Action _drawOpener;
    private readonly Action _drawRows;
    private HackerStyles _styles = null!;
    private Vector2 _screen;
    private float _scale;
    private Rect _miniBounds;
    private Rect _normalRect;
    private Vector2 _scrollPos;
    private bool _isOpen;

    /// <summary>
    /// The delegates are made once and kept, so that OnGui need not create one on each pass; a
    /// field initializer can't refer to instance methods.
    /// </summary>
    public Hacker() => (_drawOpener, _drawRows) = (DrawOpener, DrawRows);

    private Rect TitleBar => new(0, 0, _screen.X, TitleBarHeight);

    void IFrameHook.OnFrame() => HackerKeys.Check();

    void IGuiHook.OnGui()
    {
        Fit(new Vector2(Host.Screen.Width, Host.Screen.Height));
        var gui = Host.Gui;
        var saved = (gui.Scale, gui.Skin.VerticalBar, gui.Skin.HorizontalBar);
        (gui.Scale, gui.Skin.VerticalBar, gui.Skin.HorizontalBar) = (_scale, BarSize, BarSize);
        try
        {
            if (_isOpen)
                _normalRect = gui.Window(WindowId, _normalRect, "<b>Hacker</b>", _drawRows, _styles.Window);
            else
                _miniBounds = gui.Window(WindowId, _miniBounds, "", _drawOpener, _styles.OpenerWindow);
        }
        finally
        {
            (gui.Scale, gui.Skin.VerticalBar, gui.Skin.HorizontalBar) = saved;
        }
    }

    /// <summary>Anew whenever the program's window changes, so that no row is ever out of reach.</summary>
    private void Fit(Vector2 screen)
    {
        if (screen == _screen)
            return;
        _screen = screen;
        // The shorter side over 360, held between 1 and 2: 540 by 960 gives 1.5, while 1080 by
        // 1920 would give 3 and gets 2.
        _scale = Math.Clamp(Math.Min(screen.X, screen.Y) / 360, 1, 2);
        _styles = new HackerStyles(Host.Gui.Skin, _scale);
        // Measured in scaled units: 540 by 960 at scale 1.5 leaves a panel of 350 by 630.
        _normalRect = new Rect(5, 5, screen.X / _scale - 10, screen.Y / _scale - 10);
        // On the top edge, beside the overlay's strip: anywhere else it would cover a button of the game.
        _miniBounds = new Rect(screen.X * 0.58f / _scale, 0, 0, 0);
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
