/*
 * Compiles small style lists with FontCompiler and checks the fonts read back from the bundle. The
 * first test compares two styles and two sizes, the second looks at the faults reported.
 */
using Tolvan.Content.Fonts;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

public sealed class FontTests
{
    [Fact]
    public void StylesShareTheirLettersAndMeasureTheSameAtEverySize()
    {
        using var content = new ContentFixture()
            .With("font/styles.txt", "font0 body 7a4426 -", "font2 title ffffff 74182c 12 9");
        var (report, bundle) = content.Compile(new FontCompiler(32, 100), "font");
        Assert.Empty(report.Errors);
        var (body, title) = (bundle!.Find<Font>("body")!, bundle.Find<Font>("font2")!);
        var (small, large) = (title.CutFor(20), title.CutFor(60));
        Assert.True(small.Size < large.Size);

        foreach (var letter in "Ag7\u00e9\u2019")
        {
            // Divided by the size, advances from different cuts can be compared, here to three
            // decimals.
            Assert.Equal(small.Find(letter)!.Advance / small.Size, large.Find(letter)!.Advance / large.Size, 3);
            // Two styles give equal letters at the same size, so a style changes the layers and
            // not the letters.
            Assert.Equal(small.Find(letter), body.CutFor(20).Find(letter));
            Assert.True(small.Layers[0].Find(letter)!.Box.Width > small.Find(letter)!.Box.Width);
        }
        Assert.True(large.Kerning('A', 'V') < 0);
        Assert.Equal(large.Kerning('A', 'V') / large.Size, small.Kerning('A', 'V') / small.Size, 3);
        // A character that the font lacks falls back to the hollow square.
        Assert.Equal(large.Find('\u25a1'), large.Find('\u4e2d'));
        // Of the three layers only the first is shifted, in proportion to the size.
        Assert.Equal([-0.09f * large.Size, 0, 0], large.Layers.Select(layer => layer.Offset.Y));
        Assert.Single(body.CutFor(20).Layers);
    }

    [Fact]
    public void ALineThatIsNoStyleIsNamed()
    {
        using var content = new ContentFixture().With("font/styles.txt", "font0 body", "font1 - red -");
        var (report, _) = content.Compile(new FontCompiler(32, 100), "font");
        // One error for each line: the first doesn't end the check.
        Assert.Equal(2, report.Errors.Count());
    }
}
