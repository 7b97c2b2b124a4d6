/*
 * Edits one line of text that the caller owns: each call takes the text and returns it, changed or
 * not. A press gives the node the focus and sets the caret, both kept in GuiInput; then Text
 * events go to Insert and Key events to Edit, which shift the caret along with the text.
 */
namespace Tolvan.Engine;

public static class GuiTextField
{
    /// <summary>One line to write in. It has the keys from a click on it to the next click elsewhere.</summary>
    public static string TextField(
        this Gui gui, string text, int maxLength, GuiStyle? style = null, float width = 0, float height = 0)
    {
        style ??= gui.Skin.TextField;
        if (gui.Place(text, style, width, height) is not { } node)
            return text;
        var left = node.Area.X + style.Padding.X;
        var input = gui.Input;
        if (gui.IsPressed(node, out var position))
        {
            input.Focus = node;
            input.Caret = 0;
            // With letters ending at 8, 16 and 24, a click 18 from the left puts the caret at 2.
            while (input.Caret < text.Length && node.Text.EndOf(input.Caret + 1) + left < position.X)
                input.Caret++;
        }

        if (input.Focus != node)
            return text;
        // The caller may have handed in a shorter text since the last call; Insert and Edit index
        // by the caret.
        input.Caret = Math.Min(input.Caret, text.Length);
        gui.Painter?.Fill(new Rect(left + node.Text.EndOf(input.Caret), node.Area.Y + 3, 1, node.Area.Height - 6), style.Color);
        return gui.Event switch
        {
            { Kind: GuiEventKind.Text } typed => Insert(input, text, typed.Text, maxLength),
            { Kind: GuiEventKind.Key } pressed => Edit(input, text, pressed.Key, maxLength),
            _ => text,
        };
    }

    private static string Insert(GuiInput input, string text, string typed, int maxLength)
    {
        typed = typed.ReplaceLineEndings(" ");
        // With 8 letters of at most 10, "abc" adds "ab"; a text already too long takes nothing.
        typed = typed[..Math.Clamp(maxLength - text.Length, 0, typed.Length)];
        input.Caret += typed.Length;
        // The caret has already moved, so its old place is the index.
        return text.Insert(input.Caret - typed.Length, typed);
    }

    private static string Edit(GuiInput input, string text, Key key, int maxLength)
    {
        var isCommand = Host.Input.IsDown(Key.Control);
        switch (key)
        {
            case Key.Left:
                input.Caret = Math.Max(0, input.Caret - 1);
                return text;
            case Key.Right:
                input.Caret = Math.Min(text.Length, input.Caret + 1);
                return text;
            case Key.Home:
                input.Caret = 0;
                return text;
            case Key.End:
                input.Caret = text.Length;
                return text;
            case Key.Backspace when input.Caret > 0:
                return text.Remove(--input.Caret, 1);
            case Key.Delete when input.Caret < text.Length:
                return text.Remove(input.Caret, 1);
            case Key.Enter:
                input.Focus = null;
                return text;
            case Key.V when isCommand:
                return Insert(input, text, Host.Device.Clipboard, maxLength);
            case Key.C or Key.X when isCommand:
                Host.Device.Clipboard = text;
                // Cut empties the whole field; the caret follows once the empty text is handed in
                // again.
                return key == Key.C ? text : "";
            default:
                return text;
        }
    }
}
