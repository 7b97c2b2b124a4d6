/*
 * Compiles small SVG files into atlases and checks the sprites, their places on the pages and the
 * messages. Tests write pictures and a pictures.txt into the fixture; Build compiles atlas/main,
 * insists on a clean report and returns the bundle, while tests of faults call the compiler
 * themselves to keep the report. PixelAt then reads colours back from a page. Sizes and Content
 * are in units of the drawing, whereas Uv times the page's size gives pixels, and several tests
 * rest on that difference.
 */
using System.Numerics;
using Tolvan.Content.Pictures;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

public sealed class AtlasTests : IDisposable
{
    private readonly ContentFixture _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void ASpriteKeepsSizeAndAnchorOfItsViewBoxAndStoresWhatIsVisible()
    {
        // The origin lies 20 from the left and 60 from the top of a box 80 high. The expected
        // anchor of 20, 20 is thus measured from the left and the bottom.
        _content.With("atlas/main/flag.svg", Svg("-20 -60 60 80", """<path fill="#f00" d="M-10-40H10V0H-10z"/>"""));
        var sprite = Build().Find<Sprite>("flag")!;
        Assert.Equal((new Vector2(60, 80), new Vector2(20, 20)), (sprite.Size, sprite.Anchor));
        // One clear pixel, two thirds of a unit, surrounds the path.
        AssertClose(new Rect(10 - 2 / 3f, 20 - 2 / 3f, 20 + 4 / 3f, 40 + 4 / 3f), sprite.Content);
        Assert.Equal([0, 0, 0, 0], PixelAt(sprite, 0, 0));
        Assert.Equal([255, 0, 0, 255], PixelAt(sprite, .5f, .5f));
    }

    [Fact]
    public void PicturesThatMeetOthersKeepTheirEdgesInEveryLevel()
    {
        // Svg pastes its first argument unescaped, so the quote within the text for bar.svg closes
        // viewBox and opens data-slice as a second attribute.
        _content
            .With("atlas/main/sea.svg", Svg("0 0 40 40", """<path fill="#00f" d="M0 0H40V40H0z"/>"""))
            .With(
                "atlas/main/bar.svg",
                Svg("0 0 40 20\" data-slice=\"8 0 8 0", """<rect x="4" width="32" height="20" fill="#0f0"/>"""))
            .With("atlas/main/dot.svg", Svg("0 0 10 10", """<circle cx="5" cy="5" r="4" fill="#f00"/>"""));
        var bundle = Build();
        var sea = bundle.Find<Sprite>("sea")!;
        Assert.Equal(new Rect(0, 0, 40, 40), sea.Content);
        // Minus binds tighter than the shift, so this is 1 << (Levels - 1): the pixels of the full
        // page that one pixel of the smallest level spans, 8 for four levels. The division makes
        // it a share of the sprite's width.
        var margin = (1 << sea.Page.Levels - 1) / (sea.Uv.Width * sea.Page.Width);
        // These points lie outside the sprite by that margin and must still be blue, or its edge
        // would mix with a neighbour's in the smaller levels.
        foreach (var (x, y) in new[] { (-margin, -margin), (.999f + margin, .5f), (.5f, .999f + margin) })
            Assert.Equal([0, 0, 255, 255], PixelAt(sea, x, y));
        var bar = bundle.Find<Sprite>("bar")!;
        // The bar is drawn from 4 to 36 only, but a sliced picture keeps its full 40, so that the
        // slices still count from its borders.
        Assert.Equal((new Rect(0, 0, 40, 20), new Slices(8, 0, 8, 0)), (bar.Content, bar.Slices));
    }

    [Fact]
    public void PicturesFillTheirPagesWellAndNeverOverlap()
    {
        // The fixed seed gives the same sizes on each run of a given runtime, so the limit on
        // wasted space doesn't fail by chance.
        var random = new Random(1);
        Bitmap[] bitmaps =
            [.. Enumerable.Range(0, 180).Select(_ => new Bitmap(random.Next(40, 600), random.Next(40, 600), []))];
        // The bitmaps have no pixels, as Place needs only their sizes. The last, 2100 high, fits
        // on no page and must get null without disturbing the others.
        var spots = new PageSet("atlas/main", levels: 1).Place([.. bitmaps, new Bitmap(1, 2100, [])]);
        Assert.Null(spots[^1]);
        var pages = spots[..^1].Select(spot => spot!.Value).ToLookup(spot => spot.Page.Texture);
        // The test for overlap is also true of a spot and itself, so exactly one hit means that no
        // other touches it.
        foreach (var page in pages)
            Assert.All(page, a => Assert.Single(page, b =>
                a.X < b.X + b.Width && b.X < a.X + a.Width && a.Y < b.Y + b.Height && b.Y < a.Y + a.Height));
        double covered = bitmaps.Sum(bitmap => bitmap.Width * bitmap.Height);
        Assert.InRange(covered / pages.Sum(page => page.Key.Width * page.Key.Height), 0.9, 1);
    }

