namespace Tolvan.Desktop.Tests;

public class PageTests
{
    [PaintingFact]
    public void A_page_that_cannot_be_read_leaves_a_gap_and_nothing_else()
    {
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        Show(new TexturePage("green", 1, 1, () => [0, 255, 0, 255]));
        Show(new TexturePage("damaged", 1, 1, () => throw new InvalidDataException("The bundle ends too early.")));
        Assert.Equal([0, 255, 0], Painting.Paint()[36, 64]);
    }

    private static void Show(TexturePage page) => new SceneObject(page.Name).Add<SpriteRenderer>().Sprite = new Sprite(page.Name, page)
    {
        Size = new Vector2(1000),
        Anchor = new Vector2(500),
        Content = new Rect(0, 0, 1000, 1000),
        Uv = new Rect(0, 0, 1, 1),
    };
}
