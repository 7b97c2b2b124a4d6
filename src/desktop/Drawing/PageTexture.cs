using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Brings a page to the graphics card, with its smaller levels.</summary>
internal static class PageTexture
{
    /// <summary>Reads on all processors, so that a window that shows new pages opens without a hitch.</summary>
    public static void Upload(GraphicsDevice device, List<TexturePage> pages)
    {
        var read = pages.AsParallel().WithMergeOptions(ParallelMergeOptions.NotBuffered);
        foreach (var (page, levels) in read.Select(page => (page, ReadLevels(page))))
        {
            var texture = new Texture2D(device, page.Width, page.Height, page.Levels > 1, SurfaceFormat.Color);
            for (var level = 0; level < page.Levels; level++)
                texture.SetData(level, null, levels[level], 0, levels[level].Length);
            page.DeviceTexture = texture;
        }
    }

    private static byte[][] ReadLevels(TexturePage page)
    {
        var levels = new byte[page.Levels][];
        levels[0] = ReadPixels(page);
        for (var level = 1; level < levels.Length; level++)
            levels[level] = Halve(levels[level - 1], page.Width >> level - 1, page.Height >> level - 1);
        return levels;
    }

    /// <summary>A damaged page leaves gaps in the picture, and the game goes on.</summary>
    private static byte[] ReadPixels(TexturePage page)
    {
        try
        {
            return page.ReadPixels();
        }
        catch (Exception exception)
        {
            Log.Error($"{page.Name} can't be read: {exception.Message}");
            return new byte[4 * page.Width * page.Height];
        }
    }

    /// <summary>Each pixel the mean of four; red with blue and green with alpha are summed up in one number.</summary>
    private static byte[] Halve(byte[] pixels, int width, int height)
    {
        const uint Pair = 0x00FF00FF;
        const uint Half = 0x00020002;
        var half = new byte[4 * (width / 2) * (height / 2)];
        var from = MemoryMarshal.Cast<byte, uint>(pixels);
        var to = MemoryMarshal.Cast<byte, uint>(half.AsSpan());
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

        return half;
    }
}
