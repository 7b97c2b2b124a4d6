/*
 * Derives the panel's styles from the skin by copying with changes, so the skin itself stays as it
 * is for the rest of the GUI. All are computed on construction, and a new scale therefore needs a
 * new object.
 */
namespace OrvoGame;

/// <summary>The skin's styles at the size of the cheat panel.</summary>
public sealed class HackerStyles(GuiSkin skin, float scale)
{
    public GuiStyle Label { get; } = Sized(skin.Label, scale);

    public GuiStyle Heading { get; } = Sized(skin.Label, scale) with { Alignment = Alignment.Center };

    public GuiStyle Button { get; } = Sized(skin.Button, scale);

    public GuiStyle Ok { get; } = Sized(skin.Button, scale) with { FixedWidth = scale * 20 };

    public GuiStyle TextField { get; } = Sized(skin.TextField, scale);

    /// <summary>
    /// The 0 takes back the row height that Sized has just set, which is meant for one line and not
    /// for a window.
    /// </summary>
    public GuiStyle Window { get; } = Sized(skin.Window, scale) with { FixedHeight = 0 };

    public GuiStyle OpenerWindow { get; } = skin.Window with { Padding = Vector2.Zero };

    public GuiStyle OpenerGrip { get; } = Slim(skin.Label, 12);

    public GuiStyle OpenerButton { get; } = Slim(skin.Button, 36);

    /// <summary>
    /// Takes no scale: the height of 11 keeps the opener within the 15 of the title bar.
    /// </summary>
    private static GuiStyle Slim(GuiStyle style, float width) => style with
    {
        FontSize = 9, FixedWidth = width, FixedHeight = 11, Padding = Vector2.Zero, Alignment = Alignment.Center,
    };

    /// <summary>
    /// At scale 1.5 the height is 22.5 and the font 13, as the cast drops the half of 13.5.
    /// </summary>
    private static GuiStyle Sized(GuiStyle style, float scale) =>
        style with { FontSize = (int)(scale * 9), FixedHeight = scale * 15 };
}
