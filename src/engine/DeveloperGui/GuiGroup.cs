namespace Tolvan.Engine;

/// <summary>Holds the controls called for until it is disposed.</summary>
public readonly ref struct GuiGroup
{
    private readonly Gui _gui;

    internal GuiGroup(Gui gui) => _gui = gui;

    public void Dispose() => _gui.Close();
}

public static class GuiGroups
{
    private const float StepOfWheel = 40;
    private const float ShortestThumb = 20;
    private const float ShortestPull = 8;

    /// <summary>Side by side.</summary>
    public static GuiGroup Row(this Gui gui)
    {
        gui.Open(GuiKind.Row, null);
        return new GuiGroup(gui);
    }

    /// <summary>One below the other.</summary>
    public static GuiGroup Column(this Gui gui, GuiStyle? style = null)
    {
        gui.Open(GuiKind.Column, style);
        return new GuiGroup(gui);
    }

    /// <summary>
    /// A column seen through a window, moved by its bars, the wheel or a pull. It takes the room that is left when no
    /// height is given.
    /// </summary>
    /// <param name="offset">How far the content is moved; the largest number shows its end.</param>
    public static GuiGroup Scroll(this Gui gui, ref Vector2 offset, float height = 0)
    {
        if (gui.Open(GuiKind.Scroll, null) is not { } node)
            return new GuiGroup(gui);
        if (gui.IsLayout)
        {
            node.FixedSize = new Vector2(0, height);
            node.GrowsHigh = height > 0 ? 0 : 1;
            node.Offset = offset;
            node.Bars = new Vector2(gui.Skin.VerticalBar, gui.Skin.HorizontalBar);
            return new GuiGroup(gui);
        }

        // After a click, the node may be that of the page shown before.
        if (gui.Event is null && gui.Painter is null)
            return new GuiGroup(gui);

        offset = node.Offset;
        var view = node.View;
        if (gui.Event is { Kind: GuiEventKind.Wheel } wheel && gui.IsOn(node) && node.ContentSize.Y > view.Height)
        {
            offset.Y -= wheel.Steps * StepOfWheel;
            gui.Use();
        }

        var side = new Rect(view.Max.X, view.Y, node.Bars.X, view.Height);
        var below = new Rect(view.X, view.Max.Y, view.Width, node.Bars.Y);
        offset.Y = gui.Bar(node, side, true, offset.Y, node.ContentSize.Y);
        offset.X = gui.Bar(node, below, false, offset.X, node.ContentSize.X);
        offset = gui.Pull(node, offset);
        return new GuiGroup(gui);
    }

    /// <summary>Side by side, and on in the next line where the room ends.</summary>
    internal static GuiGroup Flow(this Gui gui, float maxWidth)
    {
        if (gui.Open(GuiKind.Flow, null) is { } node && gui.IsLayout)
            node.MaxWidth = maxWidth;
        return new GuiGroup(gui);
    }

    private static Vector2 Pull(this Gui gui, GuiNode node, Vector2 offset)
    {
        if (gui.Event is not { Kind: GuiEventKind.Move } moved)
            return offset;
        var input = gui.Input;
        var (start, position) = (input.PressedAt / gui.Scale, moved.Position / gui.Scale);
        var isPulled = node.Inside.Contains(start) && Vector2.Distance(start, position) > ShortestPull;
        var hasMore = node.ContentSize.Y > node.View.Height || node.ContentSize.X > node.View.Width;
        if (input.HeldBy == GuiHold.Click && isPulled && hasMore)
            input.Hold(node, GuiHold.Content, offset + start);
        return input.Held == node && input.HeldBy == GuiHold.Content ? input.Grip - position : offset;
    }

    private static float Bar(this Gui gui, GuiNode node, Rect track, bool isVertical, float offset, float size)
    {
        var length = isVertical ? track.Height : track.Width;
        if (size <= length + 0.5f)
            return offset;
        var thumb = Math.Clamp(length * length / size, Math.Min(ShortestThumb, length), length);
        return gui.Track(node, track, isVertical, thumb, offset / (size - length)) * (size - length);
    }
}
