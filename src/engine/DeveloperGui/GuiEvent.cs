namespace Tolvan.Engine;

internal enum GuiEventKind
{
    Press,
    Move,
    Release,

    /// <summary>The pointer is still down, once a frame.</summary>
    Hold,
    Wheel,
    Text,
    Key,
}

/// <param name="Position">Pixels from the top left.</param>
/// <param name="IsCommand">Control was down with the key; by the next frame it may be up again.</param>
internal readonly record struct GuiEvent(
    GuiEventKind Kind, GuiWindow Window, Vector2 Position = default, float Steps = 0, string Text = "",
    Key Key = default, bool IsCommand = false);