    [Fact]
    public void ASoftPictureTakesFewerPixelsAndKeepsItsSize()
    {
        _content.With(
            "atlas/main/haze.svg", Svg("0 0 80 40\" data-scale=\"0.5", """<path fill="#00f" d="M0 0H80V40H0z"/>"""));
        var haze = Build().Find<Sprite>("haze")!;
        Assert.Equal(new Rect(0, 0, 80, 40), haze.Content);
        // At scale 0.5 the 80 units take 40 pixels, while Content above stays in units.
        Assert.Equal(40, haze.Uv.Width * haze.Page.Width, 3);
    }

    [Fact]
    public void AnAtlasBorrowsPicturesAndGivesThemOtherNames()
    {
        var red = """<path fill="#f00" d="M0 0H40V40H0z"/>""";
        _content
            .With("atlas/element/berry-1.svg", Svg("0 0 40 40", red))
            .With("atlas/main/coin.svg", Svg("0 0 40 40", red))
            .With(
                "atlas/main/pictures.txt", "# names", "take atlas/element", "icon1 = coin",
                "icon2 = atlas/element/berry-1 # twice", "scale 1");
        // The folder that is borrowed from is compiled first, so that its page exists when
        // atlas/main refers to it.
        _content.Compile(new AtlasCompiler(), "atlas/element");
        var bundle = Build();
        // berry-1 is missing here because a taken picture is found through the bundle but stays on
        // its own atlas's page.
        Assert.Equal(["coin", "icon1", "icon2"], bundle.All<Sprite>().Select(sprite => sprite.Name).Order());
        Assert.Equal("atlas/element/0", bundle.Find<Sprite>("berry-1")!.Page.Name);
        // An alias has the same place on the page, so it costs no pixels.
        Assert.Equal(bundle.Find<Sprite>("coin")!.Uv, bundle.Find<Sprite>("icon1")!.Uv);
        Assert.Equal(40, bundle.Find<Sprite>("coin")!.Uv.Width * bundle.Pages[0].Width, 3);
    }

    [Fact]
    public void ABorrowedPictureMustNotBearTheNameOfAnOwnOne()
    {
        var dot = Svg("0 0 40 40", """<path fill="#f00" d="M0 0H40V40H0z"/>""");
        // The names differ only in their capital, and that must count as the same name.
        _content
            .With("atlas/element/coin.svg", dot)
            .With("atlas/main/Coin.svg", dot)
            .With("atlas/main/pictures.txt", "take atlas/element");
        var (report, _) = _content.Compile(new AtlasCompiler(), "atlas/main");
        Assert.Equal("content/atlas/main/pictures.txt:1: coin is here already", Assert.Single(report.Errors));
    }

    [Fact]
    public void AFamilyWearsOtherColoursAndWhatIsItsOwn()
    {
        string Ear(string color) => Svg("0 0 40 40", $"<path fill=\"{color}\" d=\"M0 0H40V40H0z\"/>");
        // #400080 lies halfway from 8000ff to black, so its counterpart is halfway from 00ff80 to
        // black, 008040. The eye's #803000 is not on the violet ramp and stays, and the tail has a
        // moss picture of its own, which wins over the recoloured one.
        _content
            .With("palette/ramps.txt", "violet  ffffff 8000ff 000000", "leaf  ffffff 00ff80 000000")
            .With("atlas/main/glim-ear.svg", Ear("#400080"))
            .With("atlas/main/glim-eye.svg", Ear("#803000"))
            .With("atlas/main/glim-tail.svg", Ear("#8000ff"))
            .With("atlas/main/moss-tail.svg", Ear("#ff0000"))
            .With("atlas/main/pictures.txt", "exact", "family moss = glim violet:leaf");
        var bundle = Build();
        byte[] ColorOf(string name) => PixelAt(bundle.Find<Sprite>(name)!, .5f, .5f);
        Assert.Equal([0x00, 0x80, 0x40, 255], ColorOf("moss-ear"));
        Assert.Equal([0x80, 0x30, 0x00, 255], ColorOf("moss-eye"));
        Assert.Equal([255, 0, 0, 255], ColorOf("moss-tail"));
        Assert.Equal([0x40, 0x00, 0x80, 255], ColorOf("glim-ear"));
    }

    [Fact]
    public void APictureCanShowOthersAndATableMakesManyOfOne()
    {
        // Both dots use the gradient id a. Unless the ids are kept apart when the face takes in
        // both, the two eyes would get one colour.
        string Dot(string color) => Svg(
            "-5 -5 10 10",
            $"<radialGradient id=\"a\"><stop stop-color=\"{color}\"/></radialGradient>"
            + "<circle r=\"5\" fill=\"url(#a)\"/>");
        _content
            .With("atlas/parts/red-eye.svg", Dot("#ff0000"))
            .With("atlas/parts/blue-eye.svg", Dot("#0000ff"))
            .With("atlas/main/models/face.svg", Svg("0 0 40 20",
                "<image href=\"atlas/parts/{left}\" transform=\"translate(10 10)\"/>"
                + "<image href=\"atlas/parts/{right}\" transform=\"translate(30 10)\"/>"))
            .With(
                "atlas/main/faces.tsv", "name  drawing  left  right", "odd  face  red-eye  blue-eye",
                "winking  face  blue-eye")
            .With("atlas/main/pictures.txt", "use atlas/parts", "hero = odd");
        var bundle = Build();
        var odd = bundle.Find<Sprite>("hero")!;
        // The shares count within the visible part, 5 to 35 units, not within the view box: .15 is
        // about 9.5 and falls into the left eye.
        Assert.Equal([255, 0, 0, 255], PixelAt(odd, .15f, .5f));
        Assert.Equal([0, 0, 255, 255], PixelAt(odd, .85f, .5f));
        // This row has no cell for `right`, so that image drops out. One eye of 10 units and its
        // clear edge remain.
        Assert.InRange(bundle.Find<Sprite>("winking")!.Content.Width, 10, 12);
    }

