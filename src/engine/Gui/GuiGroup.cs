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

    /// <summary>Side by side.</summary>
    public static GuiGroup Row(this Gui gui, GuiStyle? style = null, float maxWidth = 0)
    {
        if (gui.Open(GuiKind.Row, style) is { } node && gui.IsLayout)
            node.MaxWidth = maxWidth;
        return new GuiGroup(gui);
    }

    /// <summary>One below the other.</summary>
    public static GuiGroup Column(this Gui gui, GuiStyle? style = null)
    {
        gui.Open(GuiKind.Column, style);
        return new GuiGroup(gui);
    }

    /// <summary>A column seen through a window with bars. It takes the room that is left when no height is given.</summary>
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

        offset = node.Offset;
        var view = node.View;
        if (gui.Event is { Kind: GuiEventKind.Wheel } wheel && gui.IsOn(node) && node.ContentSize.Y > view.Height)
        {
            offset.Y -= wheel.Steps * StepOfWheel;
            gui.Use();
        }

        offset.Y = gui.Bar(node, new Rect(view.X + view.Width, view.Y, node.Bars.X, view.Height), true, offset.Y, node.ContentSize.Y);
        offset.X = gui.Bar(node, new Rect(view.X, view.Y + view.Height, view.Width, node.Bars.Y), false, offset.X, node.ContentSize.X);
        return new GuiGroup(gui);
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
