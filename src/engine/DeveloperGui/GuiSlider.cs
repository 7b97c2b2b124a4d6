/*
 * Draws a slider and turns presses and drags into a value. Slider maps the value to a share of
 * 0..1 and leaves painting and input to Track, which also works upright. A press stores the
 * thumb's way in the shared input, and later moves are measured against it while the same node is
 * held.
 */
namespace Tolvan.Engine;

public static class GuiSlider
{
    public static float Slider(this Gui gui, float value, float min, float max)
    {
        if (gui.OpenBlank() is not { } node)
            return value;
        if (gui.IsLayout)
        {
            node.FixedSize = new Vector2(0, gui.Skin.Slider.FixedHeight);
            return value;
        }

        var part = Math.Clamp((value - min) / (max - min), 0, 1);
        var moved = gui.Track(node, node.Area, false, gui.Skin.SliderThumb.FixedWidth, part);
        // An unmoved thumb gives back the value itself, free of rounding and clamping: 12 in a
        // range of 0..10 stays 12 until it is dragged.
        return moved == part ? value : min + (max - min) * moved;
    }

    /// <summary>A thumb that is dragged along; the answer is how far it stands, 0..1.</summary>
    internal static float Track(
        this Gui gui, GuiNode node, Rect track, bool isVertical, float thumb, float part)
    {
        // The thumb's near edge can travel only the track's length less its own.
        var (start, room) = isVertical ? (track.Y, track.Height - thumb) : (track.X, track.Width - thumb);
        if (gui.Painter is { } painter)
        {
            var at = start + room * part;
            var clip = painter.Clip;
            painter.Clip = node.Parent!.Inside;
            painter.Fill(track, gui.Skin.Slider.Fill);
            painter.Fill(
                isVertical ? track with { Y = at, Height = thumb } : track with { X = at, Width = thumb },
                gui.Skin.SliderThumb.Fill);
            painter.Clip = clip;
        }

        if (gui.Event is not { } happened)
            return part;
        var place = isVertical ? happened.Position.Y : happened.Position.X;
        var input = gui.Input;
        var hold = isVertical ? GuiHold.ThumbDown : GuiHold.ThumbAcross;
        if (happened.Kind == GuiEventKind.Press && gui.IsOn(node) && track.Contains(happened.Position / gui.Scale))
        {
            // Where the thumb was taken, from its near edge. Outside 0..thumb the press was beside
            // it, and the thumb's middle jumps to the mouse.
            var grip = place / gui.Scale - start - room * part;
            input.Hold(node, hold);
            // Kept in pixels, as the mouse is. With start 10, room 100, scale 1 and part 0.5, a
            // press at 63 has grip 3, so the way starts at 13 and the answer stays 0.5.
            input.Way = ((start + (grip >= 0 && grip <= thumb ? grip : thumb / 2)) * gui.Scale, room * gui.Scale);
            gui.Use();
        }
        else if (happened.Kind != GuiEventKind.Move || input.Held != node || input.HeldBy != hold)
            return part;
        return input.Way.Length > 0 ? Math.Clamp((place - input.Way.Start) / input.Way.Length, 0, 1) : 0;
    }
}
