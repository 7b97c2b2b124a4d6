namespace Tolvan.Play.Tests;

/// <summary>Plays the demonstration by hand, frame by frame, and remembers what was to be seen and heard.</summary>
internal sealed class Player
{
    private const float FrameTime = 1f / 60;

    private readonly Recorder _recorder = new();
    private readonly HeadlessWindow _window = new();

    public Player(bool isDevelopment = true)
    {
        Host.Start(new HostSetup { Window = _window, IsDevelopment = isDevelopment });
        StartScene.Open();
        Game = DemoGame.Open();
    }

    public DemoGame Game { get; }

    /// <summary>A digest of every frame so far.</summary>
    public IReadOnlyList<string> Frames => _recorder.Frames;

    public IReadOnlyList<string> Diary => Game.Diary.Lines;

    public void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            Host.Step(FrameTime);
            _recorder.Take(Diary);
        }
    }

    public void Resize(int width, int height) => (_window.Width, _window.Height) = (width, height);

    public void Press(Vector2 place, int finger = 0)
    {
        Host.Input.OnPress(finger, PointerButton.Left, place);
        Step();
    }

    public void Release(Vector2 place, int finger = 0)
    {
        Host.Input.OnRelease(finger, PointerButton.Left, place);
        Step();
    }

    public void Move(Vector2 from, Vector2 to, int frames, int finger = 0)
    {
        for (var i = 1; i <= frames; i++)
        {
            Host.Input.OnMove(finger, Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }
    }

    /// <summary>Long enough for what a button does after its click.</summary>
    public void Tap(Vector2 place)
    {
        Press(place);
        Release(place);
        Step(8);
    }

    /// <summary>By the widget's path, like "Market(Clone)/Dialog/CloseButton".</summary>
    public void Tap(string widget) => Tap(PlaceOf(widget));

    public void Drag(Vector2 from, Vector2 to, int frames)
    {
        Press(from);
        Move(from, to, frames);
        Release(to);
    }

    public void Type(Key key)
    {
        Host.Input.OnKey(key, isDown: true);
        Step();
        Host.Input.OnKey(key, isDown: false);
    }

    /// <summary>The middle of a widget on the screen.</summary>
    public static Vector2 PlaceOf(string widget)
    {
        var item = Host.Scene.FindActive(widget) ?? throw new ArgumentException($"Nothing is called {widget}.");
        return ToScreen(item.LocalToWorld(new Vector3(item.Rect!.Bounds.Center, 0)));
    }

    /// <summary>On the ground of a tile, or so far above it.</summary>
    public static Vector2 PlaceOf(Vector2Int tile, float height = 0) =>
        ToScreen(DemoMap.PlaceOn(tile) + new Vector3(0, height, 0));

    public static Vector2 WorldAt(Vector2 place)
    {
        var world = Host.Camera!.ScreenToWorld(new Vector3(place, 0));
        return new Vector2(world.X, world.Y);
    }

    private static Vector2 ToScreen(Vector3 world)
    {
        var point = Host.Camera!.WorldToScreen(world);
        return new Vector2(point.X, point.Y);
    }
}
