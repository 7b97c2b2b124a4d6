/*
 * Keeps one bit for each cell of 4 x 4 pixels, so that asking whether a spot is painted needs no
 * pixels. The constructor reads the page's stream once, strip by strip, and judges a cell by the
 * alpha of one pixel near its middle. TexturePage runs it on another thread and keeps the result.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Collections;

namespace Tolvan.Engine;

/// <summary>Where a page is painted, a bit for each few pixels; everywhere if it can't be read.</summary>
internal sealed class Silhouette
{
    private const int Cell = PixelBlocks.Side;
    /// <summary>
    /// The least alpha, of 255, that counts as painted.
    /// </summary>
    private const byte Solid = 100;

    private readonly int _columns;
    private readonly int _rows;
    private readonly BitArray _isPainted;

    public Silhouette(TexturePage page)
    {
        (_columns, _rows) = (Math.Max(page.Width / Cell, 1), Math.Max(page.Height / Cell, 1));
        _isPainted = new BitArray(_columns * _rows);
        try
        {
            Read(page);
        }
        catch (Exception exception)
        {
            // A destroyed page may well fail to read, so that isn't logged. Either way, bits set
            // so far give way to all painted.
            if (!page.IsDestroyed)
                Log.Exception(exception);
            _isPainted.SetAll(true);
        }
    }

    /// <param name="place">Parts of the page's size, from the upper left corner.</param>
    public bool Contains(Vector2 place) => _isPainted[(int)(place.Y * _rows) * _columns + (int)(place.X * _columns)];

    private void Read(TexturePage page)
    {
        using var pixels = page.OpenPixels();
        var strip = ArrayPool<byte>.Shared.Rent(page.StripLength(TexturePage.StripRows));
        for (var row = 0; row < _rows; row++)
        {
            // The row within the strip. A strip has 12 rows of cells, so row 12 gives 0 and
            // fetches the next. A page 100 high is read as 48, 48 and 4 rows.
            var y = row * Cell % TexturePage.StripRows;
            if (y == 0)
                pixels.ReadExactly(
                    strip, 0, page.StripLength(Math.Min(TexturePage.StripRows, page.Height - row * Cell)));
            for (var column = 0; column < _columns; column++)
                _isPainted[row * _columns + column] =
                    ReadAlpha(page, strip, Middle(column * Cell, page.Width), Middle(y, page.Height)) >= Solid;
        }

        ArrayPool<byte>.Shared.Return(strip);
    }

    /// <summary>
    /// A cell from 4 samples pixel 6; the limit matters for pages smaller than a cell.
    /// </summary>
    private static int Middle(int start, int length) => Math.Min(start + Cell / 2, length - 1);

    private static byte ReadAlpha(TexturePage page, ReadOnlySpan<byte> strip, int x, int y)
    {
        // The last byte of the pixel: alpha in RGBA, the only byte in a mask.
        if (page.Format != PageFormat.Blocks)
            return strip[page.BytesPerPixel * (y * page.Width + x + 1) - 1];
        var block = strip.Slice(PixelBlocks.Length * (y / Cell * (page.Width / Cell) + x / Cell), PixelBlocks.Length);
        Span<byte> alphas = stackalloc byte[8];
        PixelBlocks.MixAlphas(block[0], block[1], alphas);
        // Skips the two end alphas; three bits per pixel follow. Pixel (1, 1) of a block is number
        // 5, so its bits start at 15.
        var bits = BinaryPrimitives.ReadUInt64LittleEndian(block) >> 16;
        return alphas[(int)(bits >> 3 * (y % Cell * Cell + x % Cell) & 7)];
    }
}
