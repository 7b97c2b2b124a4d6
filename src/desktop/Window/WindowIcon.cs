using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>A picture of the game as a square icon with straight alpha.</summary>
internal static class WindowIcon
{
    private const uint Rgba = 0x16762004;

    public static unsafe void Set(nint window, Sprite sprite)
    {
        var (page, uv) = (sprite.Page, sprite.Uv);
        var (left, top) = ((int)(uv.X * page.Width), (int)(uv.Y * page.Height));
        var (width, height) = ((int)(uv.Width * page.Width), (int)(uv.Height * page.Height));
        var side = Math.Max(width, height);
        var source = page.ReadPixels();
        var icon = new byte[4 * side * side];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var from = source.AsSpan(4 * ((top + y) * page.Width + left + x), 4);
                var to = icon.AsSpan(4 * ((y + (side - height) / 2) * side + x + (side - width) / 2), 4);
                for (var i = 0; i < 3 && from[3] > 0; i++)
                    to[i] = (byte)Math.Min(255, from[i] * 255 / from[3]);
                to[3] = from[3];
            }

        fixed (byte* pixels = icon)
        {
            var surface = Sdl.CreateSurface(pixels, side, side, 32, 4 * side, Rgba);
            Sdl.SetWindowIcon(window, surface);
            Sdl.FreeSurface(surface);
        }
    }
}
