namespace Tolvan.Engine;

internal enum GuiPass
{
    None,
    Layout,
    Input,
    Paint,
}

/// <summary>
/// The developers' windows. They are called for anew in every <see cref="IGuiHook.OnGui"/>, which runs several times a
/// frame: to lay out, for each thing the player does, and to paint. Places are in pixels from the top left, times
/// <see cref="Scale"/>.
/// </summary>
public sealed class Gui
{
    private const float Margin = 5;

    private readonly List<GuiWindow> _windows = [];
    private readonly List<Quad> _quads = [];
    private readonly GuiPainter _painter = new();
    private readonly GuiText _looseText = new();
    private GuiPicture? _picture;
    private GuiWindow? _window;
    private GuiPass _pass;
    private GuiEvent? _event;
    private Font? _font;
    private int _layouts;

    internal Gui() => Input = new GuiInput(_windows);

    public GuiSkin Skin { get; } = new();

    /// <summary>Of the windows that follow, until the end of the pass.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>A text field has the keys.</summary>
    public bool IsTyping => Input.Focus is not null;

    /// <summary>All that stands in the windows, in the order of the calls.</summary>
    public IEnumerable<string> Texts =>
        _windows.SelectMany(window => window.Nodes).Select(node => node.Text.Source).Where(text => text != "");

    internal GuiInput Input { get; }

    /// <summary>Of the pass; null while nothing happens.</summary>
    internal GuiEvent? Event => _event;

    internal bool IsLayout => _pass == GuiPass.Layout;

    internal GuiPainter? Painter => _pass == GuiPass.Paint ? _painter : null;

    private Font Font => _font.Exists() ? _font : _font = GuiFont.Load();

    private Vector2 ScreenSize => new Vector2(Host.Screen.Width, Host.Screen.Height) / Scale;

    /// <summary>One that is larger than the screen is shown as large as fits, and keeps its size for later.</summary>
    /// <param name="area">Where it was; the answer is where it is now: dragged, or larger for its content.</param>
    /// <param name="title">Empty: no line for it.</param>
    public Rect Window(int id, Rect area, string title, Action content, GuiStyle? style = null)
    {
        style ??= Skin.Window;
        var window = WindowOf(id);
        window.Scale = Scale;
        if (_pass == GuiPass.Input && _event?.Window != window)
            return area;

        _window = window;
        window.Rewind();
        if (_pass == GuiPass.Paint)
            window.Quads.Clear();
        (_painter.Quads, _painter.Scale, _painter.Clip) = (window.Quads, Scale, window.Area);
        Open(GuiKind.Column, style);
        if (title != "")
            this.Label(title, window.TitleStyle(style, Skin.TitleBar));
        content();
        if (_pass == GuiPass.Layout)
        {
            window.Layout = _layouts;
            window.Arrange(KeepInReach(area));
        }

        _window = null;
        return window.Area with
        {
            Width = Math.Max(area.Width, window.Area.Width),
            Height = Math.Max(area.Height, window.Area.Height),
        };
    }

    /// <summary>False when some would be boxes: no typeface of the building machine had them.</summary>
    public bool HasLetters(string text) => text.All(Font.Cuts[0].Layers[^1].Glyphs.ContainsKey);

    /// <summary>Lets the window be moved by a part of it, given from its own corner.</summary>
    public void DragWindow(Rect handle)
    {
        if (_event is not { } happened || _window is not { } window)
            return;
        handle = handle with { X = handle.X + window.Area.X, Y = handle.Y + window.Area.Y };
        var position = happened.Position / Scale;
        if (happened.Kind == GuiEventKind.Press && handle.Contains(position))
        {
            Input.Hold(window.Root, GuiHold.Window, position - window.Area.Min);
            _event = null;
        }
        else if (happened.Kind == GuiEventKind.Move && Input.Held == window.Root)
            window.Area = window.Area with { X = position.X - Input.Grip.X, Y = position.Y - Input.Grip.Y };
    }

    /// <summary>Text outside of windows, aligned in an area.</summary>
    public void LabelAt(Rect area, string text, GuiStyle style)
    {
        if (_pass != GuiPass.Paint)
            return;
        _looseText.Set(text, Font, style.FontSize);
        var screen = Rect.FromCorners(Vector2.Zero, ScreenSize);
        (_painter.Quads, _painter.Scale, _painter.Clip) = (_quads, Scale, screen);
        _looseText.Paint(_painter, area, style);
    }

