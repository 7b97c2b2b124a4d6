/*
 * Checks where layout groups and fitters put boxes and how large they make them. Each test builds
 * a small tree, lets a frame or a direct Rebuild lay it out, then compares sizes and local
 * positions. Positions count from the parent's centre with Y upwards, so a row 300 wide runs from
 * -150 to 150.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class LayoutTests : UiTest
{
    [Fact]
    public void AHiddenWindowIsLaidOutAtOnceOnRequest()
    {
        var window = Box("Window", 600, 900);
        window.SetActive(false);
        var box = Box("Box", 300, 0, window);
        box.Add<ContentFitter>().FitWidth = false;
        // The slices are left, top, right and bottom: the sides leave 300 - 40 = 260 for the text,
        // and the height below adds 10 above and 30 beneath.
        box.Add<VerticalGroup>().Padding = new Slices(20, 10, 20, 30);
        box.Get<VerticalGroup>()!.Spacing = 5;
        var text = Text("one two three four five six seven", parent: box);
        text.Rect.Stretch();
        text.Rect.AnchorMin = new Vector2(0, 0.5f);
        text.Rect.AnchorMax = new Vector2(1, 0.5f);
        text.Wrap = true;
        text.Object.Add<ContentFitter>().FitWidth = false;
        var icon = Box("Icon", 80, 50, box);
        Box("Hidden", 80, 500, box).SetActive(false);
        Box("Doomed", 80, 500, box).Destroy();

        // No frame runs here, and the window is inactive, so this call alone has to do the layout,
        // including the text's wrapping, on which the box's height depends.
        Host.Layout.Rebuild(box);

        // The text is 330 wide unwrapped; "one two three four five six" would take 270, so it
        // breaks before "six" into two lines, 20 + 24 = 44.
        Assert.Equal(new Vector2(260, 44), text.Rect.Size);
        Assert.Equal(new Vector2(300, 10 + 44 + 5 + 50 + 30), box.Rect!.Size);
        // Counted from the bottom edge of a box 139 high: the padding of 30, then half the icon.
        // The hidden and the destroyed box take neither room nor spacing.
        Near(new Vector2(0, -139 / 2f + 30 + 25), Place(icon));
    }

    [Fact]
    public void ChangesAreLaidOutAtTheEndOfTheFrame()
    {
        var row = Box("Row", 300, 100);
        row.Add<HorizontalGroup>().Spacing = 10;
        var (first, second) = (Box("First", 50, 20, row), Box("Second", 70, 20, row));
        Step();
        // 50 + 10 + 70 = 130 is centred in the row, so it starts at -65: the centres are -65 + 25
        // = -40 and -65 + 60 + 35 = 30.
        Assert.Equal((-40, 30), (Place(first).X, Place(second).X));

        second.Rect!.Size = new Vector2(90, 20);
        Step();
        Assert.Equal((-50, 30), (Place(first).X, Place(second).X));

        first.SetActive(false);
        Step();
        Assert.Equal(0, Place(second).X);

        first.SetActive(true);
        first.SiblingIndex = 1;
        Step();
        // The order of siblings decides: the second box now starts at -75 with its centre at -30,
        // and the first follows at -75 + 90 + 10 + 25 = 50.
        Assert.Equal((50, -30), (Place(first).X, Place(second).X));

        first.Destroy();
        Step();
        Assert.Equal(0, Place(second).X);
    }

    [Fact]
    public void StretchedChildrenShareWhatTheOthersLeave()
    {
        var row = Box("Row", 300, 100);
        row.Add<HorizontalGroup>();
        Box("Icon", 60, 20, row);
        var tabs = new[] { Box("Tab", 0, 0, row), Box("Tab", 0, 0, row) };
        foreach (var tab in tabs)
            tab.Rect!.Stretch();
        Step();
        // The icon leaves 300 - 60 = 240 for two tabs. The second one's centre is -150 + 60 + 120
        // + 60 = 90.
        Assert.All(tabs, tab => Assert.Equal(new Vector2(120, 100), tab.Rect!.Size));
        Assert.Equal(90, Place(tabs[1]).X);

        row.Rect!.Size = new Vector2(360, 100);
        Step();
        Assert.Equal(150, tabs[0].Rect!.Size.X);
    }

    [Theory]
    [InlineData(Alignment.TopLeft, 0, -100, 95)]
    [InlineData(Alignment.TopLeft, 4, -100, 35)]
    [InlineData(Alignment.Center, 0, -90, 30)]
    [InlineData(Alignment.Center, 4, 0, -30)]
    public void AGridFillsRowsFromTheTop(Alignment alignment, int index, float x, float y)
    {
        var grid = Box("Grid", 250, 240);
        var group = grid.Add<GridGroup>();
        group.Spacing = new Vector2(10);
        group.Alignment = alignment;
        var cells = Enumerable.Range(0, 5).Select(_ => Box("Cell", 50, 50, grid)).ToArray();
        Step();
        // Four cells take 4 * 50 + 3 * 10 = 230 of the 250, a fifth would need 290, so it wraps to
        // a second row. With Center that lone cell is centred by itself, at 0, instead of standing
        // under the first column.
        Assert.Equal((x, y), (Place(cells[index]).X, Place(cells[index]).Y));
    }

    [Fact]
    public void AFitterOfAGroupInsideAGroupMovesItsNeighbours()
    {
        var column = Box("Column", 300, 400);
        column.Add<VerticalGroup>().Alignment = Alignment.Top;
        var price = Box("Price", 0, 0, column);
        price.Add<HorizontalGroup>();
        price.Add<ContentFitter>();
        var text = Text("12", parent: price);
        text.Object.Add<ContentFitter>();
        var below = Box("Below", 10, 10, column);
        Step();
        // Sizes must settle from the inside out within one frame: text, then price, then column.
        // The box below has its centre at 200 - 20 - 5 = 175, and at 200 - 44 - 5 = 151 once the
        // text has two lines.
        Assert.Equal((new Vector2(20, 20), 175f), (price.Rect!.Size, Place(below).Y));

        text.Text = "123\n4";
        Step();
        Assert.Equal((new Vector2(30, 44), 151f), (price.Rect!.Size, Place(below).Y));
    }

    [Fact]
    public void ABoxFitsItsRowsAndTextsThatMayShrinkGiveWay()
    {
        var box = new Template("Box", () => TemplateReader.Read("""
            <verticalGroup width="200" height="fit" padding="10" spacing="5">
              <object name="Paper" fill="true" free="true"/>
              <horizontalGroup name="Row" width="100" height="fit">
                <object name="Icon" size="40"/>
                <label name="Text" text="a" shrink="true"/>
              </horizontalGroup>
              <object name="Foot" size="20 30"/>
            </verticalGroup>
            """, "test.xml")).Create();
        var text = box.Find("Row/Text")!.Get<Label>()!;
        (text.Font, text.FontSize, text.Text) = (Font, 20, "abcdefgh");
        Step();
        // The height is 10 + 40 + 5 + 30 + 10 = 95. The free paper fills the box but adds nothing
        // to it.
        Assert.Equal(new Vector2(200, 95), box.Rect!.Size);
        Assert.Equal(box.Rect.Size, box.Find("Paper")!.Rect!.Size);
        // The text wants 80, but the icon leaves 60 of the row's 100. Subtracting 20, half the
        // icon, gives its left edge, which stays at the row's edge, -50.
        Assert.Equal((60, -50), (text.Rect.Size.X, Place(box.Find("Row/Icon")!).X - 20));
    }

    [Fact]
    public void ATemplateLabelWithoutASizeFollowsItsText()
    {
        var window = new Template("Window", () => TemplateReader.Read("""
            <object size="300 200">
              <label name="Open" right="10" top="0" text="a" fontSize="20"/>
              <label name="Wide" width="50" wrap="true" fontSize="20"/>
            </object>
            """, "test.xml")).Create();
        var (open, wide) = (window.Find("Open")!.Get<Label>()!, window.Find("Wide")!.Get<Label>()!);
        (open.Font, wide.Font) = (Font, Font);
        (open.Text, wide.Text) = ("abcd", "abcd efg");
        Step();
        // The position is that of the label's top right corner: 150 - 10 = 140 and 100 - 0 = 100.
        // It therefore stays put while the text grows to the left.
        Assert.Equal((new Vector2(40, 20), new Vector2(140, 100)), (open.Rect.Size, Place(open.Object)));
        Assert.Equal(new Vector2(50, 44), wide.Rect.Size);
    }

    private static Vector2 Place(SceneObject item) => new(item.LocalPosition.X, item.LocalPosition.Y);
}
