namespace OrvoGame;

/// <summary>The skin's styles at the size of the cheat panel.</summary>
public sealed class HackerStyles(GuiSkin skin, float scale)
{
    public GuiStyle Label { get; } = Sized(skin.Label, scale);

    public GuiStyle Heading { get; } = Sized(skin.Label, scale) with { Alignment = Alignment.Center };

    public GuiStyle Button { get; } = Sized(skin.Button, scale);

    public GuiStyle Ok { get; } = Sized(skin.Button, scale) with { FixedWidth = scale * 20 };

    public GuiStyle TextField { get; } = Sized(skin.TextField, scale);

    public GuiStyle Window { get; } = Sized(skin.Window, scale) with { FixedHeight = 0 };

    private static GuiStyle Sized(GuiStyle style, float scale) =>
        style with { FontSize = (int)(scale * 9), FixedHeight = scale * 15 };
}
