/*
 * Keeps two texts between frames; each has a length limit, which also sets the width of its field.
 */
namespace OrvoGame;

/// <summary>Asks for two whole numbers.</summary>
public sealed class InputHacker2Entity(
    string title, string text1, int length1, string text2, int length2, Action<int, int> callback)
    : InputHackerEntity(title)
{
    protected override void DrawFields(Gui gui, GuiStyle style)
    {
        text1 = gui.TextField(text1, length1, style, WidthFor(length1, style));
        text2 = gui.TextField(text2, length2, style, WidthFor(length2, style));
    }

    protected override void Confirm()
    {
        // Both must parse, or the callback isn't called at all.
        if (Parse(text1) is { } first && Parse(text2) is { } second)
            callback(first, second);
    }
}