    /// <summary>Text at a point of the world: with the alignment Bottom it stands upon it.</summary>
    public void LabelAt(Vector3 world, string text, GuiStyle style)
    {
        if (!Host.Camera.Exists())
            return;
        var point = Host.Camera.WorldToScreen(world);
        LabelAt(new Rect(point.X / Scale, (Host.Screen.Height - point.Y) / Scale, 0, 0), text, style);
    }

    /// <summary>Where a control stands, from the lower left like the pointer; null when it isn't seen.</summary>
    /// <param name="next">Not the one with this text, but the one so many controls after it.</param>
    public Vector2? Find(string text, int next = 0)
    {
        foreach (var window in _windows)
        {
            var controls = window.Nodes.Where(node => node.Kind == GuiKind.Control).ToList();
            for (var i = 0; i + next < controls.Count; i++)
                if (controls[i].Text.Source == text && controls[i + next].Visible is { Width: > 0, Height: > 0 } area)
                    return new Vector2(area.Center.X * window.Scale, Host.Screen.Height - area.Center.Y * window.Scale);
        }

        return null;
    }

    internal GuiNode? Open(GuiKind kind, GuiStyle? style)
    {
        if (_window is null)
            throw new InvalidOperationException("Controls belong into a window.");
        var node = _pass == GuiPass.Layout ? _window.Add(kind, style) : _window.Next(kind);
        if (IsLayout && kind != GuiKind.Control)
            node!.Text.Clear();
        if (node is null || Painter is null)
            return node;
        Painter.Fill(node.Area, style?.Fill ?? Color.Clear);
        if (kind != GuiKind.Control)
            Painter.Clip = node.Inside;
        return node;
    }

    internal void Close()
    {
        var group = _window?.Close();
        _painter.Clip = group?.Inside ?? _painter.Clip;
    }

    /// <summary>A control without words.</summary>
    internal GuiNode? OpenBlank()
    {
        var node = Open(GuiKind.Control, null);
        if (IsLayout)
            node!.Text.Clear();
        return node;
    }

    internal void SetText(GuiNode node, string text, GuiStyle style) => node.Text.Set(text, Font, style.FontSize);

    /// <summary>Nobody else hears of the event.</summary>
    internal void Use() => _event = null;

    /// <summary>Whether the event happened on a seen part of the control.</summary>
    internal bool IsOn(GuiNode node) => _event is { } happened && node.Visible.Contains(happened.Position / Scale);

    internal bool IsHovered(GuiNode node) =>
        Input.Held is null && node.Visible.Contains(Input.Mouse / Scale) && Input.Find(Input.Mouse) == _window;

    internal void Run()
    {
        if (!Host.Setup.IsDevelopment || !Host.Scene.Hooks.HasGui && _quads.Count == 0)
            return;
        Input.BeginFrame();
        Run(GuiPass.Layout);
        while (Input.TryNext(out var happened))
        {
            _event = happened;
            Run(GuiPass.Input);
            _event = null;
            if (happened.Kind == GuiEventKind.Release)
                Input.LetGo();
            Run(GuiPass.Layout);
        }

        _quads.Clear();
        Run(GuiPass.Paint);
        foreach (var window in _windows)
            _quads.AddRange(window.Quads);
        if (Host.RootCanvas is { } canvas)
            (_picture.Exists() ? _picture : _picture = GuiPicture.Create(canvas)).Show(_quads);
    }

    private GuiWindow WindowOf(int id)
    {
        foreach (var window in _windows)
            if (window.Id == id)
                return window;
        _windows.Add(new GuiWindow(id));
        return _windows[^1];
    }

    private Rect KeepInReach(Rect area)
    {
        const float Handle = 30;
        var screen = ScreenSize;
        var size = Vector2.Min(area.Size, screen - new Vector2(2 * Margin));
        area = area with { Width = size.X, Height = size.Y };
        return area with
        {
            X = Math.Clamp(area.X, Handle - area.Width, Math.Max(Handle - area.Width, screen.X - Handle)),
            Y = Math.Clamp(area.Y, 0, Math.Max(0, screen.Y - Handle)),
        };
    }

    private void Run(GuiPass pass)
    {
        _pass = pass;
        _layouts += pass == GuiPass.Layout ? 1 : 0;
        Scale = 1;
        Host.Scene.Hooks.RunGui();
        _window = null;
        if (pass == GuiPass.Layout)
            ForgetClosedWindows();
        _pass = GuiPass.None;
    }

    private void ForgetClosedWindows()
    {
        for (var i = _windows.Count - 1; i >= 0; i--)
            if (_windows[i].Layout != _layouts)
            {
                Input.Forget(_windows[i]);
                _windows.RemoveAt(i);
            }
    }
}
