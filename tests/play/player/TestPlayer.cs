using System.Runtime.CompilerServices;
using ABTest;
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.GameState;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.IAP;
using OrvoGame.World;
using SDK.Firebase;
using Tolvan.Server;

namespace Tolvan.Play;

/// <summary>
/// Plays the real game like a person, through pointer and keys alone, under a hand-driven clock. Any logged error
/// ends the play. One at a time: the game is static.
/// </summary>
public sealed class TestPlayer : Hands, IDisposable
{
    private readonly HostSetup _setup;
    private readonly bool _isBeginner;
    private readonly Random? _luck;
    private readonly List<string> _errors = [];
    private readonly List<string> _expected = [];

    /// <summary>Begins a new game, and is in the camp.</summary>
    /// <param name="screen">Draws every frame.</param>
    /// <param name="isDevelopment">Without it the game logs nothing, so no error is heard.</param>
    /// <param name="isOnline">With the built-in server and, in development, the practice account.</param>
    /// <param name="store">In place of the practice store.</param>
    /// <param name="network">Stands between the game and the built-in server.</param>
    /// <param name="hasTools">With the debug overlay and the cheat panel.</param>
    /// <param name="isBeginner">With the tutorial; else all features are open from the start.</param>
    /// <param name="seed">The game's luck. Any but 0 gives each start a luck of its own.</param>
    /// <param name="from">
    /// A folder of <see cref="KeptGame"/>: a copy of it is played on, from the time it was kept.
    /// </param>
    /// <param name="starts">False leaves it to <see cref="Start"/> or <see cref="Launch"/>.</param>
    /// <param name="adjust">Has the last word on what the engine stands on.</param>
    public TestPlayer(
        int width = 720, int height = 1280, IDrawDevice? screen = null, bool isDevelopment = true,
        bool isOnline = false, IStore? store = null, Func<IServer, IServer>? network = null,
        bool hasTools = false, bool isBeginner = false, int seed = 0, string? from = null, bool starts = true,
        Func<HostSetup, HostSetup>? adjust = null)
    {
        _isBeginner = isBeginner;
        _luck = seed == 0 ? null : new Random(seed);
        if (from is not null)
            Clock.UtcNow = KeptGame.Restore(from, Folders);
        _setup = new HostSetup
        {
            Clock = Clock, Window = Window, Device = Device, Folders = Folders, DrawDevice = screen,
            IsDevelopment = isDevelopment,
            WantsDeveloperTools = hasTools,
            Store = store ?? new PracticeStore(),
            Server = isOnline
                ? new BuiltInServer(new ServerSetup(Clock, Folders, Configure.Http.SIGN_KEY, isDevelopment))
                : null,
        };
        if (network is not null)
            _setup = _setup with { Server = network(_setup.Server!) };
        _setup = adjust?.Invoke(_setup) ?? _setup;
        HasAccount = isOnline && isDevelopment;
        Resize(width, height);
        Log.Subscribe(Hear);
        try
        {
            if (starts)
                Start();
        }
        catch
        {
            Log.Unsubscribe(Hear);
            throw;
        }
    }

    /// <summary>After every frame.</summary>
    public event Action? Stepped;

    /// <summary>In the first frame of each start: the framework runs, and no part of the game listens yet.</summary>
    public event Action? Launched;

    /// <summary>A leap forward counts as time away, as if the computer had slept.</summary>
    public HandClock Clock { get; } = new();

    /// <summary>For the next start.</summary>
    public LaunchLink Link { get; set; } = new();

    /// <summary>Whether the next start has the practice account.</summary>
    public bool HasAccount { get; set; }

    public HeadlessDevice Device { get; } = new();

    public Folders Folders { get; } = Folders.Temporary();

    /// <summary>The middle of a tile's ground, or so far above it.</summary>
    public static Vector2 PlaceOf(Vector2Int tile, float height = 0) =>
        ToScreen(new Vector3(MatrixUtil.TileIndexToWorldPos(tile) + new Vector2(0, height), 0));

    /// <summary>Clear of the bars and buttons, and of the rim at which the view follows a drag.</summary>
    public static bool IsInView(Vector2Int tile) =>
        Vector2.Abs(PlaceOf(tile) - ScreenMiddle) / ScreenMiddle is { X: < 0.62f, Y: < 0.55f };

