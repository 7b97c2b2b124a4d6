/*
 * Builds a whole word as one path, then paints it in layers onto a single bitmap. Letters places
 * and tilts the glyphs, Paint sizes the bitmap around the result, and Draw adds drop, outline,
 * gradient and gleam in that order. Measures are in units at the fixed Size until the canvas is
 * scaled; the finished picture gives its size in units again. The painter owns its font, but not
 * the typeface it came from.
 */
using System.Numerics;
using SkiaSharp;
using Tolvan.Content.Pictures;

namespace Tolvan.Content.Fonts;

/// <summary>Paints a cheerful word as one picture: its letters dance a little, and shine.</summary>
internal sealed class WordPainter(Typeface typeface) : IDisposable
{
    private const float Size = 88;
    private const float Hop = 4;
    private const float Tilt = 5;
    private const float LetterGap = 0.03f * Size;

    private readonly SKFont _font = typeface.At(Size);

    /// <param name="scale">Pixels per unit.</param>
    public Picture Paint(string text, FontStyle style, float scale)
    {
        using var letters = Letters(text);
        var reach = style.Outline * Size / 100;
        var drop = style.Drop * Size / 100;
        var area = letters.TightBounds;
        // The path's bounds already contain hop and tilt. Only the outline, a margin of 2 for
        // smoothed edges and, at the bottom, the drop have to be added.
        area.Inflate(reach + 2, reach + 2);
        area.Bottom += drop;
        // Rounding up to whole pixels can make the picture slightly larger than the area, so its
        // size in units is computed back from these numbers.
        var (width, height) = ((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale));
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(scale);
            // Comes after Scale so that the shift is in units, and brings the area's top left
            // corner to the origin.
            canvas.Translate(-area.Left, -area.Top);
            Draw(canvas, letters, style, reach, drop);
        }
        var size = new Vector2(width, height) / scale;
        return new Picture(
            size, size / 2, default, new Engine.Rect(0, 0, size.X, size.Y),
            new Bitmap(width, height, bitmap.GetPixelSpan().ToArray()));
    }

    public void Dispose() => _font.Dispose();

    private static void Draw(SKCanvas canvas, SKPath letters, FontStyle style, float reach, float drop)
    {
        var outline = new SKColorF(style.OutlineColor.R, style.OutlineColor.G, style.OutlineColor.B);
        using var around = new SKPaint
        {
            IsAntialias = true,
            ColorF = outline,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 2 * reach,
            StrokeJoin = SKStrokeJoin.Round,
        };
        // The outline is painted twice, first lowered by the drop and then in place. Moving back
        // in between keeps the face aligned with the upper one.
        canvas.Translate(0, drop);
        canvas.DrawPath(letters, around);
        canvas.Translate(0, -drop);
        canvas.DrawPath(letters, around);

        var bounds = letters.TightBounds;
        using var fill = new SKPaint { IsAntialias = true };
        fill.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, bounds.Top), new SKPoint(0, bounds.Bottom), [style.Face.Top, style.Face.Bottom],
            SKShaderTileMode.Clamp);
        canvas.DrawPath(letters, fill);

        // The clip keeps the gleam inside the letters. It stays in force on this canvas, so
        // anything painted later would be cut to the letters as well.
        canvas.ClipPath(letters, antialias: true);
        using var gleam = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(90) };
        // The oval is centred on the top edge, so only its lower half can show: it reaches 42%
        // down the word in the middle and about 29% at the sides.
        canvas.DrawOval(bounds.MidX, bounds.Top, bounds.Width * 0.7f, bounds.Height * 0.42f, gleam);
    }

    private SKPath Letters(string text)
    {
        using var word = new SKPathBuilder();
        var pen = 0f;
        for (var i = 0; i < text.Length; i++)
        {
            var glyph = _font.GetGlyph(text[i]);
            var advance = _font.GetGlyphWidths([glyph])[0] + LetterGap;
            using var letter = _font.GetGlyphPath(glyph);
            if (letter is { IsEmpty: false })
            {
                // Y points down here: letters at even positions sink by 4 and lean left, those at
                // odd positions rise by 4 and lean right. The turn comes before the shift to the
                // pen, as its pivot is measured from the letter's own origin.
                var side = i % 2 == 0 ? 1 : -1;
                letter.Transform(SKMatrix.CreateRotationDegrees(-side * Tilt, advance / 2, -Size / 3));
                letter.Transform(SKMatrix.CreateTranslation(pen, side * Hop));
                word.AddPath(letter);
            }
            // Advances for characters without a path too, so a space leaves its gap and still
            // counts in the alternation.
            pen += advance;
        }
        return word.Detach();
    }
}
