/*
 * Draws the same ball once for each look, so that only material and colour differ between the
 * pictures. The ball's pixels are computed by Ball and wrapped in a texture page and a sprite,
 * with no atlas needed.
 */
namespace Tolvan.Shots;

/// <summary>The materials side by side: plain, grey, flat, and land asleep from light to deepest, last under fog.</summary>
public sealed class ShadingShot : Shot
{
    public override void Build()
    {
        var page = new TexturePage("ball", 64, 64, Ball);
        var ball = new Sprite("ball", page)
        {
            Size = new Vector2(96),
            Anchor = new Vector2(48),
            Content = new Rect(0, 0, 96, 96),
            Uv = new Rect(0, 0, 1, 1),
        };
        // One material serves all the shifted looks; the renderer's colour alone tells them apart.
        var shift = new Material("shift", Shading.Shift);
        (Material? Material, Color Color)[] looks =
        [
            (null, Color.White),
            (new Material("gray", Shading.Gray), Color.White),
            (new Material("flat", Shading.Flat), new Color(0.37f, 0.34f, 0.54f, 0.6f)),
            (shift, new Color(0.5f, 0.5f, 0.5f)),
            (shift, new Color(0.5f, 0.137f, 0.294f)),
            (shift, new Color(0.5f, 0.039f, 0.255f)),
            (shift, new Color(0.5f, 0, 0.216f)),
            (shift, new Color(0.5f, 0, 0.176f)),
            (shift, new Color(0.5f, 0, 0.137f)),
            (shift, new Color(0.911f, 0.231f, 0.204f)),
        ];
        for (var i = 0; i < looks.Length; i++)
        {
            // Three to a row, 1.1 apart; the tenth stands alone in the fourth row at y -1.3.
            var item = new SceneObject("ball") { LocalPosition = new Vector3(-1.1f + i % 3 * 1.1f, 2 - i / 3 * 1.1f, 0) };
            var renderer = item.Add<SpriteRenderer>();
            renderer.Sprite = ball;
            renderer.Material = looks[i].Material;
            renderer.Color = looks[i].Color;
        }
    }

    /// <summary>
    /// Writes four bytes a pixel, the last being alpha, with the colours already multiplied by it.
    /// </summary>
    private static byte[] Ball()
    {
        var pixels = new byte[4 * 64 * 64];
        for (var i = 0; i < 64 * 64; i++)
        {
            // The middle of 64 pixels lies between 31 and 32, hence 31.5.
            var (x, y) = (i % 64 - 31.5f, i / 64 - 31.5f);
            // Full up to 30 pixels from the middle and zero from 31 on, which leaves a soft rim
            // one pixel wide.
            var alpha = Math.Clamp(31 - MathF.Sqrt(x * x + y * y), 0, 1);
            // Inside the ball y stays within about 31 of zero, so this runs from about 68 to 192
            // and fits a byte.
            pixels[4 * i] = (byte)((130 - 2 * y) * alpha);
            pixels[4 * i + 1] = (byte)((200 - x) * alpha);
            pixels[4 * i + 2] = (byte)(80 * alpha);
            pixels[4 * i + 3] = (byte)(255 * alpha);
        }

        return pixels;
    }
}
