using System.Buffers.Binary;

namespace Tolvan.Engine;

/// <summary>Where a sprite is painted, a cell for each few pixels. Its page is read through once, and not kept.</summary>
internal sealed class Silhouette
{
    private const int Cell = PixelBlocks.Side;
    private const byte Solid = 100;

    private readonly bool[,] _isPainted;

    public Silhouette(Sprite sprite)
    {
        var (page, uv) = (sprite.Page, sprite.Uv);
        var (left, top) = ((int)(uv.X * page.Width), (int)(uv.Y * page.Height));
        var (width, height) = ((int)(uv.Width * page.Width), (int)(uv.Height * page.Height));
        _isPainted = new bool[Math.Max(width / Cell, 1), Math.Max(height / Cell, 1)];
        using var pixels = page.OpenPixels();
        var strip = new byte[page.StripLength(TexturePage.StripRows)];
        var row = 0;
        for (var start = 0; row < _isPainted.GetLength(1); start += TexturePage.StripRows)
        {
            var rows = Math.Min(TexturePage.StripRows, page.Height - start);
            pixels.ReadExactly(strip, 0, page.StripLength(rows));
            for (; row < _isPainted.GetLength(1) && Middle(top, row) - start is var y && y < rows; row++)
                for (var column = 0; column < _isPainted.GetLength(0); column++)
                    _isPainted[column, row] = ReadAlpha(page, strip, Middle(left, column), y) >= Solid;
        }
    }

    /// <param name="place">Parts of its size, from the upper left corner.</param>
    public bool Contains(Vector2 place) =>
        place is { X: >= 0 and < 1, Y: >= 0 and < 1 }
        && _isPainted[(int)(place.X * _isPainted.GetLength(0)), (int)(place.Y * _isPainted.GetLength(1))];

    private static int Middle(int start, int cell) => start + Cell * cell + Cell / 2;

    private static byte ReadAlpha(TexturePage page, ReadOnlySpan<byte> strip, int x, int y)
    {
        if (page.Format != PageFormat.Blocks)
            return strip[page.BytesPerPixel * (y * page.Width + x + 1) - 1];
        var block = strip.Slice(PixelBlocks.Length * (y / Cell * (page.Width / Cell) + x / Cell), PixelBlocks.Length);
        Span<byte> alphas = stackalloc byte[8];
        PixelBlocks.MixAlphas(block[0], block[1], alphas);
        var bits = BinaryPrimitives.ReadUInt64LittleEndian(block) >> 16;
        return alphas[(int)(bits >> 3 * (y % Cell * Cell + x % Cell) & 7)];
    }
}
