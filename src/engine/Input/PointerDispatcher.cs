/*
 * Turns raw pointer steps into presses, hovering and wheel turns. Take handles each step in its
 * order: a Down creates a Press, which stays listed until its Up or ReleaseAll, and a Move only
 * stores the new position. EndFrame, called once the queue is empty, updates the hover and lets
 * each press drag. Handlers run in the midst of this and may switch input off, so the list can
 * shrink during a call.
 */
namespace Tolvan.Engine;

/// <summary>Follows every pointer from press to release and tells the objects under it.</summary>
internal sealed class PointerDispatcher
{
    private readonly List<Press> _presses = [];
    private readonly MouseHover _hover = new();
    private SceneObject? _cancelled;
    private bool _isEnabled = true;

    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            // Presses end before the flag falls, so their handlers still read IsEnabled as true.
            if (!value)
                ReleaseAll();
            _isEnabled = value;
        }
    }

    public bool HasMouse => _hover.WasSeen;

    public void Take(in RawPointer pointer, Input input)
    {
        switch (pointer.Step)
        {
            // One press per id: a second mouse button is ignored while the first is held, since
            // both have id 0.
            case PointerStep.Down when _isEnabled && Find(pointer.Id) is null
                && (input.IsMultiTouch || _presses.Count == 0):
                if (pointer.Id != MouseHover.Mouse)
                    _hover.Leave();
                var begun = new Press(pointer);
                // Listed before Begin, so that a handler of the Down that switches input off ends
                // this press too.
                _presses.Add(begun);
                _cancelled = begun.Cancelled;
                begun.Begin();
                break;
            case PointerStep.Move when Find(pointer.Id) is { } press:
                press.Position = pointer.Position;
                break;
            case PointerStep.Move when _presses.Count == 0 && pointer.Id == MouseHover.Mouse:
                _hover.MoveTo(pointer.Position);
                break;
            // The release of another button than the one that began the press doesn't end it.
            case PointerStep.Up when Find(pointer.Id) is { } press && press.Button == pointer.Button:
                press.Position = pointer.Position;
                // Movement since the last frame hasn't been told yet. With a threshold of 10, a
                // press released 30 pixels away within one frame still drags, and loses its click
                // if the drag goes to another object than the press.
                press.Drag();
                press.End(isClick: true);
                _presses.Remove(press);
                if (pointer.Id == MouseHover.Mouse)
                    _hover.Return(pointer.Position);
                break;
            case PointerStep.Leave:
                _hover.Leave();
                break;
            case PointerStep.Wheel when _isEnabled:
                Turn(pointer);
                break;
        }
    }

    /// <summary>Moves of one frame make one drag step, or are looked up once.</summary>
    public void EndFrame()
    {
        _hover.Tick(isFree: _isEnabled && _presses.Count == 0);
        // Goes by index because a drag handler may empty the list through ReleaseAll, on which a
        // foreach would throw.
        for (var i = 0; i < _presses.Count; i++)
            _presses[i].Drag();
    }

    public void ReleaseAll()
    {
        while (_presses.Count > 0)
        {
            var press = _presses[^1];
            // Taken out before it ends, so a handler that calls ReleaseAll again doesn't meet it
            // twice.
            _presses.Remove(press);
            press.End(isClick: false);
        }
    }

    public void Cancel()
    {
        if (_isEnabled)
            PointerPath.Send<ICancel, Key>(_cancelled, Key.Escape, static (item, _) => item.OnCancel());
    }

    /// <summary>Beside a list, as in the margins of a wide window, the wheel turns what is in the middle.</summary>
    private static void Turn(in RawPointer pointer)
    {
        var target = PointerPath.FindTurned(HitTest.Find(pointer.Position)) ?? PointerPath.FindTurnedInMiddle();
        PointerPath.Send<IWheel, WheelEvent>(
            target, new WheelEvent(pointer.Position, pointer.Steps), static (target, wheel) => target.OnWheel(wheel));
    }

    public Press? Find(int id)
    {
        foreach (var press in _presses)
            if (press.Id == id)
                return press;
        return null;
    }
}
