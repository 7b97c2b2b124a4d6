using SkiaSharp;
using Svg.Skia;
using Tolvan.Content.Pictures;

namespace Tolvan.Content.Icons;

/// <summary>Paints the program's icon in any size, as PNG.</summary>
internal sealed class IconPainter(string contentFolder, Report report)
{
    private const string Atlas = "atlas/icon/program";

    /// <summary>The largest size in which only the plain drawing can be made out.</summary>
    private const int Small = 32;

    private readonly SvgFile? _full = Read(contentFolder, "tolvan", report);
    private readonly SvgFile? _plain = Read(contentFolder, "tolvan-plain", report);

    /// <param name="margin">What stays clear on each side, as a part of the size.</param>
    public byte[] Paint(int size, float margin = 0)
    {
        var drawing = (size > Small ? _full : _plain)!;
        using var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        using var svg = new SKSvg();
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(margin * size, margin * size);
        canvas.Scale((1 - 2 * margin) * size / drawing.Size.X);
        canvas.DrawPicture(svg.FromSvg(drawing.Text));
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    private static SvgFile? Read(string contentFolder, string name, Report report)
    {
        var list = PictureList.Read(contentFolder, Atlas, report);
        var entry = list.Entries.Single(entry => entry.Name == name);
        return SvgFile.Read(entry.File, () => new PictureSource(contentFolder, list).Read(entry), report);
    }
}
