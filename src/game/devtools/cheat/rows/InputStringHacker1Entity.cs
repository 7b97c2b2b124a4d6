/*
 * Hands the text to the callback just as it was typed, even if it is empty.
 */
namespace OrvoGame;

/// <summary>Asks for a text.</summary>
public sealed class InputStringHacker1Entity(string title, string text, Action<string> callback)
    : InputHackerEntity(title)
{
    protected override void DrawFields(Gui gui, GuiStyle style) => text = gui.TextField(text, MaxLength, style);

    protected override void Confirm() => callback(text);
}
