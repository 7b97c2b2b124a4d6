/*
 * Keeps the typed text between frames and passes it on as an int at "Ok"; text that isn't a whole
 * number is ignored.
 */
namespace OrvoGame;

/// <summary>Asks for one whole number.</summary>
public sealed class InputHacker1Entity(string title, string text, Action<int> callback) : InputHackerEntity(title)
{
    protected override void DrawFields(Gui gui, GuiStyle style) =>
        text = gui.TextField(text, MaxLength, style, WidthFor(9, style));

    protected override void Confirm()
    {
        if (Parse(text) is { } value)
            callback(value);
    }
}
