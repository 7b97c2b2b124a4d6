/*
 * Gives the interface tests a scene with a camera and canvas, and helpers that make boxes, labels
 * and sprites with known sizes. Box is the root of these: Text builds on it, and whatever names no
 * parent goes under the canvas. The page and the font are static and shared by the tests, while
 * camera and canvas are made anew for each.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

/// <summary>A camera, the root canvas, and a font whose letters are all half as wide as high.</summary>
public abstract class UiTest : EngineTest
{
    protected UiTest()
    {
        Rig = new SceneObject("Rig") { LocalPosition = new Vector3(0, 0, -200) };
        Camera = new SceneObject("Camera", Rig).Add<Camera>();
        Canvas = CanvasScaler.CreateRoot();
    }

    protected static TexturePage Page { get; } = new("page", 100, 100, () => new byte[40000]);

    /// <summary>
    /// Must stay below Page: static initialisers run in the order they are written, and MakeFont
    /// puts Page into its glyphs.
    /// </summary>
    protected static Font Font { get; } = MakeFont();

    protected SceneObject Rig { get; }

    protected Camera Camera { get; }

    protected CanvasScaler Canvas { get; }

    protected static Sprite MakeSprite(float width, float height, Slices slices = default) => new("sprite", Page)
    {
        Size = new Vector2(width, height),
        Content = new Rect(0, 0, width, height),
        Uv = new Rect(0, 0, 1, 1),
        Slices = slices,
    };

    protected SceneObject Box(string name, float width, float height, SceneObject? parent = null)
    {
        var item = new SceneObject(name, parent ?? Canvas.Object);
        item.AddRect().SizeDelta = new Vector2(width, height);
        return item;
    }

    protected Label Text(string text, float size = 20, SceneObject? parent = null, float width = 0, float height = 0)
    {
        var label = Box("Text", width, height, parent).Add<Label>();
        label.Font = Font;
        label.FontSize = size;
        label.Text = text;
        return label;
    }

    protected static Geometry Look(Graphic graphic)
    {
        // Fresh on each call, so counts and bounds cover this graphic alone.
        var geometry = new Geometry();
        graphic.Build(geometry);
        return geometry;
    }

    protected static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True((expected - actual).Length() < 0.01f, $"expected {expected}, got {actual}");

    private static Font MakeFont()
    {
        var glyphs = new Dictionary<char, Glyph>();
        for (var letter = ' '; letter <= '~'; letter++)
            glyphs[letter] = new Glyph(
                Page, 10, letter == ' ' ? default : new Rect(0, 0, 10, 14), new Rect(0, 0, 1, 1));
        var face = new FontLayer(glyphs) { IsFace = true };
        // At size 20 the baseline lies 16 below the top of the line, 4 remain beneath it, and the
        // next line starts 24 lower.
        return new Font("font", [new FontCut(20, 16, 4, 24, [face])]);
    }
}
