namespace Tolvan.Engine;

/// <summary>What the player does to the windows of the GUI. It never reaches the game.</summary>
internal sealed class GuiInput(List<GuiWindow> windows)
{
    private readonly Queue<GuiEvent> _events = new();
    private GuiWindow? _window;
    private Vector2 _position;
    private int? _pointer;

    /// <summary>The pressed control; it keeps the pointer until the release.</summary>
    public GuiNode? Held { get; set; }

    /// <summary>Where it was taken hold of.</summary>
    public Vector2 Grip { get; set; }

    /// <summary>By which of its two thumbs.</summary>
    public bool HoldsVertical { get; set; }

    /// <summary>The text field that takes the keys.</summary>
    public GuiNode? Focus { get; set; }

    /// <summary>How many letters stand before it.</summary>
    public int Caret { get; set; }

    /// <summary>False when it is the game's.</summary>
    public bool Take(in RawPointer pointer)
    {
        var position = new Vector2(pointer.Position.X, Host.Screen.Height - pointer.Position.Y);
        var below = Find(position);
        if (pointer.Step == PointerStep.Wheel)
        {
            if (below is not null)
                _events.Enqueue(new GuiEvent(GuiEventKind.Wheel, below, position, pointer.Steps));
            return below is not null;
        }

        if (pointer.Step == PointerStep.Down && (_pointer is null || _pointer == pointer.Id))
            Press(pointer.Id, below);
        if (_window is null || _pointer != pointer.Id)
            return below is not null && pointer.Step != PointerStep.Up;
        if (pointer.Step == PointerStep.Up)
            _pointer = null;
        _position = position;
        _events.Enqueue(new GuiEvent(KindOf(pointer.Step), _window, position));
        return true;
    }

    public void TakeText(string text)
    {
        if (Focus is not null)
            _events.Enqueue(new GuiEvent(GuiEventKind.Text, _window!, Text: text));
    }

    public void TakeKey(Key key)
    {
        if (Focus is not null)
            _events.Enqueue(new GuiEvent(GuiEventKind.Key, _window!, Key: key));
    }

    public void BeginFrame()
    {
        if (Held is not null)
            _events.Enqueue(new GuiEvent(GuiEventKind.Hold, _window!, _position));
    }

    public void Release() => (_pointer, Held) = (null, null);

    public bool TryNext(out GuiEvent next) => _events.TryDequeue(out next);

    public GuiWindow? Find(Vector2 position)
    {
        for (var i = windows.Count - 1; i >= 0; i--)
            if (windows[i].Area.Contains(position / windows[i].Scale))
                return windows[i];
        return null;
    }

    /// <summary>The window comes to the front; a text field elsewhere loses the keys.</summary>
    private void Press(int pointer, GuiWindow? window)
    {
        (Focus, Held, _window, _pointer) = (null, null, window, null);
        if (window is null)
            return;
        _pointer = pointer;
        windows.Remove(window);
        windows.Add(window);
    }

    private static GuiEventKind KindOf(PointerStep step) => step switch
    {
        PointerStep.Down => GuiEventKind.Press,
        PointerStep.Move => GuiEventKind.Move,
        _ => GuiEventKind.Release,
    };
}
