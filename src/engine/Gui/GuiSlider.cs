/*
 * Turns dragging into a number. Slider maps its value to a part from 0 to 1, lets Track paint and
 * move the thumb, and maps the answer back; the bars of a scroll view use Track as well. A drag
 * lasts over several events, so the held node, the direction and the grip are kept in GuiInput.
 */
namespace Tolvan.Engine;

public static class GuiSlider
{
    public static float Slider(this Gui gui, float value, float min, float max, GuiStyle? style = null, GuiStyle? thumb = null)
    {
        style ??= gui.Skin.Slider;
        thumb ??= gui.Skin.SliderThumb;
        if (gui.Open(GuiKind.Control, null) is not { } node)
            return value;
        if (gui.IsLayout)
        {
            node.FixedSize = new Vector2(0, style.FixedHeight);
            return value;
        }

        var part = Math.Clamp((value - min) / (max - min), 0, 1);
        var moved = gui.Track(node, node.Area, false, thumb.FixedWidth, part, style, thumb);
        // Compared so that an untouched slider returns its value as it came, free of rounding and
        // of the clamp: 120 in 0..100 stays 120.
        return moved == part ? value : min + (max - min) * moved;
    }

    /// <summary>A thumb that is dragged along; the answer is how far it stands, 0..1.</summary>
    internal static float Track(
        this Gui gui, GuiNode node, Rect track, bool isVertical, float thumb, float part, GuiStyle? style = null, GuiStyle? thumbStyle = null)
    {
        var (start, room) = isVertical ? (track.Y, track.Height - thumb) : (track.X, track.Width - thumb);
        if (gui.Painter is { } painter)
        {
            var at = start + room * part;
            var clip = painter.Clip;
            // A scroll view's bars lie outside its own Inside, so the parent's is the clip.
            painter.Clip = node.Parent!.Inside;
            painter.Fill(track, (style ?? gui.Skin.Slider).Fill);
            painter.Fill(
                isVertical ? track with { Y = at, Height = thumb } : track with { X = at, Width = thumb },
                (thumbStyle ?? gui.Skin.SliderThumb).Fill);
            painter.Clip = clip;
        }

        if (gui.Event is not { } happened)
            return part;
        var position = happened.Position / gui.Scale;
        var place = isVertical ? position.Y : position.X;
        var input = gui.Input;
        if (happened.Kind == GuiEventKind.Press && track.Intersect(node.Visible).Contains(position))
        {
            var grip = place - start - room * part;
            (input.Held, input.HoldsVertical) = (node, isVertical);
            // A press beside the thumb brings its middle under the pointer.
            input.Grip = new Vector2(grip >= 0 && grip <= thumb ? grip : thumb / 2);
            gui.Use();
        }
        else if (happened.Kind != GuiEventKind.Move || input.Held != node || input.HoldsVertical != isVertical)
            return part;
        // From a start of 10 with a room of 188 and a grip of 6, a pointer at 110 gives 0.5.
        return room > 0 ? Math.Clamp((place - input.Grip.X - start) / room, 0, 1) : 0;
    }
}
