/*
 * Starts the program on a headless device and drives it by hand for the derived tests. Begin has
 * to come first; after it, game time moves only when Step, Press or Tap runs frames.
 */
using OrvoGame.GameState;

namespace OrvoGame.Tests.Shell;

/// <summary>The whole program without a window, from its cold start on.</summary>
public abstract class ShellTest
{
    protected HeadlessDevice Device { get; } = new();

    protected static bool IsPlaying => GameStateManager.GetCurrentState() is { StateType: GameStateType.Main };

    protected void Begin(Folders? folders = null)
    {
        Host.Start(new HostSetup { Device = Device, Folders = folders ?? Folders.Temporary(), IsDevelopment = true });
        StartScene.Open();
        new SceneObject("Main").Add<Main>();
    }

    protected static void Step(float seconds = 1f / 60)
    {
        // Seconds become whole frames of 1/60: 0.2 gives 12, and the default gives exactly one.
        for (var frames = MathF.Round(seconds * 60); frames > 0; frames--)
            Host.Step(1f / 60);
    }

    protected static void Press(Key key)
    {
        Host.Input.OnKey(key, true);
        Step();
        Host.Input.OnKey(key, false);
    }

    protected static void Tap(SceneObject item)
    {
        // The centre of the item's rectangle goes from local to world to screen coordinates, the
        // ones in which the pointer is reported.
        var place = Host.Camera!.WorldToScreen(item.LocalToWorld(new Vector3(item.Rect!.Bounds.Center, 0)));
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(place.X, place.Y));
        Step();
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(place.X, place.Y));
        Step(0.2f);
    }
}