    /// <summary>A tap on that place would reach the object.</summary>
    public static bool Takes(SceneObject item, Vector2 place) =>
        Host.Input.Hit(place) is { } hit && (hit == item || hit.IsBelow(item) || item.IsBelow(hit));

    /// <summary>Starts the program on what the last run left, and waits until the loading screen is gone.</summary>
    /// <param name="untilShown">False: only until the world is loaded.</param>
    public void Start(bool untilShown = true)
    {
        Launch();
        WaitUntil(() => Host.HasQuit || (GameStateManager.GetCurrentState()?.StateType == GameStateType.Main
            && !(untilShown && Widgets.IsShown("LoaderUI"))));
    }

    /// <summary>Starts the program as far as its first frame.</summary>
    public void Launch()
    {
        Host.Start(_setup with { LaunchLink = Link, Seed = (uint?)_luck?.Next() ?? _setup.Seed });
        if (_luck is not null && !Host.Preferences.Has(ABTestDefine.PlayerGroupIdKey))
            DrawIdentity(_luck);
        if (HasAccount)
            PracticeAccount.Install();
        StartScene.Open();
        new SceneObject("Main").Add<Main>();
        Step();
        if (!_isBeginner)
            EventManager.Register<PreLoadWorldEvent>(SkipTutorial);
        Launched?.Invoke();
    }

    /// <summary>As by the window's button.</summary>
    public void Quit()
    {
        Host.Quit();
        AfterFrame();
    }

    public void Restart(double secondsAway = 0)
    {
        Quit();
        Clock.Advance(secondsAway);
        Start();
    }

    /// <summary>Minimises the window, which writes the save, and comes back.</summary>
    public void LookAway(double seconds = 0)
    {
        Host.SetPaused(true);
        Clock.Advance(seconds);
        Host.SetPaused(false);
        Step();
    }

    /// <summary>Minimises the game, and gives the titles that the desktop shows meanwhile.</summary>
    public List<string> NoticesWhileAway(int hours)
    {
        Device.Notices.Clear();
        Host.SetPaused(true);
        for (var minute = 0; minute < hours * 60; minute++)
        {
            Clock.Advance(60);
            Host.Step();
        }
        Host.SetPaused(false);
        Step();
        return Device.Notices.ConvertAll(static notice => notice.Title);
    }

    /// <summary>One error that holds this text has to come, and ends nothing.</summary>
    public void ExpectError(string text) => _expected.Add(text);

