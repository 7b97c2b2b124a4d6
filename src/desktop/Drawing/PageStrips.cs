using System.Buffers;
using System.Runtime.InteropServices;
using System.Threading.Channels;
using Tolvan.Engine;
using Channel = System.Threading.Channels.Channel;

namespace Tolvan.Desktop;

/// <summary>Unpacks a page on another thread, a few rows at a time: it never lies in memory whole.</summary>
internal static class PageStrips
{
    public const int PagesAtOnce = 4;

    private const int StripsAhead = 3;

    /// <summary>Holds the rows of the widest page with their smaller levels.</summary>
    private const int StripBytes = 1 << 20;

    /// <summary>Keeps all that can be under way: dropped ones would leave holes in the heap that never close.</summary>
    private static readonly ArrayPool<byte> Pool =
        ArrayPool<byte>.Create(StripBytes, PagesAtOnce * (StripsAhead + 1) + 1);

    public static ChannelReader<Strip> Read(TexturePage page, bool takesBlocks)
    {
        var strips = Channel.CreateBounded<Strip>(StripsAhead);
        _ = Task.Run(async () =>
        {
            try
            {
                using var pixels = page.OpenPixels();
                for (var top = 0; top < page.Height; top += TexturePage.StripRows)
                    await strips.Writer.WriteAsync(ReadStrip(page, pixels, top, takesBlocks));
                strips.Writer.Complete();
            }
            catch (Exception exception)
            {
                strips.Writer.Complete(exception);
            }
        });
        return strips.Reader;
    }

    private static Strip ReadStrip(TexturePage page, Stream source, int top, bool takesBlocks)
    {
        var rows = Math.Min(TexturePage.StripRows, page.Height - top);
        var pixels = Pool.Rent(Math.Max(StripBytes, 16 * page.Width * rows / 3));
        source.ReadExactly(pixels, 0, page.StripLength(rows));
        if (page.Format == PageFormat.Blocks)
        {
            if (takesBlocks)
                return new Strip(top, rows, pixels);
            var blocks = pixels.AsSpan()[^(page.Width * rows)..]; // behind all that the pixels take
            pixels.AsSpan(0, blocks.Length).CopyTo(blocks);
            PixelBlocks.Unpack(blocks, page.Width, pixels);
        }

        var larger = pixels.AsSpan();
        for (var level = 0; level < page.Levels - 1; level++)
        {
            var (width, height) = (page.Width >> level, rows >> level);
            var smaller = larger[(4 * width * height)..];
            Halve(larger, smaller, width, height);
            larger = smaller;
        }

        return new Strip(top, rows, pixels);
    }

    /// <summary>Each pixel the mean of four; red with blue and green with alpha are summed up in one number.</summary>
    private static void Halve(Span<byte> pixels, Span<byte> half, int width, int height)
    {
        const uint Pair = 0x00FF00FF;
        const uint Half = 0x00020002;
        var from = MemoryMarshal.Cast<byte, uint>(pixels);
        var to = MemoryMarshal.Cast<byte, uint>(half);
        for (var y = 0; y < height / 2; y++)
        {
            var upper = from.Slice(2 * y * width, width);
            var lower = from.Slice((2 * y + 1) * width, width);
            var row = to.Slice(y * (width / 2), width / 2);
            for (var x = 0; x < row.Length; x++)
            {
                var (a, b, c, d) = (upper[2 * x], upper[2 * x + 1], lower[2 * x], lower[2 * x + 1]);
                var even = (a & Pair) + (b & Pair) + (c & Pair) + (d & Pair) + Half;
                var odd = (a >> 8 & Pair) + (b >> 8 & Pair) + (c >> 8 & Pair) + (d >> 8 & Pair) + Half;
                row[x] = even >> 2 & Pair | (odd >> 2 & Pair) << 8;
            }
        }
    }

    /// <param name="Pixels">Of all levels, one after the other.</param>
    public readonly record struct Strip(int Top, int Rows, byte[] Pixels) : IDisposable
    {
        public void Dispose() => Pool.Return(Pixels);
    }
}
