namespace Tolvan.Engine;

/// <summary>The keys that the game or its developer tools use.</summary>
public enum Key
{
    Escape,
    Enter,
    Space,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Shift,
    Control,
    F10,

    /// <summary>Any that nobody uses.</summary>
    Other,
    A,
    C,
    D,
    M,
    V,
    X,
    Z,
}
