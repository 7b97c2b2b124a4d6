namespace Tolvan.Engine;

/// <summary>What a pressed pointer has got hold of.</summary>
internal enum GuiHold
{
    /// <summary>A control or nothing; a scroll view takes the pointer over when it is pulled.</summary>
    Click,
    Window,
    Content,
    ThumbAcross,
    ThumbDown,
}

/// <summary>What the player does to the windows of the GUI. It never reaches the game.</summary>
internal sealed class GuiInput(List<GuiWindow> windows)
{
    private readonly Queue<GuiEvent> _events = new();
    private GuiWindow? _window;
    private Vector2 _position;
    private int? _pointer;

    /// <summary>The pressed control; it keeps the pointer until the release.</summary>
    public GuiNode? Held { get; private set; }

    public GuiHold HeldBy { get; private set; }

    /// <summary>Where it was taken hold of.</summary>
    public Vector2 Grip { get; private set; }

    /// <summary>The pixels between which a held thumb moves, as at the press: a slider may resize itself.</summary>
    public (float Start, float Length) Way { get; set; }

    public Vector2 PressedAt { get; private set; }

    public Vector2 Mouse { get; private set; } = new(float.NaN);

    /// <summary>The text field that takes the keys.</summary>
    public GuiNode? Focus { get; set; }

    /// <summary>How many letters stand before it.</summary>
    public int Caret { get; set; }

    /// <summary>False when it is the game's, as Enter and Space always are.</summary>
    public bool Take(in RawPointer pointer)
    {
        var position = new Vector2(pointer.Position.X, Host.Screen.Height - pointer.Position.Y);
        var below = Find(position);
        var hasLeft = pointer.Step == PointerStep.Leave;
        if (pointer.Id == 0)
            Mouse = hasLeft ? new Vector2(float.NaN) : position;
        if (hasLeft || pointer.Id < 0)
            return false;
        if (pointer.Button != PointerButton.Left)
            return below is not null && pointer.Step == PointerStep.Down;
        if (pointer.Step == PointerStep.Wheel)
        {
            if (below is not null)
                _events.Enqueue(new GuiEvent(GuiEventKind.Wheel, below, position, pointer.Steps));
            return below is not null;
        }

        if (pointer.Step == PointerStep.Down && (_pointer is null || _pointer == pointer.Id))
            Press(pointer.Id, below, position);
        if (_window is null || _pointer != pointer.Id)
            return below is not null && pointer.Step != PointerStep.Up && !Host.Input.IsPressed(pointer.Id);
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
        var isCommand = Host.Input.IsDown(Key.Control);
        if (Focus is not null)
            _events.Enqueue(new GuiEvent(GuiEventKind.Key, _window!, Key: key, IsCommand: isCommand));
    }

    public void BeginFrame()
    {
        if (Held is not null)
            _events.Enqueue(new GuiEvent(GuiEventKind.Hold, _window!, _position));
    }

    public void Hold(GuiNode node, GuiHold by, Vector2 grip = default) => (Held, HeldBy, Grip) = (node, by, grip);

    public void LetGo() => (Held, HeldBy) = (null, GuiHold.Click);

    public void Release()
    {
        _pointer = null;
        LetGo();
    }

    /// <summary>A window that is gone keeps neither the pointer nor the keys.</summary>
    public void Forget(GuiWindow window)
    {
        if (window != _window)
            return;
        Focus = null;
        Release();
    }

    public bool TryNext(out GuiEvent next) => _events.TryDequeue(out next);

    public GuiWindow? Find(Vector2 position)
    {
        for (var i = windows.Count - 1; i >= 0; i--)
            if (windows[i].Area.Contains(position / windows[i].Scale))
                return windows[i];
        return null;
    }

    /// <summary>The window comes to the front; a text field elsewhere loses the keys.</summary>
    private void Press(int pointer, GuiWindow? window, Vector2 position)
    {
        (Focus, _window, PressedAt) = (null, window, position);
        Release();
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
