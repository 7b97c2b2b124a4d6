/*
 * Records raw input so that it can be read as plain state during a frame. Pointer steps are noted
 * as the input queue is emptied, before the GUI or the dispatcher takes them, while text is noted
 * on arrival. EndFrame closes the frame: it resets sums and one-frame flags and ages the touches,
 * but leaves the held button and the mouse's place.
 */
namespace Tolvan.Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
}

/// <param name="Delta">Since the last frame.</param>
public readonly record struct Touch(Vector2 Position, Vector2 Delta, TouchPhase Phase);

/// <summary>What mouse, fingers and keys do in this frame, whoever gets it: for the developers' pages.</summary>
public sealed class InputMonitor
{
    private readonly OrderedDictionary<int, Touch> _touches = [];

    /// <summary>Null until a mouse has stirred.</summary>
    public Vector2? MousePosition { get; private set; }

    public float WheelSteps { get; private set; }

    public string Typed { get; private set; } = "";

    /// <summary>
    /// A finger lifted in this frame is still listed, as Ended.
    /// </summary>
    public IReadOnlyList<Touch> Touches => _touches.Values;

    internal bool IsMouseDown { get; private set; }

    internal bool WentMouseDown { get; private set; }

    internal bool WentRightDown { get; private set; }

    internal void Note(string text) => Typed += text;

    internal void Note(in RawPointer pointer)
    {
        if (pointer.Step == PointerStep.Leave)
            return;
        // Negative ids leave no trace: MainKeys presses with -1, which is no real finger.
        if (pointer.Id != 0)
        {
            if (pointer.Id > 0)
                NoteFinger(pointer);
            return;
        }

        MousePosition = pointer.Position;
        WheelSteps += pointer.Steps;
        // Kept by or-ing, so a press that is released within the same frame still shows, though
        // IsMouseDown is false again by then.
        WentMouseDown |= pointer.Step == PointerStep.Down;
        WentRightDown |= pointer is { Step: PointerStep.Down, Button: PointerButton.Right };
        if (pointer.Step is PointerStep.Down or PointerStep.Up)
            IsMouseDown = pointer.Step == PointerStep.Down;
    }

    /// <summary>
    /// Touches vanish at once here, without passing through Ended.
    /// </summary>
    internal void ReleaseAll()
    {
        IsMouseDown = false;
        _touches.Clear();
    }

    internal void EndFrame()
    {
        (WheelSteps, Typed, WentMouseDown, WentRightDown) = (0, "", false, false);
        // Runs backwards because removing an entry shifts those after it. Ended touches go; the
        // others keep their place in the list.
        for (var i = _touches.Count - 1; i >= 0; i--)
            if (_touches.GetAt(i).Value is { Phase: not TouchPhase.Ended } touch)
                _touches.SetAt(i, new Touch(touch.Position, Vector2.Zero, TouchPhase.Stationary));
            else
                _touches.RemoveAt(i);
    }

    private void NoteFinger(in RawPointer finger)
    {
        // Deltas add up within a frame: from 10 to 14 and on to 20 gives 4, then 4 + 20 - 14 = 10.
        // Moves of a finger that isn't listed are ignored.
        if (finger.Step == PointerStep.Down)
            _touches[finger.Id] = new Touch(finger.Position, Vector2.Zero, TouchPhase.Began);
        else if (_touches.TryGetValue(finger.Id, out var last))
            _touches[finger.Id] = new Touch(
                finger.Position, last.Delta + finger.Position - last.Position,
                finger.Step == PointerStep.Up ? TouchPhase.Ended : TouchPhase.Moved);
    }
}
