using SkiaSharp;
using Svg.Skia;
using Tolvan.Engine;

namespace Tolvan.Content.Pictures;

internal static class PicturePainter
{
    /// <summary>Units drawn beyond the viewBox, since leaves and shadows may stick out of it.</summary>
    private const int Overhang = 24;

    /// <summary>The alpha up to which nobody sees the seam of a glow or shadow.</summary>
    private const int Faint = 1;

    /// <param name="scale">Pixels per unit.</param>
    public static Picture Paint(SvgFile file, float scale)
    {
        var width = Math.Max(1, (int)MathF.Round(file.Size.X * scale));
        var height = Math.Max(1, (int)MathF.Round(file.Size.Y * scale));
        var margin = file.Slices.IsEmpty ? (int)(Overhang * scale) : 0;
        var info = new SKImageInfo(width + 2 * margin, height + 2 * margin, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        using (var svg = new SKSvg())
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(margin, margin);
            canvas.Scale(width / file.Size.X, height / file.Size.Y);
            canvas.DrawPicture(svg.FromSvg(file.Text));
        }
        var full = SKRectI.Create(margin, margin, width, height);
        var kept = file.Slices.IsEmpty ? Visible(bitmap.GetPixelSpan(), info, full) : full;
        var (unitX, unitY) = (file.Size.X / width, file.Size.Y / height);
        var content = new Rect(
            (kept.Left - margin) * unitX, (full.Bottom - kept.Bottom) * unitY, kept.Width * unitX, kept.Height * unitY);
        return new Picture(file.Size, file.Anchor, file.Slices, content, Cut(bitmap.GetPixelSpan(), info, kept));
    }

    /// <summary>
    /// What holds any colour, with one clear pixel around it so that its edge stays smooth. A picture that fills its
    /// viewBox into the corners is meant to end there, and to meet others.
    /// </summary>
    private static SKRectI Visible(ReadOnlySpan<byte> pixels, SKImageInfo info, SKRectI full)
    {
        var (left, top, right, bottom) = (info.Width, info.Height, 0, 0);
        for (var y = 0; y < info.Height; y++)
            for (var x = 0; x < info.Width; x++)
                if (pixels[(y * info.Width + x) * 4 + 3] > Faint)
                    (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), y + 1);
        if (right == 0)
            return SKRectI.Create(1, 1);
        var found = new SKRectI(left, top, right, bottom);
        var corners = (Alpha(pixels, info, full.Left, full.Top), Alpha(pixels, info, full.Right - 1, full.Bottom - 1));
        if (corners is (255, 255) || (found == full && corners is (> 0, > 0)))
            return full;
        found.Inflate(1, 1);
        return SKRectI.Intersect(found, info.Rect);
    }

    private static byte Alpha(ReadOnlySpan<byte> pixels, SKImageInfo info, int x, int y) =>
        pixels[(y * info.Width + x) * 4 + 3];

    private static Bitmap Cut(ReadOnlySpan<byte> pixels, SKImageInfo info, SKRectI kept)
    {
        var cut = new byte[kept.Width * kept.Height * 4];
        for (var y = 0; y < kept.Height; y++)
            pixels.Slice(((kept.Top + y) * info.Width + kept.Left) * 4, kept.Width * 4)
                .CopyTo(cut.AsSpan(y * kept.Width * 4));
        return new Bitmap(kept.Width, kept.Height, cut);
    }
}
