namespace Tolvan.Engine;

/// <summary>
/// What stands in a window. A width or height of 0 is as the content needs; without a width it takes its share of the
/// room.
/// </summary>
public static class GuiControls
{
    private const float MarkWidth = 2;

    /// <summary>In a row that is too short it gives up some of its width, and breaks into lines.</summary>
    public static void Label(this Gui gui, string text, GuiStyle? style = null, float width = 0, float height = 0) =>
        gui.Place(text, style ?? gui.Skin.Label, width, height, wraps: true).PaintText(gui);

    public static bool Button(this Gui gui, string text, GuiStyle? style = null, float width = 0, float height = 0) =>
        gui.Clickable(gui.Place(text, style ?? gui.Skin.Button, width, height));

    /// <summary>True in every frame while it is held, even when it moves from under the pointer.</summary>
    public static bool RepeatButton(this Gui gui, string text, float width = 0)
    {
        if (gui.Place(text, gui.Skin.Button, width, 0) is not { } node)
            return false;
        var isDue = gui.Event is { Kind: GuiEventKind.Press or GuiEventKind.Hold };
        gui.Clickable(node);
        return isDue && gui.Input.Held == node;
    }

    public static bool Toggle(
        this Gui gui, bool value, string text, GuiStyle? style = null, float width = 0, float height = 0)
    {
        var node = gui.Place(text, style ?? gui.Skin.Toggle, width, height, wraps: width == 0);
        var isClicked = gui.Clickable(node, value);
        if (node is not null)
            gui.Painter?.Fill(node.Area with { Width = MarkWidth }, value ? gui.Skin.Accent : gui.Skin.Hover);
        return value != isClicked;
    }

    /// <summary>A strip of buttons, the selected one lit; in several lines when they don't fit into one.</summary>
    public static int Tabs(
        this Gui gui, int selected, IReadOnlyList<string> names, float height = 0, float maxWidth = 0)
    {
        using var strip = gui.Flow(maxWidth);
        for (var i = 0; i < names.Count; i++)
            if (gui.Clickable(gui.Place(names[i], gui.Skin.Button, 0, height), i == selected))
                selected = i;
        return selected;
    }

    /// <summary>One of several, in lines.</summary>
    public static int SelectionGrid(this Gui gui, int selected, IReadOnlyList<string> names, int perLine)
    {
        for (var start = 0; start < names.Count; start += perLine)
        {
            using var row = gui.Row();
            for (var i = start; i < Math.Min(start + perLine, names.Count); i++)
                if (gui.Toggle(i == selected, names[i]))
                    selected = i;
        }

        return selected;
    }

    public static void Space(this Gui gui, float size)
    {
        if (gui.OpenBlank() is { } node && gui.IsLayout)
            (node.FixedSize, node.GrowsWide) = (new Vector2(size), 0);
    }

    /// <summary>Takes all the room that its neighbours leave.</summary>
    public static void FlexibleSpace(this Gui gui)
    {
        if (gui.OpenBlank() is { } node && gui.IsLayout)
            (node.GrowsWide, node.GrowsHigh) = (2, 2);
    }

    internal static GuiNode? Place(
        this Gui gui, string text, GuiStyle style, float width, float height, bool wraps = false)
    {
        var node = gui.Open(GuiKind.Control, style);
        if (node is null || !gui.IsLayout)
            return node;
        gui.SetText(node, text, style);
        node.FixedSize = new Vector2(width > 0 ? width : style.FixedWidth, height > 0 ? height : style.FixedHeight);
        node.GrowsWide = node.FixedSize.X > 0 ? 0 : 1;
        node.Wraps = wraps;
        return node;
    }

    internal static bool IsPressed(this Gui gui, GuiNode node)
    {
        if (gui.Event is not { Kind: GuiEventKind.Press } || !gui.IsOn(node))
            return false;
        gui.Input.Hold(node, GuiHold.Click);
        gui.Use();
        return true;
    }

    /// <summary>Paints it as it answers to the pointer; true when it is clicked.</summary>
    private static bool Clickable(this Gui gui, GuiNode? node, bool isOn = false)
    {
        if (node is null)
            return false;
        if (gui.Painter is { } painter)
        {
            painter.Fill(node.Area, isOn || gui.Input.Held == node ? gui.Skin.Lit : Color.Clear);
            painter.Fill(node.Area, gui.IsHovered(node) ? gui.Skin.Hover : Color.Clear);
            node.PaintText(gui);
        }

        var isReleased = gui.Event is { Kind: GuiEventKind.Release } && gui.Input.Held == node && gui.IsOn(node);
        if (gui.IsPressed(node) || !isReleased)
            return false;
        gui.Use();
        return true;
    }

    private static void PaintText(this GuiNode? node, Gui gui)
    {
        if (node is not null && gui.Painter is { } painter && node.Area.Overlaps(painter.Clip))
            node.Text.Paint(painter, node.TextArea, node.Style!);
    }
}
