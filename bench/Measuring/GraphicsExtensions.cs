using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Tolvan.Bench;

internal static class GraphicsExtensions
{
    private static readonly Color[] Pixel = new Color[1];

    /// <summary>As showing a picture does. Off the screen, the driver would heap up the work of many frames.</summary>
    public static void Finish(this GraphicsDevice device) =>
        device.GetBackBufferData(new Rectangle(0, 0, 1, 1), Pixel, 0, 1);
}
