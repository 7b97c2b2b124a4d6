/*
 * Lets tests act as a finger on the start scene. Press, Move and Release each hand one event to
 * the host and then run a frame, so the event is worked off before the next arrives; Tap joins two
 * of them.
 */
namespace OrvoFramework.Tests;

/// <summary>The start scene, pressed and dragged like a screen: 720 x 1280 pixels, one canvas unit each.</summary>
public abstract class PointerTest : FrameworkTest
{
    protected PointerTest()
    {
        StartScene.Open();
        Host.Input.DragThreshold = 7;
    }

    protected static SceneObject Layer => Host.Scene.FindActive("Canvas-Normal")!;

    protected static SceneObject Widget(string name, Vector2 size, SceneObject? parent = null)
    {
        var widget = new SceneObject(name, parent ?? Layer);
        widget.AddRect().SizeDelta = size;
        widget.Add<HitArea>();
        return widget;
    }

    protected static void Step(float seconds = 1f / 60)
    {
        // Rounded so that float error neither adds nor drops a frame: 0.5 seconds give 30. Less
        // than half a frame's time runs none.
        for (var frames = MathF.Round(seconds * 60); frames > 0; frames--)
            Host.Step(1f / 60);
    }

    protected static void Press(float x, float y)
    {
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(x, y));
        Step();
    }

    protected static void Move(float x, float y)
    {
        Host.Input.OnMove(0, new Vector2(x, y));
        Step();
    }

    protected static void Release(float x, float y)
    {
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(x, y));
        Step();
    }

    protected static void Tap(float x = 360, float y = 640)
    {
        Press(x, y);
        Release(x, y);
    }
}
