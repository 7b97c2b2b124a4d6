/*
 * Writes an item's quads into a QuadBuffer, four vertices each. Items without alpha or wholly
 * outside their masks add nothing. Those across a mask's edge go quad by quad through the shared
 * MaskClip, which Judge has begun for this item just before; the others are copied straight.
 */
namespace Tolvan.Engine;

/// <summary>Turns an item's geometry into vertices: placed, coloured, faded and clipped.</summary>
internal sealed class QuadWriter
{
    private readonly MaskClip _clip = new();

    public void Write(DrawItem item, QuadBuffer target)
    {
        var tint = item.Drawable.Tint;
        tint = tint.WithAlpha(tint.A * item.Fade);
        if (tint.A <= 0)
            return;
        var reach = item.IsMasked ? Judge(item) : Reach.Inside;
        if (reach == Reach.Outside)
            return;
        var matrix = item.ToFrame;
        if (item.Geometry.Baseline is { } baseline)
            matrix.M32 += ToWholePixel(item, baseline);
        // The light goes above the lowest eight bits: 0.5 becomes 127, which adds 127 * 256 =
        // 32512 to the shading.
        var shading = (uint)(item.Material?.Shading ?? Shading.Plain) | (uint)(255 * item.Light) << 8;
        foreach (ref readonly var quad in item.Geometry.Quads)
        {
            var color = (quad.Color * tint).Packed;
            var a = new Vertex(Vector2.Transform(quad.A.Position, matrix), quad.A.Uv, color, shading);
            var b = new Vertex(Vector2.Transform(quad.B.Position, matrix), quad.B.Uv, color, shading);
            var c = new Vertex(Vector2.Transform(quad.C.Position, matrix), quad.C.Uv, color, shading);
            var d = new Vertex(Vector2.Transform(quad.D.Position, matrix), quad.D.Uv, color, shading);
            var source = new QuadSource(quad.Page, item.Frame);
            if (reach == Reach.Across)
            {
                _clip.Write([a, b, c, d], source, target);
                continue;
            }

            var place = target.Add(source);
            place[0] = a;
            place[1] = b;
            place[2] = c;
            place[3] = d;
        }
    }

    private Reach Judge(DrawItem item)
    {
        _clip.Begin(item);
        var bounds = item.Bounds;
        return _clip.Judge(
            bounds.Min, new Vector2(bounds.X, bounds.Y + bounds.Height), bounds.Max,
            new Vector2(bounds.X + bounds.Width, bounds.Y));
    }

    /// <summary>Text that grows, turns or hangs on the map moves smoothly instead.</summary>
    private static float ToWholePixel(DrawItem item, float baseline)
    {
        var matrix = item.ToFrame;
        // With M12 at 0 and M22 at 1, height is only shifted, so one correction to M32 fits the
        // whole baseline.
        if (Host.RootCanvas is not { } canvas || item.Frame != canvas.Object || matrix.M12 != 0 || matrix.M22 != 1)
            return 0;
        // Heights count from the middle of the screen, hence the half. At scale 1.5 and 1080
        // pixels, a baseline at 10.2 falls on pixel 555.3, and the result is -0.3 / 1.5 = -0.2.
        var pixel = (matrix.M32 + baseline) * canvas.ScaleFactor + Host.Screen.Height / 2f;
        return (MathF.Round(pixel) - pixel) / canvas.ScaleFactor;
    }
}
