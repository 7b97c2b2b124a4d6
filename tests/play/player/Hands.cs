namespace Tolvan.Play;

/// <summary>Fingers, wheel and keys on a headless engine, frame by frame. Places are points of the screen.</summary>
public abstract class Hands
{
    public const float FrameTime = 1f / 60;

    public HeadlessWindow Window { get; } = new();

    /// <summary>Long plays take fewer, longer frames.</summary>
    public float FrameSeconds { get; set; } = FrameTime;

    /// <summary>Of all frames so far, so without the time away.</summary>
    public double PlayedSeconds { get; private set; }

    public static Vector2 ScreenMiddle => new Vector2(Host.Screen.Width, Host.Screen.Height) / 2;

    public static Vector2 ToScreen(Vector3 world)
    {
        var point = Host.Camera!.WorldToScreen(world);
        return new Vector2(point.X, point.Y);
    }

    public static Vector2 WorldAt(Vector2 place)
    {
        var world = Host.Camera!.ScreenToWorld(new Vector3(place, 0));
        return new Vector2(world.X, world.Y);
    }

    /// <summary>The middle of a widget, or the foot of a thing.</summary>
    public static Vector2 PlaceOf(SceneObject item) =>
        ToScreen(item.LocalToWorld(new Vector3(item.Rect?.Bounds.Center ?? Vector2.Zero, 0)));

    public void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            Host.Step(FrameSeconds);
            PlayedSeconds += FrameSeconds;
            AfterFrame();
        }
    }

    public void Wait(float seconds) => Step((int)MathF.Round(seconds / FrameSeconds));

    public void Resize(int width, int height) => (Window.Width, Window.Height) = (width, height);

    public void Press(Vector2 place, int finger = 0, PointerButton button = PointerButton.Left)
    {
        Host.Input.OnPress(finger, button, place);
        Step();
    }

    public void Release(Vector2 place, int finger = 0, PointerButton button = PointerButton.Left)
    {
        Host.Input.OnRelease(finger, button, place);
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

    /// <summary>Until what answers the mouse has lit up.</summary>
    public void Hover(Vector2 place)
    {
        Host.Input.OnMove(0, place);
        Step(8);
    }

    /// <summary>Long enough for what a button does after its click; a tap right after it makes a double tap.</summary>
    public void Tap(Vector2 place)
    {
        Press(place);
        Release(place);
        Step(8);
    }

    /// <summary>Lets go in full swing.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames)
    {
        Press(from);
        Move(from, to, frames);
        Release(to);
    }

    /// <summary>Two fingers on both sides of a point, from one distance to it to another.</summary>
    public void Pinch(Vector2 middle, Vector2 from, Vector2 to, int frames = 10)
    {
        Press(middle - from, 1);
        Press(middle + from, 2);
        for (var i = 1; i <= frames; i++)
        {
            var reach = Vector2.Lerp(from, to, (float)i / frames);
            Host.Input.OnMove(1, middle - reach);
            Host.Input.OnMove(2, middle + reach);
            Step();
        }

        Release(middle - to, 1);
        Release(middle + to, 2);
    }

    public void Wheel(Vector2 place, float steps)
    {
        Host.Input.OnWheel(place, steps);
        Step();
    }

    public void Hold(Key key, float seconds)
    {
        Host.Input.OnKey(key, isDown: true);
        Wait(seconds);
        Host.Input.OnKey(key, isDown: false);
        Wait(0.5f);
    }

    public void Type(Key key)
    {
        Host.Input.OnKey(key, isDown: true);
        Step();
        Host.Input.OnKey(key, isDown: false);
    }

    protected abstract void AfterFrame();
}
