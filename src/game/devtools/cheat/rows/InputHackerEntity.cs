/*
 * Lays out the row and leaves the fields and the effect of "Ok" to subclasses. Draw calls
 * DrawFields before Confirm, so Confirm sees the text as it stands in this frame.
 */
using System.Globalization;

namespace OrvoGame;

/// <summary>A line of title, text fields and "Ok".</summary>
public abstract class InputHackerEntity(string title) : IHackerEntity
{
    protected const int MaxLength = 100;

    public string Title => title;

    public virtual void Draw(Gui gui, HackerStyles styles)
    {
        using var row = gui.Row();
        gui.Label(title, styles.Label);
        DrawFields(gui, styles.TextField);
        if (gui.Button("Ok", styles.Ok))
            Confirm();
    }

    /// <summary>
    /// Null for empty text, for letters and for numbers beyond int, such as 3000000000.
    /// </summary>
    protected static int? Parse(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>
    /// Nine digits at font size 10 with a padding of 4 take 9 * 0.62 * 10 + 2 * 4 = 63.8.
    /// </summary>
    protected static float WidthFor(int digits, GuiStyle style) =>
        digits * 0.62f * style.FontSize + 2 * style.Padding.X;

    protected virtual void DrawFields(Gui gui, GuiStyle style)
    {
    }

    protected abstract void Confirm();
}
