/*
 * Hosts the debug pages in a window that is drawn either as a small strip or at full size. OnFrame
 * feeds the frame counter, OnGui draws one of the two windows, and the button in each switches to
 * the other and enters or exits the tree of pages. Scale and both bounds are static, so the
 * settings page can change them without a reference to this object, and OnGui writes the place of
 * a dragged window back to them.
 */
namespace OrvoFramework.Extend.Debug;

/// <summary>The overlay of development builds: a frame counter that opens into log, facts and settings.</summary>
public sealed class Debugger : Component, IFrameHook, IGuiHook
{
    public const string WindowTitle = "<b>Orvo Debuger</b>";
    public const float ShortSide = 350;
    public const float LongSide = 630;

    private const int WindowId = 0;

    /// <summary>
    /// The width has no bound, so the bar spans a window of any size.
    /// </summary>
    private static readonly Rect TitleBar = new(0, 0, float.MaxValue, 25);
    private static readonly GuiStyle MiniWindow = Host.Gui.Skin.Window with { Padding = Vector2.Zero };
    private static readonly GuiStyle MiniTitle = new() { FontSize = 8, Padding = new Vector2(4, 0) };
    private static readonly GuiStyle MiniButton = Host.Gui.Skin.Button with { FontSize = 9, Padding = Vector2.Zero };

    private readonly FrameCounter _frames = new();
    private readonly DebugGroupItem _rootGroup = new("Debugger");
    private readonly Action _drawMini;
    private readonly Action _drawNormal;
    private string _fpsText;
    /// <summary>
    /// The screen's scale at the last resize; FollowScreen divides by it.
    /// </summary>
    private float _screenScale = ScreenScale;
    private bool _isMiniMode = true;

    /// <summary>
    /// The two delegates are made once and kept, since passing the methods themselves to gui.Window
    /// would allocate in each call. The text needs a first value because OnFrame sets it only when
    /// a tick says so.
    /// </summary>
    public Debugger() => (_drawMini, _drawNormal, _fpsText) = (DrawMiniWindow, DrawNormalWindow, FpsText);

    /// <summary>Pixels of a unit of the bounds.</summary>
    public static float Scale { get; set; } = 1;

    public static Rect MiniBounds { get; set; }

    public static Rect NormalBounds { get; set; }

    /// <summary>
    /// A shorter side of 1080 pixels gives 3, one of 720 gives 2, and anything under 360 stays at
    /// 1.
    /// </summary>
    private static float ScreenScale => Math.Max(Math.Min(Host.Screen.Width, Host.Screen.Height) / 360f, 1);

    private string FpsText => $"<b>Fps:{_frames.PerSecond}</b>";

    /// <summary>Collapsed, it is a strip along the upper edge: the one place where no window has a button.</summary>
    public static void ResetLayout()
    {
        var isLandscape = Host.Screen.Width > Host.Screen.Height;
        Scale = ScreenScale;
        MiniBounds = new Rect(80, 0, 110, 11);
        // A square screen counts as portrait here.
        NormalBounds = isLandscape ? new Rect(5, 5, LongSide, ShortSide) : new Rect(5, 5, ShortSide, LongSide);
    }

    public void OnFrame()
    {
        // The string is rebuilt only when Tick returns true, not in each frame.
        if (_frames.Tick(Host.Clock.Delta))
            _fpsText = FpsText;
    }

    public void OnGui()
    {
        var gui = Host.Gui;
        // Others may draw on the same gui, so its scale is put back at the end.
        var outerScale = gui.Scale;
        gui.Scale = Scale;
        if (_isMiniMode)
            MiniBounds = gui.Window(WindowId, MiniBounds, "", _drawMini, MiniWindow);
        else
        {
            // The copy from before the draw shows whether a page assigned new bounds during it;
            // writing the window's own result over them would lose that change.
            var before = NormalBounds;
            var after = gui.Window(WindowId, before, WindowTitle, _drawNormal);
            if (NormalBounds == before) // else the settings page has just changed them
                NormalBounds = after;
        }

        gui.Scale = outerScale;
    }

