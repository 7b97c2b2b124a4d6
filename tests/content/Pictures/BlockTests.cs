/*
 * Packs painted pictures into blocks and holds the result against the pixels they came from. One
 * test reads a whole page back through TexturePage and limits the visible error; the other cuts
 * the packed bytes at the length TexturePage gives for a strip and looks at the colours on either
 * side. Both build their input with Paint, which returns premultiplied bytes.
 */
using Tolvan.Content.Blocks;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

public class BlockTests
{
    private const int Width = 64;
    private const int Height = 80;
    private const int Levels = 3;

    /// <summary>Red, green, blue and alpha by x and y, the colour not yet multiplied.</summary>
    public static TheoryData<string, Func<int, int, int[]>, double> Pictures => new()
    {
        { "nothing", static (_, _) => [0, 0, 0, 0], 0 },
        { "one colour", static (_, _) => [201, 123, 46, 255], 1 },
        { "a slow ramp", static (x, y) => [100 + x, 200 - x / 2, y, 255], 1.5 },
        { "outlines", static (x, y) => (x + y) % 20 < 3 ? [60, 30, 90, 255] : [200 + x / 2, 150, 90 + y, 255], 2 },
        { "a soft glow", static (x, y) => [255, 230, 120, Math.Max(0, 255 - 5 * Math.Max(x, y))], 2 },
    };

    [Theory]
    [MemberData(nameof(Pictures))]
    public void PackedPicturesLookTheSameOnLightAndDark(string name, Func<int, int, int[]> paint, double limit)
    {
        var pixels = Paint(paint);
        var page = new TexturePage(name, Width, Height, () => BlockPacker.PackPage(pixels, Width, Height, Levels))
        {
            Levels = Levels,
            Format = PageFormat.Blocks,
        };

        var unpacked = page.ReadPixels();

        foreach (var ground in new[] { 0, 255 })
        {
            // The colour is already multiplied by alpha, so only the uncovered part of the ground
            // is added: 64 with alpha 128 on white is 64 + 127 = 191. On black a wrong alpha would
            // stay unseen, hence both grounds.
            double Shown(byte[] of, int i) => of[i] + (255 - of[i / 4 * 4 + 3]) * ground / 255.0;
            var faults = Enumerable.Range(0, pixels.Length).Where(static i => i % 4 < 3)
                .Select(i => Math.Pow(Shown(unpacked, i) - Shown(pixels, i), 2));
            Assert.InRange(Math.Sqrt(faults.Average()), 0, limit);
        }
    }

    [Fact]
    public void EachStripBringsItsSmallerLevels()
    {
        // Red and blue meet just where the strips do, so a smaller level stored with the wrong
        // strip shows up as the wrong colour.
        var pixels = Paint(static (_, y) => y < TexturePage.StripRows ? [255, 0, 0, 255] : [0, 0, 255, 255]);
        var blocks = BlockPacker.PackPage(pixels, Width, Height, Levels);
        var page = new TexturePage("page", Width, Height, () => blocks) { Levels = Levels, Format = PageFormat.Blocks };
        var first = page.StripLength(TexturePage.StripRows);
        Assert.Equal(blocks.Length, first + page.StripLength(Height - TexturePage.StripRows));
        AssertAll([255, 0, 0, 255], blocks[..first]);
        AssertAll([0, 0, 255, 255], blocks[first..]);

        static void AssertAll(byte[] color, byte[] strip)
        {
            // Unpacking at the width of one block stacks the blocks in a column, so blocks of
            // different levels can be checked without knowing their places.
            var pixels = new byte[4 * strip.Length];
            PixelBlocks.Unpack(strip, PixelBlocks.Side, pixels);
            Assert.All(pixels.Chunk(4), pixel => Assert.Equal(color, pixel));
        }
    }

    /// <summary>
    /// Colour is multiplied by alpha in whole numbers, rounding down: green 230 at alpha 205
    /// becomes 184.
    /// </summary>
    private static byte[] Paint(Func<int, int, int[]> paint) =>
    [
        .. Enumerable.Range(0, Width * Height).Select(i => paint(i % Width, i / Width))
            .SelectMany(static color => color.Select((part, i) => (byte)(i < 3 ? part * color[3] / 255 : part))),
    ];
}
