/*
 * Paints one sprite in a small headless window and compares a single pixel with the colour
 * expected of the material's shading and tint. The scene is built anew for each case.
 */
namespace Tolvan.Desktop.Tests;

public class ShadingTests
{
    /// <summary>A meadow above, water below.</summary>
    private static readonly TexturePage Land = new("land", 1, 2, () => [191, 231, 101, 255, 55, 174, 207, 255]);

    /// <summary>
    /// Plain multiplies texel by tint, so a green of 231 at 0.5 gives 116, and an alpha of 0.5
    /// halves the result. Gray first makes one weighted brightness of the texel, 204 here where the
    /// mean would be 174, then tints it. Flat takes the tint alone: 0.2 of 255 is 51.
    /// </summary>
    [PaintingTheory]
    [InlineData(Shading.Plain, 1, 1, 1, 1, 191, 231, 101)]
    [InlineData(Shading.Plain, 1, 0.5f, 0, 1, 191, 116, 0)]
    [InlineData(Shading.Plain, 1, 1, 1, 0.5f, 96, 116, 51)]
    [InlineData(Shading.Gray, 1, 1, 0.5f, 1, 204, 204, 102)]
    [InlineData(Shading.Flat, 0.2f, 0.4f, 0.6f, 1, 51, 102, 153)]
    [InlineData(Shading.Shift, 0.5f, 0.5f, 0.5f, 1, 191, 231, 101)]
    [InlineData(Shading.Shift, 0.5f, 0.137f, 0.294f, 1, 179, 170, 205)]
    [InlineData(Shading.Shift, 0.5f, 0, 0.176f, 1, 120, 107, 162)]
    [InlineData(Shading.Shift, 0.911f, 0.231f, 0.204f, 1, 183, 171, 224)]
    public void EachMaterialGivesItsColours(
        Shading shading, float r, float g, float b, float a, int red, int green, int blue)
    {
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        var renderer = new SceneObject("land") { LocalScale = new Vector3(10) }.Add<SpriteRenderer>();
        renderer.Sprite = new Sprite("land", Land)
        {
            Size = new Vector2(100),
            Anchor = new Vector2(50),
            Content = new Rect(0, 0, 100, 100),
            Uv = new Rect(0, 0, 1, 1),
        };
        renderer.Material = new Material("any", shading);
        renderer.Color = new Color(r, g, b, a);
        var pixel = Painting.Paint()[36, 20];
        Assert.True(
            Math.Abs(pixel[0] - red) <= 3 && Math.Abs(pixel[1] - green) <= 3 && Math.Abs(pixel[2] - blue) <= 3,
            $"{string.Join(' ', pixel)} in place of {red} {green} {blue}");
    }
}