    [Fact]
    public void FoldersBelowAnAtlasBringOrderAndNoSecondPictureOfAName()
    {
        var dot = Svg("0 0 40 40", """<path fill="#f00" d="M0 0H40V40H0z"/>""");
        // Subfolders don't enter into the names. The drawing dot under models is found from the
        // table in marks, but is no sprite itself.
        _content
            .With("atlas/main/icons/coin.svg", dot)
            .With("atlas/main/models/round/dot.svg", dot)
            .With("atlas/main/marks/marks.tsv", "name  drawing", "full-stop  dot")
            .With("atlas/main/pictures.txt", "icon1 = coin");
        Assert.Equal(["coin", "full-stop", "icon1"], Build().All<Sprite>().Select(sprite => sprite.Name).Order());

        // A second coin in another subfolder clashes, since the names share one space across the
        // whole atlas.
        _content.With("atlas/main/marks/coin.svg", dot);
        var (report, _) = _content.Compile(new AtlasCompiler(), "atlas/main");
        Assert.Equal(
            "content/atlas/main/marks/coin.svg: the name is taken by content/atlas/main/icons/coin.svg",
            Assert.Single(report.Errors));
    }

    [Theory]
    [InlineData("<image href=\"atlas/none/eye\"/>", "a.svg:1: atlas/none/eye: write `use atlas/none`")]
    [InlineData("""<path d="M0 0" transform="translate(0-12)"/>""", "a.svg:3: translate(0-12): separate")]
    [InlineData("""<use href="#leaf"/>""", "a.svg:3: nothing has the id leaf")]
    [InlineData("""<path fill="url(#gold)" d="M0 0"/>""", "a.svg:3: nothing has the id gold")]
    [InlineData("<path", "a.svg:4: ")]
    public void FaultsTheRendererWouldPassOverAreNamed(string body, string fault)
    {
        _content.With(
            "atlas/main/a.svg", """<svg xmlns="http://www.w3.org/2000/svg" """, """ viewBox="0 0 9 9">""", body,
            "</svg>");
        var (report, _) = _content.Compile(new AtlasCompiler(), "atlas/main");
        Assert.StartsWith($"content/atlas/main/{fault}", Assert.Single(report.Errors));
    }

    [Fact]
    public void FaultsOfTheListAreNamed()
    {
        _content.With(
            "atlas/main/pictures.txt", "take atlas/nowhere", "icon = coin", "icon", "family moss = glim violet:mauve");
        var (report, _) = _content.Compile(new AtlasCompiler(), "atlas/main");
        // Only the line numbers are compared: each of the four lines must bring exactly one error,
        // in order.
        Assert.Equal(["1", "2", "3", "4"], report.Errors.Select(error => error.Split(':')[1]));
    }

    private static string Svg(string viewBox, string body) =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="{viewBox}">{body}</svg>""";

    private Bundle Build()
    {
        var (report, bundle) = _content.Compile(new AtlasCompiler(), "atlas/main");
        Assert.Empty(report.Errors);
        return bundle!;
    }

    /// <param name="x">Share of the sprite's width; beyond 0..1 lies what surrounds it on the page.</param>
    private static byte[] PixelAt(Sprite sprite, float x, float y)
    {
        // Adding 0.01 keeps a product that rounding left just below a whole number from falling
        // into the pixel before.
        var column = (int)MathF.Floor((sprite.Uv.X + x * sprite.Uv.Width) * sprite.Page.Width + 0.01f);
        var row = (int)MathF.Floor((sprite.Uv.Y + y * sprite.Uv.Height) * sprite.Page.Height + 0.01f);
        // Four bytes make a pixel, and rows follow each other without a gap.
        return sprite.Page.ReadPixels().AsSpan((row * sprite.Page.Width + column) * 4, 4).ToArray();
    }

    /// <summary>
    /// Compares to three decimals, as thirds have no exact float.
    /// </summary>
    private static void AssertClose(Rect expected, Rect actual)
    {
        Assert.Equal(expected.X, actual.X, 3);
        Assert.Equal(expected.Y, actual.Y, 3);
        Assert.Equal(expected.Width, actual.Width, 3);
        Assert.Equal(expected.Height, actual.Height, 3);
    }
}
