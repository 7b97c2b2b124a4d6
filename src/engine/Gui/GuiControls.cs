/*
 * Draws and reads simple controls that keep no value of their own: the caller hands in the present
 * one and gets the new one back. Place does the common work, and the same call serves three ends:
 * in layout it hands text and sizes to the node, with a painter it paints, with an event the
 * pointer is looked at. A press makes the node the held one through IsPressed, and IsClicked
 * answers only to a release on that same node.
 */
namespace Tolvan.Engine;

/// <summary>What stands in a window. A width or height of 0 is as the content needs; without a width it takes its share of the room.</summary>
public static class GuiControls
{
    public static void Label(this Gui gui, string text, GuiStyle? style = null, float width = 0, float height = 0) =>
        gui.Place(text, style ?? gui.Skin.Label, width, height, wraps: true);

    public static bool Button(this Gui gui, string text, GuiStyle? style = null, float width = 0, float height = 0) =>
        gui.Place(text, style ?? gui.Skin.Button, width, height) is { } node && gui.IsClicked(node);

    /// <summary>True in every frame while it is held.</summary>
    public static bool RepeatButton(this Gui gui, string text, GuiStyle? style = null, float width = 0, float height = 0)
    {
        if (gui.Place(text, style ?? gui.Skin.Button, width, height) is not { } node || gui.Event is not { } happened)
            return false;
        // The press counts at once; after it come the Hold events that GuiInput queues at the
        // start of a frame while a control is held. With the pointer moved off the button the
        // answer is false.
        return gui.IsPressed(node, out _) || happened.Kind == GuiEventKind.Hold && gui.Input.Held == node && gui.IsOn(node);
    }

    public static bool Toggle(this Gui gui, bool value, string text, GuiStyle? style = null, float width = 0, float height = 0)
    {
        if (gui.Place(text, style ?? gui.Skin.Toggle, width, height, isOn: value) is { } node && gui.IsClicked(node))
            return !value;
        return value;
    }

    /// <summary>A strip of buttons, the selected one lit.</summary>
    public static int Tabs(this Gui gui, int selected, IReadOnlyList<string> names, float height = 0, float maxWidth = 0)
    {
        using var row = gui.Row(maxWidth: maxWidth);
        for (var i = 0; i < names.Count; i++)
            if (gui.Place(names[i], gui.Skin.Button, 0, height, isOn: i == selected) is { } node && gui.IsClicked(node))
                selected = i;
        return selected;
    }

    /// <summary>One of several, in lines.</summary>
    public static int SelectionGrid(this Gui gui, int selected, IReadOnlyList<string> names, int perLine, GuiStyle? style = null)
    {
        for (var start = 0; start < names.Count; start += perLine)
        {
            using var row = gui.Row();
            // The last line may be short: 7 names with 3 per line start lines at 0, 3 and 6, the
            // last with one name.
            for (var i = start; i < Math.Min(start + perLine, names.Count); i++)
                if (gui.Place(names[i], style ?? gui.Skin.Toggle, 0, 0, isOn: i == selected) is { } node && gui.IsClicked(node))
                    selected = i;
        }

        return selected;
    }

    public static void Space(this Gui gui, float size)
    {
        // Set in both directions, so that it works in a row as well as in a column; 0 for
        // GrowsWide keeps a row from widening it.
        if (gui.Open(GuiKind.Control, null) is { } node && gui.IsLayout)
            (node.FixedSize, node.GrowsWide) = (new Vector2(size), 0);
    }

    /// <summary>Takes all the room that its neighbours leave.</summary>
    public static void FlexibleSpace(this Gui gui)
    {
        // 2 outranks the 1 that Reset gives, and PlaceRow and PlaceColumn share spare room among
        // the highest level alone.
        if (gui.Open(GuiKind.Control, null) is { } node && gui.IsLayout)
            (node.GrowsWide, node.GrowsHigh) = (2, 2);
    }

    internal static GuiNode? Place(
        this Gui gui, string text, GuiStyle style, float width, float height, bool wraps = false, bool? isOn = null)
    {
        if (gui.Open(GuiKind.Control, style) is not { } node)
            return null;
        if (gui.IsLayout)
        {
            gui.SetText(node, text, style);
            node.FixedSize = new Vector2(width > 0 ? width : style.FixedWidth, height > 0 ? height : style.FixedHeight);
            // A fixed width takes no spare room, neither in a row nor by filling a column.
            node.GrowsWide = node.FixedSize.X > 0 ? 0 : 1;
            node.Wraps = wraps;
        }

        if (gui.Painter is { } painter)
        {
            if (gui.Input.Held == node || isOn == true)
                painter.Fill(node.Area, gui.Skin.Lit);
            node.Text.Paint(painter, node.Area with { X = node.Area.X + style.Padding.X, Width = node.Area.Width - 2 * style.Padding.X }, style);
        }

        return node;
    }

    internal static bool IsPressed(this Gui gui, GuiNode node, out Vector2 position)
    {
        position = gui.Event?.Position / gui.Scale ?? default;
        if (gui.Event is not { Kind: GuiEventKind.Press } || !gui.IsOn(node))
            return false;
        gui.Input.Held = node;
        gui.Use();
        return true;
    }

    private static bool IsClicked(this Gui gui, GuiNode node)
    {
        // IsPressed comes first, since it is what sets Held; the press itself is no click yet. A
        // release beside the control gives none.
        if (gui.IsPressed(node, out _) || gui.Event is not { Kind: GuiEventKind.Release } || gui.Input.Held != node || !gui.IsOn(node))
            return false;
        gui.Use();
        return true;
    }
}
