namespace Tolvan.Desktop.Tests;

public class PageTests
{
    [PaintingFact]
    public void APageThatCannotBeReadLeavesAGapAndNothingElse()
    {
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        Show(new TexturePage("green", 1, 1, () => [0, 255, 0, 255]));
        Show(new TexturePage(
            "damaged", 1, 1, byte[] () => throw new InvalidDataException("The bundle ends too early.")));
        Assert.Equal([0, 255, 0], Painting.Paint()[36, 64]);
    }

    [PaintingFact]
    public void AMaskIsWhiteAndLetsTheGroundThrough()
    {
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        Show(new TexturePage("green", 1, 1, () => [0, 255, 0, 255]));
        Show(new TexturePage("mask", 3, 2, () => [100, 100, 100, 100, 100, 100]) { Format = PageFormat.Mask });
        Assert.Equal([100, 255, 100], Painting.Paint()[36, 64]);
    }

    [PaintingTheory]
    [InlineData(1, PageFormat.Exact)]
    [InlineData(3, PageFormat.Exact)]
    [InlineData(3, PageFormat.Blocks)]
    public void EveryRowOfATallPageArrives(int levels, PageFormat format)
    {
        const int Width = 16;
        const int Height = 1296;
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        byte RedAt(int row) => (byte)(row * 256 / Height);
        byte[] Exact() =>
            [.. Enumerable.Range(0, Width * Height).SelectMany(i => (byte[])[RedAt(i / Width), 0, 255, 255])];
        Show(new TexturePage("ground", 1, 1, () => [0, 255, 0, 255]));
        var read = format == PageFormat.Blocks ? () => BlocksOf(RedAt, Width, Height, levels) : (Func<byte[]>)Exact;
        Show(new TexturePage("ramp", Width, Height, read) { Levels = levels, Format = format });
        var painting = Painting.Paint();
        var reds = Enumerable.Range(0, 128).Select(y => painting[36, y]).Where(pixel => pixel[2] == 255)
            .Select(pixel => pixel[0]).ToList();
        Assert.True(reds.Count > 10, $"{reds.Count} rows");
        Assert.All(reds.Index(), row => Assert.InRange(row.Item - (row.Index + 0.5f) * 256 / reds.Count, -12, 12));
    }

    [PaintingFact]
    public void WithoutRoomThePageUnseenForLongestGoesAndComesBackWhenDrawn()
    {
        Host.Start(new HostSetup { Window = new HeadlessWindow { Width = 72, Height = 128 } });
        new SceneObject("camera").Add<Camera>();
        TexturePage[] pages = [Plain(10), Plain(20), Plain(30)];
        var room = Painting.SetPageRoom(2 * pages[0].FullBytes);
        try
        {
            Assert.Equal(["10", "10 20", "20 30", "20 30", "10 20"], ((int[])[0, 1, 2, 1, 0]).Select(Draw));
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

    [Fact]
    public async Task ACardThatTakesNoBlocksGetsPixels()
    {
        static byte RedAt(int row) => row < 48 ? (byte)0 : (byte)255;
        var page = new TexturePage("blocks", 16, 64, static () => BlocksOf(RedAt, 16, 64, levels: 3))
        {
            Levels = 3,
            Format = PageFormat.Blocks,
        };
        var strips = PageStrips.Read(page, takesBlocks: false);
        Assert.Equal([0, 0, 255, 255], (await strips.ReadAsync()).Pixels[..4]);
        var last = await strips.ReadAsync();
        Assert.Equal((48, 16), (last.Top, last.Rows));
        Assert.Equal([255, 0, 255, 255], last.Pixels[..4]);
    }

    /// <summary>Blue with some red, the same all over a row.</summary>
    private static byte[] BlocksOf(Func<int, byte> redAt, int width, int height, int levels)
    {
        var blocks = new List<byte>();
        for (var top = 0; top < height; top += TexturePage.StripRows)
            for (var level = 0; level < levels; level++)
                for (var row = top; row < Math.Min(height, top + TexturePage.StripRows); row += 4 << level)
                    for (var column = 0; column < width; column += 4 << level)
                    {
                        var color = BitConverter.GetBytes((ushort)(redAt(row) >> 3 << 11 | 31));
                        blocks.AddRange([255, 255, 0, 0, 0, 0, 0, 0, .. color, .. color, 0, 0, 0, 0]);
                    }

        return [.. blocks];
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
