/*
 * Draws a character's outline path into a bitmap just large enough for it and reports its box
 * relative to the pen. Paint picks the font through FontOf, as Advance does, so picture and width
 * come from the same one. The painter owns both fonts it is given and disposes them, but not their
 * typefaces.
 */
using SkiaSharp;
using Tolvan.Content.Pictures;
using Tolvan.Engine;

namespace Tolvan.Content.Fonts;

/// <summary>Paints single letters at one size.</summary>
/// <param name="lender">Has the letters that the font lacks.</param>
internal sealed class GlyphPainter(SKFont font, SKFont? lender) : IDisposable
{
    /// <summary>
    /// Skia counts y downwards and gives the ascent as a negative number; the sign is turned here.
    /// </summary>
    public float Ascent => -font.Metrics.Ascent;

    public float Descent => font.Metrics.Descent;

    public float LineHeight => font.Spacing;

    /// <summary>The picture, and where it lies from the pen on the baseline, y up.</summary>
    public (Bitmap Bitmap, Rect Box)? Paint(char character, Coat coat)
    {
        var source = FontOf(character);
        using var path = source.GetGlyphPath(source.GetGlyph(character));
        if (path is null || path.IsEmpty)
            return null;
        var reach = coat.Outline * font.Size / 100;
        var area = path.TightBounds;
        // The extra pixel leaves room for smoothed edges. Rounding outwards then puts the box on
        // whole pixels without cutting anything off.
        area.Inflate(reach + 1, reach + 1);
        var box = SKRectI.Ceiling(area, outwards: true);
        var info = new SKImageInfo(box.Width, box.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = Brush(coat, reach))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(-box.Left, -box.Top);
            canvas.DrawPath(path, paint);
        }
        // Turns the box to y up: a top of -30 and a bottom of 2 become a rectangle from -2 with
        // height 32.
        return (new Bitmap(box.Width, box.Height, bitmap.GetPixelSpan().ToArray()),
            new Rect(box.Left, -box.Bottom, box.Width, box.Height));
    }

    public float Advance(char character) =>
        FontOf(character).GetGlyphWidths([FontOf(character).GetGlyph(character)])[0];

    public void Dispose()
    {
        font.Dispose();
        lender?.Dispose();
    }

    private SKFont FontOf(char character) => lender is null || font.ContainsGlyph(character) ? font : lender;

    private SKPaint Brush(Coat coat, float reach)
    {
        var brush = new SKPaint { IsAntialias = true, Color = coat.Top };
        if (reach > 0)
        {
            brush.Style = SKPaintStyle.StrokeAndFill;
            // A stroke is centred on the contour, so only half of it shows outside: outline 6 at
            // size 50 reaches 3 pixels and needs a width of 6.
            brush.StrokeWidth = 2 * reach;
            brush.StrokeJoin = SKStrokeJoin.Round;
        }
        if (coat.Top != coat.Bottom)
            brush.Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, -font.Metrics.CapHeight), default, [coat.Top, coat.Bottom], SKShaderTileMode.Clamp);
        return brush;
    }
}
