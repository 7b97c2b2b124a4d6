using OrvoFramework;
using OrvoFramework.Game;
using OrvoFramework.Interface;

namespace Tolvan.Demo;

/// <summary>
/// A small game that uses all of the engine at once. It stands on the framework like the real one, so it is paused,
/// started anew and ended like it.
/// </summary>
public sealed class DemoGame : Component, ILogic, IFrameHook, IPauseHook, IQuitHook
{
    public Diary Diary { get; } = new();

    public Layouts Layouts { get; private set; } = null!;

    public WindowStack Windows { get; private set; } = null!;

    public Island Island { get; private set; } = null!;

    public Hud Hud { get; private set; } = null!;

    public Radio Radio { get; private set; } = null!;

    public static DemoGame Open() => new SceneObject("Main").Add<DemoGame>();

    public bool Startup()
    {
        Diary.Note("start");
        Layouts = new Layouts();
        Radio = new Radio();
        Windows = new WindowStack();
        Sea.Open();
        Island = new Island(this);
        Hud = new Hud(this);
        return true;
    }

    public void Shutdown()
    {
        Diary.Note("end");
        Island.Close();
    }

    public void Tick(float deltaTime)
    {
        if (Host.Input.WentDown(Key.Escape))
            GoBack();
    }

    public void OnFrame() => OrvoManager.Tick(Host.Clock.Delta);

    public void OnPause(bool paused)
    {
        Diary.Note(paused ? "pause" : "on again");
        if (paused)
            OrvoManager.OnEnterBackground();
        else
            OrvoManager.OnEnterForeground();
    }

    public void OnQuit() => OrvoManager.Shutdown();

    protected override void OnCreate()
    {
        Object.Add(new DemoTools(this));
        OrvoManager.Startup(this, this);
    }

    /// <summary>Escape closes what is on top, and in the end the game.</summary>
    private void GoBack()
    {
        if (!Windows.CloseTop())
            Question.Open(this, "Leave the isles?", Host.Screen.Window.Close);
    }
}
