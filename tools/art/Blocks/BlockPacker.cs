/*
 * PackPage packs a page level by level, halving the pixels in between, and then writes the levels
 * interleaved in strips. Each level is cut into blocks of 4 by 4 pixels, whose rows are packed in
 * parallel. In a block AlphaPacker goes first, because the colours are fitted to the alphas it
 * leaves.
 */
using System.Numerics;
using Tolvan.Engine;

namespace Tolvan.Content.Blocks;

/// <summary>Makes the blocks of a page, which take a quarter of its bytes.</summary>
internal static class BlockPacker
{
    /// <summary>The sides of a page are whole blocks in every level.</summary>
    public static int SideStep(int levels) => PixelBlocks.Side << levels - 1;

    /// <param name="pixels">RGBA, alpha premultiplied.</param>
    /// <returns>As <see cref="PageFormat.Blocks"/> tells.</returns>
    public static byte[] PackPage(byte[] pixels, int width, int height, int levels)
    {
        var packed = new List<byte[]>();
        for (var level = 0; level < levels; level++)
        {
            packed.Add(Pack(pixels, width >> level, height >> level));
            pixels = Halve(pixels, width >> level, height >> level);
        }

        var page = new MemoryStream();
        // Each strip holds its rows of all levels, largest first. A block byte stands for one
        // pixel, so offsets are counted in pixels: 64 rows at width 256 give 16384 bytes in level
        // 0 and 32 * 128 = 4096 in level 1.
        for (var top = 0; top < height; top += TexturePage.StripRows)
            for (var level = 0; level < levels; level++)
            {
                var rows = Math.Min(TexturePage.StripRows, height - top);
                page.Write(packed[level], (top >> level) * (width >> level), (rows >> level) * (width >> level));
            }

        return page.ToArray();
    }

    private static byte[] Pack(byte[] pixels, int width, int height)
    {
        var blocks = new byte[width * height];
        // Both the pixels and the bytes in a row of blocks.
        var rowLength = width * PixelBlocks.Side;
        // Each row writes only its own part of the array, so no lock is needed.
        Parallel.For(0, height / PixelBlocks.Side, row =>
        {
            for (var start = 0; start < rowLength; start += PixelBlocks.Length)
                Pack(
                    pixels.AsSpan(4 * (row * rowLength + start / PixelBlocks.Side)), width,
                    blocks.AsSpan(row * rowLength + start, PixelBlocks.Length));
        });
        return blocks;
    }

    private static void Pack(ReadOnlySpan<byte> pixels, int width, Span<byte> block)
    {
        Span<byte> alphas = stackalloc byte[PixelBlocks.Side * PixelBlocks.Side];
        Span<Vector3> colors = stackalloc Vector3[alphas.Length];
        for (var i = 0; i < alphas.Length; i++)
        {
            var pixel = pixels.Slice(4 * (i / PixelBlocks.Side * width + i % PixelBlocks.Side), 4);
            alphas[i] = pixel[3];
            // Takes the alpha out again: 100 at alpha 200 is 0.5. Max keeps clear pixels from
            // dividing by zero.
            colors[i] = new Vector3(pixel[0], pixel[1], pixel[2]) / Math.Max(1f, pixel[3]);
        }

        AlphaPacker.Pack(alphas, block);
        for (var i = 0; i < alphas.Length; i++)
            colors[i] *= alphas[i]; // what they have become: else soft edges would be too bright or too dark
        ColorPacker.Pack(colors, block[(PixelBlocks.Length / 2)..]);
    }

    private static byte[] Halve(byte[] pixels, int width, int height)
    {
        // A quarter of the pixels at four bytes each is again width * height.
        var half = new byte[width * height];
        for (var i = 0; i < half.Length; i++)
        {
            var (y, x) = (i / (2 * width), i % (2 * width) / 4);
            // One step here is two pixels of the source, eight bytes, and two rows; the last term
            // picks the channel.
            var upper = 8 * (y * width + x) + i % 4;
            var lower = upper + 4 * width;
            // Adding 2 rounds to the nearest instead of down.
            half[i] = (byte)((pixels[upper] + pixels[upper + 4] + pixels[lower] + pixels[lower + 4] + 2) / 4);
        }

        return half;
    }
}