    protected override void OnCreate()
    {
        RegisterPages();
        ResetLayout();
        Host.Screen.Resized += FollowScreen;
    }

    /// <summary>
    /// Undoes OnCreate. Without the first line the screen would go on holding and calling this
    /// object; the second reaches the log page, which stops listening to the engine in its Dispose.
    /// </summary>
    protected override void OnDestroy()
    {
        Host.Screen.Resized -= FollowScreen;
        _rootGroup.Dispose();
    }

    /// <summary>
    /// Each "/" in a path opens a nested group, made by the first path that needs it. Tabs stand in
    /// the order of these calls, so "Log" is the one that opens first.
    /// </summary>
    private void RegisterPages()
    {
        _rootGroup.Register("Log", new LogDebuggerItem());
        _rootGroup.Register("Info/System", new DebuggerInfo.SystemItem());
        _rootGroup.Register("Info/Environment", new DebuggerInfo.EnvironmentItem());
        _rootGroup.Register("Info/Screen", new DebuggerInfo.ScreenItem());
        _rootGroup.Register("Info/Graphics", new DebuggerInfo.GraphicsItem());
        _rootGroup.Register("Info/Input", new DebuggerInfo.InputItem());
        _rootGroup.Register("Info/Other", new DebuggerInfo.OtherItem());
        _rootGroup.Register("Setting", new SettingDebuggerItem());
        _rootGroup.Register("Profiler/Summary", new DebuggerProfiler.SummerItem());
        _rootGroup.Register("Profiler/Memory/Summary", new DebuggerProfiler.MemorySummaryItem());
        _rootGroup.Register("Profiler/Memory/All", new DebuggerProfiler.MemoryInfoItem<object>());
        RegisterMemoryOf<TexturePage>();
        RegisterMemoryOf<Sprite>();
        RegisterMemoryOf<Material>();
        RegisterMemoryOf<ClipSet>();
        RegisterMemoryOf<SoundEvent>();
        RegisterMemoryOf<Font>();
        RegisterMemoryOf<RawData>();
        RegisterMemoryOf<Template>();
        _rootGroup.Register("Profiler/Object Pool", new DebuggerProfiler.ObjectPoolItem());
    }

    /// <summary>
    /// The type's name becomes the tab, as in "Profiler/Memory/Sprite". Two types of the same name
    /// would clash, as a path that is taken throws.
    /// </summary>
    private void RegisterMemoryOf<T>() =>
        _rootGroup.Register($"Profiler/Memory/{typeof(T).Name}", new DebuggerProfiler.MemoryInfoItem<T>());

    /// <summary>It grows and shrinks with the game's window.</summary>
    private void FollowScreen()
    {
        // Multiplying by the ratio keeps a scale that was set by hand in proportion: at 1.5, a
        // shorter side that goes from 1080 to 720 pixels gives 1.5 * 2 / 3 = 1. The old screen
        // scale must be replaced only after this.
        Scale *= ScreenScale / _screenScale;
        _screenScale = ScreenScale;
    }

    private void DrawMiniWindow()
    {
        var gui = Host.Gui;
        using var row = gui.Row();
        gui.Label(WindowTitle, MiniTitle);
        if (gui.Button(_fpsText, MiniButton, 42, MiniBounds.Height))
        {
            _isMiniMode = false;
            // Forgets the tab shown last, so each opening starts at the first one.
            _rootGroup.Enter();
        }

        gui.DragWindow(TitleBar);
    }

    private void DrawNormalWindow()
    {
        Host.Gui.DragWindow(TitleBar);
        if (Host.Gui.Button(_fpsText, width: 100, height: 40))
        {
            _isMiniMode = true;
            // Exit goes to all tabs, shown or not. The current page is still drawn once below, and
            // the strip comes with the next OnGui.
            _rootGroup.Exit();
        }

        _rootGroup.Draw();
    }
}
