using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Brings a page to the graphics card, with its smaller levels.</summary>
internal static class PageTexture
{
    public static Texture2D Upload(GraphicsDevice device, TexturePage page)
    {
        var pixels = page.ReadPixels();
        var (width, height) = (page.Width, page.Height);
        var texture = new Texture2D(device, width, height, page.Levels > 1, SurfaceFormat.Color);
        texture.SetData(0, null, pixels, 0, 4 * width * height);
        for (var level = 1; level < page.Levels; level++)
        {
            pixels = Halve(pixels, width, height);
            (width, height) = (width / 2, height / 2);
            texture.SetData(level, null, pixels, 0, 4 * width * height);
        }

        return texture;
    }

    private static byte[] Halve(byte[] from, int width, int height)
    {
        var row = 4 * width;
        var half = new byte[4 * (width / 2) * (height / 2)];
        for (int y = 0, to = 0; y < height / 2; y++)
            for (var at = 2 * y * row; to < 4 * (width / 2) * (y + 1); at += 4)
                for (var channel = 0; channel < 4; channel++, at++, to++)
                    half[to] = (byte)((from[at] + from[at + 4] + from[at + row] + from[at + row + 4] + 2) / 4);
        return half;
    }
}
