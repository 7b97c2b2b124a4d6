namespace Tolvan.Desktop.Tests;

public class PageTests
{
    [PaintingFact]
    public void A_page_that_cannot_be_read_leaves_a_gap_and_nothing_else()
    {
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        Show(new TexturePage("green", 1, 1, () => [0, 255, 0, 255]));
        Show(new TexturePage(
            "damaged", 1, 1, byte[] () => throw new InvalidDataException("The bundle ends too early.")));
        Assert.Equal([0, 255, 0], Painting.Paint()[36, 64]);
    }

    [PaintingFact]
    public void A_mask_is_white_and_lets_the_ground_through()
    {
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        Show(new TexturePage("green", 1, 1, () => [0, 255, 0, 255]));
        Show(new TexturePage("mask", 3, 2, () => [100, 100, 100, 100, 100, 100]) { IsMask = true });
        Assert.Equal([100, 255, 100], Painting.Paint()[36, 64]);
    }

    [PaintingTheory]
    [InlineData(1, 0)]
    [InlineData(3, 0)]
    [InlineData(3, 3)]
    [InlineData(3, 200)]
    public void Every_row_of_a_tall_page_arrives_however_far_it_was_fetched_ahead(int levels, int framesAhead)
    {
        const int Height = 1300;
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        byte[] Ramp() =>
            [.. Enumerable.Range(0, 8 * Height).SelectMany(i => (byte[])[(byte)(i / 8 * 256 / Height), 0, 255, 255])];
        var page = new TexturePage("ramp", 8, Height, Ramp) { Levels = levels };
        Show(new TexturePage("ground", 1, 1, () => [0, 255, 0, 255]));
        Painting.Expect(page);
        for (var frame = 0; frame < framesAhead; frame++, Thread.Sleep(1))
            Painting.Paint();
        Assert.True(framesAhead < 200 || page.DeviceTexture is not null);

        Show(page);
        var painting = Painting.Paint();
        var reds = Enumerable.Range(0, 128).Select(y => painting[36, y]).Where(pixel => pixel[2] == 255)
            .Select(pixel => pixel[0]).ToList();
        Assert.True(reds.Count > 10, $"{reds.Count} rows");
        Assert.All(reds.Index(), row => Assert.InRange(row.Item - (row.Index + 0.5f) * 256 / reds.Count, -12, 12));
    }

    [PaintingFact]
    public void Without_room_the_page_unseen_for_longest_goes_and_comes_back_when_drawn_or_expected()
    {
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        TexturePage[] pages = [Plain(10), Plain(20), Plain(30)];
        var room = Painting.SetPageRoom(2 * pages[0].FullBytes);
        try
        {
            Assert.Equal(["10", "10 20", "20 30", "20 30", "10 20"], ((int[])[0, 1, 2, 1, 0]).Select(Draw));

            Painting.Expect(pages[1]); // it would keep its room, were it still expected
            Painting.Expect(pages[2]);
            Assert.Equal("10 20", Draw(0));
            for (var frame = 0; frame < 200; frame++, Thread.Sleep(1))
                Draw(0);
            Assert.Equal("10 30", Draw(0));
        }
        finally
        {
            Painting.SetPageRoom(room);
        }

        static TexturePage Plain(byte red) => new($"{red}", 1, 1, () => [red, 0, 0, 255]);

        string Draw(int index)
        {
            Show(pages[index]);
            Assert.Equal(pages[index].Name, $"{Painting.Paint()[36, 64][0]}");
            Host.Scene.Top.Last().Destroy();
            Host.Step(0.01f);
            return string.Join(' ', pages.Where(page => page.DeviceTexture is not null).Select(page => page.Name));
        }
    }

    private static void Show(TexturePage page) =>
        new SceneObject(page.Name).Add<SpriteRenderer>().Sprite = new Sprite(page.Name, page)
        {
            Size = new Vector2(1000),
            Anchor = new Vector2(500),
            Content = new Rect(0, 0, 1000, 1000),
            Uv = new Rect(0, 0, 1, 1),
        };
}
