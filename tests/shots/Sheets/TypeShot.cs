/*
 * Build makes its own canvas, lays a sheet of paper on it and writes one row for each font in the
 * font bundle. A row holds three samples at sizes 20, 26 and 44, made by Write.
 */
namespace Tolvan.Shots;

/// <summary>Every text style at the sizes it is used in, on paper and over the meadow.</summary>
public sealed class TypeShot : Shot
{
    public override void Build()
    {
        var bundle = Host.Bundles.Load(Path.Combine(Host.Setup.Folders.Data, "font"))!;
        var root = new SceneObject("Canvas");
        root.Add<Canvas>();
        root.Add<CanvasScaler>();
        // Comes before the labels, so that they lie over the paper.
        Fill(root, new Color(1, 0.953f, 0.855f));
        var y = 620f;
        foreach (var font in bundle.All<Font>())
        {
            Write(root, font, 20, -350, y, $"{font.Name} {font.Alias} 1,234");
            Write(root, font, 26, 20, y, "Toby? 50%");
            Write(root, font, 44, 178, y, "AVs 7/9");
            y -= 42;
        }
    }

    private static void Fill(SceneObject root, Color color)
    {
        // A single opaque white pixel is enough: it is stretched to the image's size and tinted by
        // its colour.
        var white = new TexturePage("white", 1, 1, () => [255, 255, 255, 255]);
        var image = new SceneObject("paper", root).Add<Image>();
        image.Sprite = new Sprite("white", white)
        {
            Size = Vector2.One, Content = new Rect(0, 0, 1, 1), Uv = new Rect(0, 0, 1, 1),
        };
        image.Color = color;
        image.Rect.SizeDelta = new Vector2(1400, 1400);
    }

    private static void Write(SceneObject root, Font font, float size, float x, float y, string text)
    {
        var label = new SceneObject(text, root).Add<Label>();
        label.Font = font;
        label.FontSize = size;
        label.Text = text;
        label.Alignment = Alignment.Left;
        // With the pivot at the left middle, x is where the text begins and the three sizes share
        // one middle line.
        label.Rect.Pivot = new Vector2(0, 0.5f);
        label.Rect.AnchoredPosition = new Vector2(x, y);
    }
}
