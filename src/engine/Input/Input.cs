namespace Tolvan.Engine;

/// <summary>
/// Where mouse, touches, wheel and keys arrive, from the window or from a test; they take effect in the next frame.
/// Positions are screen pixels; a pointer is the mouse (0) or a finger.
/// </summary>
public sealed class Input
{
    private readonly Queue<RawPointer> _pointers = new();
    private readonly HashSet<Key> _pressed = [];
    private readonly HashSet<Key> _wentDown = [];
    private readonly PointerDispatcher _dispatcher = new();

    /// <summary>The player has turned to another one. Frames may go on.</summary>
    public event Action? WindowLost;

    /// <summary>In whole pixels; a drag starts beyond it.</summary>
    public int DragThreshold { get; set; } = 10;

    /// <summary>The same for fingers, where it is more: they roll on dense displays.</summary>
    public int FingerDragThreshold { get; set; }

    /// <summary>Most seconds between the clicks of a double click. Fingers are quick; a mouse may take longer.</summary>
    public float DoubleClickTime { get; set; } = 0.3f;

    /// <summary>Off: further fingers are ignored while one is down.</summary>
    public bool IsMultiTouch { get; set; } = true;

    /// <summary>Switching it off first ends all presses, without a click.</summary>
    public bool IsEnabled
    {
        get => _dispatcher.IsEnabled;
        set => _dispatcher.IsEnabled = value;
    }

    /// <summary>False until one moves: there may be only a touch screen.</summary>
    public bool HasMouse => _dispatcher.HasMouse;

    /// <summary>The path of what was pressed last: whoever reads of an error wants to know it.</summary>
    public string LastPressed { get; internal set; } = "";

    public InputMonitor Monitor { get; } = new();

    internal MainKeys MainKeys { get; } = new();

    /// <summary>A key, the mouse's button or a finger.</summary>
    public bool IsAnyDown => _pressed.Count > 0 || Monitor.IsMouseDown || Monitor.Touches.Count > 0;

    /// <summary>In this frame.</summary>
    public bool WentAnyDown => _wentDown.Count > 0 || Monitor.WentMouseDown;

    /// <summary>In this frame, also while the left one is held.</summary>
    public bool WentRightDown => Monitor.WentRightDown;

    public void OnPress(int pointer, PointerButton button, Vector2 position) =>
        _pointers.Enqueue(new RawPointer(PointerStep.Down, pointer, position) { Button = button });

    public void OnMove(int pointer, Vector2 position) =>
        _pointers.Enqueue(new RawPointer(PointerStep.Move, pointer, position));

    /// <summary>The mouse is no longer over the window.</summary>
    public void OnLeave() => _pointers.Enqueue(new RawPointer(PointerStep.Leave, MouseHover.Mouse, default));

    public void OnRelease(int pointer, PointerButton button, Vector2 position) =>
        _pointers.Enqueue(new RawPointer(PointerStep.Up, pointer, position) { Button = button });

    /// <param name="steps">Notches of the wheel, parts of them from a trackpad; positive away from the user.</param>
    public void OnWheel(Vector2 position, float steps) =>
        _pointers.Enqueue(new RawPointer(PointerStep.Wheel, 0, position, steps));

    public void OnKey(Key key, bool isDown)
    {
        if (!isDown)
        {
            _pressed.Remove(key);
            return;
        }

        Host.Gui.Input.TakeKey(key);
        if (_pressed.Add(key) && !Host.Gui.IsTyping)
            _wentDown.Add(key);
    }

    /// <summary>What the keys have written, after the keyboard's layout and input method.</summary>
    public void OnText(string text)
    {
        Monitor.Note(text);
        Host.Gui.Input.TakeText(text);
    }

    internal bool IsDown(Key key) => _pressed.Contains(key);

    /// <summary>In this frame.</summary>
    public bool WentDown(Key key) => _wentDown.Contains(key);

    /// <summary>From its press to its release, as far as frames have taken them.</summary>
    public bool IsPressed(int pointer) => _dispatcher.Find(pointer) is not null;

    /// <summary>What lies on top under a screen point and takes presses.</summary>
    public SceneObject? Hit(Vector2 position) => HitTest.Find(position);

    /// <summary>On the map, past whatever lies over it there: the nearest that is accepted.</summary>
    public SceneObject? HitOnMap(Vector2 position, Func<SceneObject, bool> accepts) =>
        Host.Camera?.ScreenToWorld(new Vector3(position, 0)) is { } place
            ? Host.Colliders.Find(new Vector2(place.X, place.Y), accepts)
            : null;

    internal int DragThresholdOf(int pointer) =>
        pointer == 0 ? DragThreshold : Math.Max(DragThreshold, FingerDragThreshold);

    /// <summary>The window was lost or hidden.</summary>
    public void ReleaseAll()
    {
        Guard.Raise(WindowLost);
        _pointers.Clear();
        _pressed.Clear();
        Monitor.ReleaseAll();
        _dispatcher.ReleaseAll();
        OnLeave();
        Host.Gui.Input.Release();
    }

    internal void TickPointers()
    {
        MainKeys.Tick(this);
        while (_pointers.TryDequeue(out var pointer))
        {
            Monitor.Note(pointer);
            if (!Host.Gui.Input.Take(pointer))
                _dispatcher.Take(pointer, this);
        }

        _dispatcher.EndFrame();
        if (WentDown(Key.Escape))
            _dispatcher.Cancel();
        ArrowKeys.Tick(this);
    }

    internal void EndFrame()
    {
        _wentDown.Clear();
        Monitor.EndFrame();
    }
}

internal enum PointerStep
{
    Down,
    Move,
    Up,
    Wheel,
    Leave,
}

internal readonly record struct RawPointer(PointerStep Step, int Id, Vector2 Position, float Steps = 0)
{
    public PointerButton Button { get; init; }
}
