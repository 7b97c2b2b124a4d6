/*
 * Cuts a sprite out of its texture page, shrinks it by a whole factor, centres it on a transparent
 * square and hands that to SDL as the window's icon.
 */
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>A picture of the game as a square icon with straight alpha.</summary>
internal static class WindowIcon
{
    private const uint Rgba = 0x16762004;

    private const int Largest = 128;

    /// <summary>
    /// Windows and a Mac's Tolvan.app show the program's own icon, of which each size is drawn for itself.
    /// </summary>
    public static bool IsWanted { get; } =
        !OperatingSystem.IsWindows() && !AppContext.BaseDirectory.Contains(".app/", StringComparison.Ordinal);

    public static unsafe void Set(nint window, Sprite sprite)
    {
        var (page, uv) = (sprite.Page, sprite.Uv);
        var (left, top) = ((int)(uv.X * page.Width), (int)(uv.Y * page.Height));
        var (width, height) = ((int)(uv.Width * page.Width), (int)(uv.Height * page.Height));
        // Rounded up, so that the longer side fits: 300 pixels give a step of 3 and a side of 100.
        var step = (Math.Max(width, height) + Largest - 1) / Largest;
        (width, height) = (width / step, height / step);
        var side = Math.Max(width, height);
        var source = page.ReadPixels();
        var icon = new byte[4 * side * side];
        Span<int> sum = stackalloc int[4];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                sum.Clear();
                // Walks the bytes of one block of step by step pixels: i / 4 / step is the row in
                // it, i % (4 * step) the byte in that row.
                for (var i = 0; i < 4 * step * step; i++)
                    sum[i % 4] += source[
                        4 * ((top + y * step + i / 4 / step) * page.Width + left + x * step) + i % (4 * step)];
                var to = icon.AsSpan(4 * ((y + (side - height) / 2) * side + x + (side - width) / 2), 4);
                // The sums are of premultiplied colour, so dividing by the alpha gives it
                // straight. Two opaque red pixels of four sum to 510 and 510: red 255, alpha 127.
                // Without alpha the colour stays 0.
                for (var i = 0; i < 3 && sum[3] > 0; i++)
                    to[i] = (byte)Math.Min(255, sum[i] * 255 / sum[3]);
                to[3] = (byte)(sum[3] / step / step);
            }

        fixed (byte* pixels = icon)
        {
            var surface = Sdl.CreateSurface(pixels, side, side, 32, 4 * side, Rgba);
            Sdl.SetWindowIcon(window, surface);
            Sdl.FreeSurface(surface);
        }
    }
}
