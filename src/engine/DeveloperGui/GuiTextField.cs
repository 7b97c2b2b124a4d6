/*
 * Edits a single line of text that the caller owns: TextField returns the new text, and the caller
 * passes it in again next time. Focus and caret live in the shared GuiInput, so one field at a
 * time has them. A pass first handles a press, then paints, and last applies typed text or a key
 * through Insert or Edit, so an edit shows in a later painting.
 */
namespace Tolvan.Engine;

public static class GuiTextField
{
    /// <summary>One line to write in. A click gives it the keys, until Enter, Escape or a click elsewhere.</summary>
    public static string TextField(
        this Gui gui, string text, int maxLength, GuiStyle? style = null, float width = 0, float height = 0)
    {
        style ??= gui.Skin.TextField;
        if (gui.Place(text, style, width, height) is not { } node)
            return text;
        node.IsCut = true;
        var input = gui.Input;
        var shown = node.TextArea;
        // Shifts the text left just enough to show the caret: at 130 in a field 100 wide, by 30.
        if (input.Focus == node)
            shown = shown with { X = shown.X - Math.Max(0, node.Text.EndOf(input.Caret) - shown.Width) };
        if (gui.Event is { } happened && gui.IsPressed(node))
        {
            (input.Focus, input.Caret) = (node, 0);
            // Measured from the shifted text, so a click hits the letter that is seen. The caret
            // passes each letter that ends before the click: with ends at 10, 20 and 30, a click
            // at 25 sets it to 2.
            var place = happened.Position.X / gui.Scale - shown.X;
            while (input.Caret < text.Length && node.Text.EndOf(input.Caret + 1) < place)
                input.Caret++;
        }

        if (gui.Painter is { } painter)
            Paint(gui, painter, node, shown);
        if (input.Focus != node)
            return text;
        // The text may have become shorter since the last pass, and Insert and Edit use the caret
        // as an index into it.
        input.Caret = Math.Min(input.Caret, text.Length);
        return gui.Event switch
        {
            { Kind: GuiEventKind.Text } typed => Insert(input, text, typed.Text, maxLength),
            { Kind: GuiEventKind.Key } pressed => Edit(input, text, pressed, maxLength),
            _ => text,
        };
    }

    private static void Paint(Gui gui, GuiPainter painter, GuiNode node, Rect shown)
    {
        var (clip, area) = (painter.Clip, node.Area);
        // Keeps shifted text inside the field; the former clip is put back at the end for the
        // controls that follow.
        painter.Clip = node.Visible;
        node.Text.Paint(painter, shown, node.Style!);
        if (gui.Input.Focus == node)
        {
            var caret = shown.X + node.Text.EndOf(gui.Input.Caret);
            painter.Fill(new Rect(caret, area.Y + 3, 1, area.Height - 6), node.Style!.Color);
            painter.Fill(area with { Y = area.Max.Y - 1, Height = 1 }, gui.Skin.Accent);
        }

        painter.Clip = clip;
    }

    private static string Insert(GuiInput input, string text, string typed, int maxLength)
    {
        typed = typed.ReplaceLineEndings(" ");
        // Only what still fits is taken: with a limit of 10 and 8 letters present, "abc" gives
        // "ab". A text already over the limit takes nothing.
        typed = typed[..Math.Clamp(maxLength - text.Length, 0, typed.Length)];
        input.Caret += typed.Length;
        // The caret already stands behind the new letters, so they go in at its former place.
        return text.Insert(input.Caret - typed.Length, typed);
    }

    private static string Edit(GuiInput input, string text, GuiEvent pressed, int maxLength)
    {
        switch (pressed.Key)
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
                // The caret steps back first, then the letter it passed goes: "abc" with caret 2
                // becomes "ac" with caret 1.
                return text.Remove(--input.Caret, 1);
            case Key.Delete when input.Caret < text.Length:
                return text.Remove(input.Caret, 1);
            case Key.Enter or Key.Escape:
                input.Focus = null;
                return text;
            case Key.V when pressed.IsCommand:
                return Insert(input, text, Host.Device.Clipboard, maxLength);
            case Key.C or Key.X when pressed.IsCommand:
                // There is no selection, so the whole text is copied. After a cut, the next pass
                // brings the caret back to 0.
                Host.Device.Clipboard = text;
                return pressed.Key == Key.C ? text : "";
            default:
                return text;
        }
    }
}
