using Tolvan.Demo;

namespace Tolvan.Play.Tests;

/// <summary>Plays the demonstration by hand, frame by frame, and remembers what was to be seen and heard.</summary>
internal sealed class DemoPlayer : Hands
{
    private readonly Recorder _recorder = new();

    public DemoPlayer(bool isDevelopment = true)
    {
        Host.Start(new HostSetup { Window = Window, IsDevelopment = isDevelopment });
        StartScene.Open();
        Game = DemoGame.Open();
    }

    public DemoGame Game { get; }

    /// <summary>A digest of every frame so far.</summary>
    public IReadOnlyList<string> Frames => _recorder.Frames;

    public IReadOnlyList<string> Diary => Game.Diary.Lines;

    /// <summary>By the widget's path, like "Market(Clone)/Dialog/CloseButton".</summary>
    public void Tap(string widget) => Tap(PlaceOf(Widgets.Get(widget)));

    /// <summary>On the ground of a tile, or so far above it.</summary>
    public static Vector2 PlaceOf(Vector2Int tile, float height = 0) =>
        ToScreen(DemoMap.PlaceOn(tile) + new Vector3(0, height, 0));

    protected override void AfterFrame() => _recorder.Take(Diary);
}
