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
            pixels = TexturePage.Halve(pixels, width, height);
            (width, height) = (width / 2, height / 2);
            texture.SetData(level, null, pixels, 0, 4 * width * height);
        }

        return texture;
    }
}