    public void WaitUntil(
        Func<bool> condition, float seconds = 10, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var frames = seconds / FrameSeconds; !condition(); frames--)
        {
            if (frames <= 0)
                throw new PlayException($"Not within {seconds} s: {what}");
            Step();
        }
    }

    /// <summary>
    /// Waits until it is shown and stands still. What lies over it would take the tap, so that fails.
    /// </summary>
    public void Tap(string widget)
    {
        WaitUntil(() => Widgets.IsShown(widget), 3, widget);
        Tap(Widgets.Get(widget));
    }

    public void Tap(SceneObject item)
    {
        var place = new Vector2(float.NaN);
        WaitUntil(
            () => Vector2.Distance(place, place = PlaceOf(item)) < 1 && Takes(item, place), 3,
            $"{Widgets.PathOf(item)} is free to tap");
        Tap(place);
    }

    /// <summary>The second click goes to whatever is in that place by then.</summary>
    public void DoubleClick(string widget)
    {
        var place = PlaceOf(Widgets.Get(widget));
        Tap(place);
        Wait(0.2f);
        Tap(place);
        Wait(0.6f);
    }

    /// <summary>The question that follows a tap on a price.</summary>
    public void AnswerStore(bool yes) => Tap($"PracticeStoreUI/Dialog/{(yes ? "Yes" : "No")}Button");

    public void Tap(Vector2Int tile) => Tap(Reach(tile));

    public void DoubleTap(Vector2Int tile)
    {
        var place = Reach(tile);
        Tap(place);
        Tap(place);
    }

    /// <summary>Takes up what lies on one tile and holds it over another, until <see cref="Drop"/>.</summary>
    public void Carry(Vector2Int from, Vector2Int to)
    {
        if (!IsInView(from) || !IsInView(to))
            Look((MatrixUtil.TileIndexToWorldPos(from) + MatrixUtil.TileIndexToWorldPos(to)) / 2);
        Press(PlaceOf(from));
        Move(PlaceOf(from), PlaceOf(to), 8);
    }

    public void Drop(Vector2Int tile) => Release(PlaceOf(tile));

    /// <summary>Returns right after the drop: what follows from it is still under way.</summary>
    public void Drag(Vector2Int from, Vector2Int to)
    {
        Carry(from, to);
        Drop(to);
    }

    /// <summary>Pulls the map until the tile is in the middle, as far as the view goes.</summary>
    public void LookAt(Vector2Int tile) => Look(MatrixUtil.TileIndexToWorldPos(tile));

    public void Dispose()
    {
        try
        {
            Quit();
        }
        finally
        {
            Log.Unsubscribe(Hear);
            if (Directory.Exists(Folders.Persistent))
                Directory.Delete(Folders.Persistent, recursive: true);
        }

        if (_expected.Count > 0)
            throw new PlayException($"These errors never came: {string.Join(", ", _expected)}");
    }

    protected override void AfterFrame()
    {
        if (_errors.Count > 0)
        {
            var errors = string.Join('\n', _errors);
            _errors.Clear();
            throw new PlayException(errors);
        }

        Stepped?.Invoke();
    }

    /// <summary>What an installation draws apart from the game's luck, and would make each run another.</summary>
    private static void DrawIdentity(Random luck)
    {
        Host.Preferences.Set(ABTestDefine.PlayerGroupIdKey, luck.Next(ABTestDefine.GroupIdMax));
        foreach (var key in (string[])["device_uuid", "game_luid"])
            Host.Preferences.Set(key, $"{luck.NextInt64():x32}");
    }

    private static void SkipTutorial(PreLoadWorldEvent loading)
    {
        EventManager.UnRegister<PreLoadWorldEvent>(SkipTutorial);
        if (PlayerManager.ArchiveSys.IsNewPlayer)
            Stage.Veteran();
    }

    private Vector2 Reach(Vector2Int tile)
    {
        if (!IsInView(tile))
            LookAt(tile);
        return PlaceOf(tile);
    }

    internal void Look(Vector2 world, int mostPulls = 60)
    {
        for (var pulls = 0; pulls < mostPulls; pulls++)
        {
            var before = ToScreen(new Vector3(world, 0));
            var way = Vector2.Clamp(ScreenMiddle - before, -ScreenMiddle, ScreenMiddle);
            if (way.Length() < 2 * Host.Input.DragThreshold)
                return;
            var from = WaitForGround(ScreenMiddle - way / 2);
            Press(from);
            Move(from, from + way, 4);
            Move(from + way, from + way, 12);
            Release(from + way);
            Step(2);
            if (Vector2.Distance(before, ToScreen(new Vector3(world, 0))) < 1)
                return;
        }
    }

    /// <summary>The nearest place where a finger gets hold of the map itself.</summary>
    internal static Vector2? FindGround(Vector2 near)
    {
        var map = OrvoGame.World.WorldManager.GetMap().GetTransform();
        var places = Enumerable.Range(0, 900)
            .Select(static i => ScreenMiddle * new Vector2(i % 30 + 0.5f, i / 30 + 0.5f) / 15);
        foreach (var place in places.OrderBy(place => Vector2.DistanceSquared(place, near)))
            if (Host.Input.Hit(place) == map)
                return place;
        return null;
    }

    /// <summary>A window that closes covers the map a moment longer.</summary>
    private Vector2 WaitForGround(Vector2 near)
    {
        for (var frames = 0.5f / FrameSeconds; frames > 0; frames--, Step())
            if (FindGround(near) is { } place)
                return place;
        throw new PlayException($"The map is covered by {Widgets.PathOf(Host.Input.Hit(ScreenMiddle))}.");
    }

    private void Hear(string message, string stackTrace, LogKind kind)
    {
        if (kind is LogKind.Log or LogKind.Warning)
            return;
        if (_expected.FindIndex(message.Contains) is >= 0 and var index)
            _expected.RemoveAt(index);
        else
            _errors.Add(message);
    }
}
