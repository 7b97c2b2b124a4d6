using Tolvan.Content.Blocks;
using Tolvan.Engine;

namespace Tolvan.Content.Pictures;

/// <summary>One page while pictures are laid out on it.</summary>
internal sealed class Page
{
    /// <summary>Where things of two pages take turns, each turn is a call; but a window waits for its pages.</summary>
    public const int MostWidth = 4096;

    private const int MostHeight = 2048;

    private readonly List<(Bitmap Bitmap, int Left, int Top)> _bitmaps = [];
    private readonly PageRoom _room;
    private readonly int _margin;
    private readonly Lazy<TexturePage> _texture;

    /// <param name="levels">How many sizes it is drawn in, each half of the one before.</param>
    public Page(string name, int levels, PageFormat format, int width)
    {
        _room = new PageRoom(width, MostHeight);
        _margin = 1 << levels - 1;
        var (step, paint) = format == PageFormat.Blocks
            ? (BlockPacker.SideStep(levels), (Func<byte[]>)PaintBlocks)
            : (1, Paint);
        _texture = new(() => new TexturePage(
            name, RoundUp(_room.UsedWidth, step), RoundUp(_room.UsedHeight, step), paint)
        {
            Levels = levels,
            Format = format,
        });
    }

    /// <summary>Only when all pictures are placed: the page is as large as they need.</summary>
    public TexturePage Texture => _texture.Value;

    public double Fullness => _room.Fullness;

    public Spot? Place(Bitmap bitmap)
    {
        var (width, height) = (bitmap.Width + 2 * _margin, bitmap.Height + 2 * _margin);
        if (_room.Place(RoundUp(width, _margin), RoundUp(height, _margin)) is not var (x, y))
            return null;
        _bitmaps.Add((bitmap, x + _margin, y + _margin));
        return new Spot(this, x + _margin, y + _margin, bitmap.Width, bitmap.Height);
    }

    private static int RoundUp(int length, int step) => (length + step - 1) / step * step;

    private byte[] PaintBlocks() => BlockPacker.PackPage(Paint(), Texture.Width, Texture.Height, Texture.Levels);

    private byte[] Paint()
    {
        var pixels = new byte[Texture.Width * Texture.Height * 4];
        foreach (var (bitmap, left, top) in _bitmaps)
            for (var y = -_margin; y < bitmap.Height + _margin; y++)
                PaintRow(
                    bitmap.Pixels.AsSpan(Math.Clamp(y, 0, bitmap.Height - 1) * bitmap.Width * 4, bitmap.Width * 4),
                    pixels.AsSpan(((top + y) * Texture.Width + left - _margin) * 4, (bitmap.Width + 2 * _margin) * 4));
        return pixels;
    }

    /// <summary>
    /// The borders are repeated outwards, so that no neighbour shines into a picture drawn small or stretched.
    /// </summary>
    private void PaintRow(ReadOnlySpan<byte> row, Span<byte> target)
    {
        row.CopyTo(target[(_margin * 4)..]);
        for (var x = 0; x < _margin; x++)
        {
            row[..4].CopyTo(target[(x * 4)..]);
            row[^4..].CopyTo(target[(_margin * 4 + row.Length + x * 4)..]);
        }
    }
}
