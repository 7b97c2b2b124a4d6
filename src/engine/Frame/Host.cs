namespace Tolvan.Engine;

/// <summary>The running engine: its services, and the order of work inside a frame.</summary>
public static class Host
{
    public const float LongestFrame = 1f / 3;

    private static bool _isQuitDue;

    public static HostSetup Setup { get; private set; } = new();

    public static Scene Scene { get; private set; } = new();

    public static Clock Clock { get; private set; } = new(new HandClock());

    public static RandomSource Random { get; private set; } = new(0);

    /// <summary>For what only meets the eye, so that the game's own chances don't depend on it.</summary>
    public static RandomSource Whims { get; private set; } = new(0);

    public static MainThread MainThread { get; private set; } = new();

    public static Screen Screen { get; private set; } = new(new HeadlessWindow());

    public static Input Input { get; private set; } = new();

    /// <summary>The text table, for texts that templates name by id.</summary>
    public static Func<int, string> Texts { get; set; } = static id => $"<{id}>";

    public static Bundles Bundles { get; private set; } = new();

    /// <summary>
    /// Where templates find their pictures and fonts; the loaded bundles unless somebody else knows better.
    /// </summary>
    public static IAssetFinder Assets { get; set; } = Bundles;

    public static DrawList Drawing { get; private set; } = new();

    /// <summary>The camera made first.</summary>
    public static Camera? Camera { get; internal set; }

    /// <summary>Made last.</summary>
    public static CanvasScaler? RootCanvas { get; internal set; }

    public static Layout Layout { get; private set; } = new();

    /// <summary>Drawn in development builds only.</summary>
    public static Gui Gui { get; private set; } = new();

    public static SoundEngine Sound { get; private set; } = new(null);

    public static Preferences Preferences { get; private set; } = new(Setup.Folders.Persistent);

    public static IDevice Device => Setup.Device;

    public static IStore Store => Setup.Store;

    public static LaunchLink LaunchLink => Setup.LaunchLink;

    public static NativeBridge Bridge { get; private set; } = new();

    public static Notices Notices { get; private set; } = new();

    internal static Tweens Tweens { get; private set; } = new();

    internal static Colliders Colliders { get; private set; } = new();

    internal static Routines Routines { get; private set; } = new();

    public static bool IsPaused { get; private set; }

    public static bool HasQuit { get; private set; }

    /// <summary>Begins with an empty scene; whatever ran before is forgotten.</summary>
    public static void Start(HostSetup setup)
    {
        Setup = setup;
        IsPaused = false;
        HasQuit = _isQuitDue = false;
        Clock = new Clock(setup.Clock);
        Random = new RandomSource(setup.Seed);
        Whims = new RandomSource(setup.Seed);
        MainThread = new MainThread();
        Screen = new Screen(setup.Window);
        Routines = new Routines();
        Input = new Input();
        Colliders = new Colliders();
        Tweens = new Tweens();
        Gui = new Gui();
        Sound = new SoundEngine(setup.Speakers);
        Preferences = new Preferences(setup.Folders.Persistent);
        Bridge = new NativeBridge();
        Notices = new Notices();
        Bundles.UnloadAll();
        Assets = Bundles = new Bundles();
        Camera = null;
        RootCanvas = null;
        Layout = new Layout();
        Drawing = new DrawList();
        Scene = new Scene();
        Scene.Open();
    }

    /// <summary>One whole frame: one update, one drawing. A hand-driven clock passes its frame time uncut.</summary>
    public static void Step(float? frameTime = null)
    {
        Notices.Tick();
        if (Clock.HasGap)
            MakeUpForGap();
        if (IsPaused || HasQuit)
            MainThread.Drain();
        else
            RunFrame(frameTime);
        Preferences.FlushBesideGame();
        if (_isQuitDue)
            Quit();
    }

    /// <summary>
    /// Minimised or hidden, and back. No frames run meanwhile, and the time away enters no frame time.
    /// </summary>
    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused || HasQuit)
            return;
        if (paused)
            Input.ReleaseAll();
        IsPaused = paused;
        Sound.SetPaused(paused);
        Clock.Forget();
        Scene.Hooks.RunPause(paused);
    }

    /// <summary>Runs every quit hook to its end; the save is written there.</summary>
    public static void Quit()
    {
        if (HasQuit)
            return;
        HasQuit = true;
        Sound.SetPaused(true);
        Scene.Hooks.RunQuit();
        Preferences.Flush();
    }

    internal static void QuitAfterFrame() => _isQuitDue = true;

    /// <summary>A computer that slept with the window open is as good as a minimised window.</summary>
    private static void MakeUpForGap()
    {
        Clock.Recall(static () => SetPaused(true));
        SetPaused(false);
    }

    private static void RunFrame(float? frameTime)
    {
        Clock.BeginFrame(frameTime, LongestFrame);
        Screen.Refresh();
        MainThread.Drain();
        Input.TickPointers();
        Sound.Tick(Clock.UnscaledDelta);
        Tweens.Tick(Clock.Delta);
        Scene.Hooks.RunFrame();
        Routines.Tick();
        Scene.Hooks.RunAnimations();
        Scene.Hooks.RunLateFrame();
        Scene.DestroyDoomed();
        Layout.RunStale();
        Drawing.Draw(Setup.DrawDevice);
        Gui.Run();
        Input.EndFrame();
    }
}
