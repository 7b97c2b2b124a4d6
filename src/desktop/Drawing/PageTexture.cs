using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Brings a page to the graphics card, with smaller copies that keep it calm when the camera is far away.</summary>
internal static class PageTexture
{
    public static Texture2D Upload(GraphicsDevice device, TexturePage page)
    {
        var pixels = page.ReadPixels();
        var (width, height) = (page.Width, page.Height);
        var texture = new Texture2D(device, width, height, page.Levels > 1, SurfaceFormat.Color);
        texture.SetData(0, null, pixels, 0, 4 * width * height);
        for (var level = 1; level < texture.LevelCount; level++)
        {
            pixels = Halve(pixels, width, height);
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            texture.SetData(level, null, pixels, 0, 4 * width * height);
        }

        return texture;
    }

    private static byte[] Halve(byte[] from, int width, int height)
    {
        var (smallWidth, smallHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var result = new byte[4 * smallWidth * smallHeight];
        var right = width > 1 ? 4 : 0;
        var down = height > 1 ? 4 * width : 0;
        for (var y = 0; y < smallHeight; y++)
        {
            var source = 4 * width * Math.Min(2 * y, height - 1);
            var target = 4 * smallWidth * y;
            for (var x = 0; x < smallWidth; x++, source += 8, target += 4)
            for (var i = 0; i < 4; i++)
            {
                var at = source + i;
                result[target + i] = (byte)((from[at] + from[at + right] + from[at + down] + from[at + right + down] + 2) / 4);
            }
        }

        return result;
    }
}
