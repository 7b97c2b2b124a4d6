using System.Numerics;

namespace Tolvan.Engine.Tests;

public class LabelTests : UiTest
{
    [Fact]
    public void TextIsMeasuredAtAnyTimeWithoutItsTags()
    {
        var label = Text("ab <color=#ff0000>cd</color>\ne");
        Assert.Equal((50, 44), (label.MeasuredWidth, label.MeasuredHeight));
        label.FontSize = 40;
        Assert.Equal((100, 88), (label.MeasuredWidth, label.MeasuredHeight));
        label.Text = "a <color=red> b";
        // A tag with an unreadable colour stays as text, so all 15 characters count, 20 wide each
        // at size 40.
        Assert.Equal(15 * 20, label.MeasuredWidth);
    }

    [Theory]
    [InlineData("one two three", 80, "one two|three")]
    [InlineData("one two three", 70, "one two|three")]
    [InlineData("one two three", 69, "one|two|three")]
    [InlineData("a incredible", 60, "a|incred|ible")]
    [InlineData("one  \n two", 200, "one| two")]
    public void LongLinesBreakAtBlanksOrWhereTheyMust(string text, float width, string lines)
    {
        var label = Text(text, width: width, height: 100);
        label.Wrap = true;
        // Used as a set: the glyphs of one line share a Y, so the number of keys is the number of
        // lines.
        var shown = new SortedDictionary<float, float>();
        foreach (var quad in Look(label).Quads)
            shown[-quad.A.Position.Y] = 1;
        Assert.Equal(lines.Split('|').Length, shown.Count);
        Assert.Equal(lines.Split('|').Max(line => line.Length) * 10, label.MeasuredWidth);
    }

    [Theory]
    [InlineData("Mail", 15, true)]
    [InlineData("Mail", 25, false)]
    [InlineData("", 0, false)]
    public void APressBesideTheLettersReachesWhatLiesBelow(string text, float aside, bool isTaken)
    {
        var below = Box("Below", 200, 100);
        below.Add<HitArea>();
        var label = Text(text, width: 160, height: 40);
        // "Mail" is 40 wide and centred on 360, so it ends at 380: 375 hits it, 385 falls through,
        // though the label's rectangle reaches 440.
        Assert.Equal(isTaken ? label.Object : below, Host.Input.Hit(new Vector2(360 + aside, 640)));
    }

    [Fact]
    public void AGrowingTextBreaksAtItsGreatestWidth()
    {
        var label = Text("ab");
        label.Object.Add<ContentFitter>();
        label.MaxWidth = 60;
        Step();
        Assert.Equal(new Vector2(20, 20), label.Rect.Size);
        label.Text = "abc def ghi";
        Step();
        // "abc def" would need 70, more than 60, so three lines of 30 result, 20 + 2 * 24 = 68
        // high.
        Assert.Equal(new Vector2(30, 68), label.Rect.Size);
    }

    [Fact]
    public void ShownCharactersCountTagsAndColoursApplyBetweenThem()
    {
        var label = Text("ab<color=#ff0000>cd</color>e");
        label.Color = new Color(0, 1, 0, 0.5f);
        // Two letters and the 15 characters of the opening tag make 17, so 18 just lets the "c"
        // in.
        label.ShownCharacters = 18;
        Assert.Equal(3, Look(label).Count);
        label.ShownCharacters = 100;
        var colors = Look(label).Quads.ToArray().Select(quad => quad.Color);
        var (green, red) = (new Color(0, 1, 0, 0.5f), new Color(1, 0, 0, 0.5f));
        Assert.Equal([green, green, red, red, green], colors);
    }

    [Theory]
    [InlineData(Alignment.TopLeft, -100, 34)]
    [InlineData(Alignment.Center, -10, -6)]
    [InlineData(Alignment.BottomRight, 80, -46)]
    public void TextIsAlignedInItsRectangle(Alignment alignment, float x, float baseline)
    {
        var label = Text("ab", width: 200, height: 100);
        label.Alignment = alignment;
        // Glyphs stand on the baseline, so the lowest Y is the baseline: 50 - 16 = 34 at the top,
        // -50 + 4 = -46 at the bottom.
        Near(new Vector2(x, baseline), Look(label).Bounds.Min);
    }

    [Fact]
    public void TextShrinksOnlyWhenAsked()
    {
        var label = Text("abcdefghij", size: 40, width: 160, height: 100);
        Assert.Equal(200, label.MeasuredWidth);
        label.Shrink = true;
        Assert.Equal(160, label.MeasuredWidth);
        label.SmallestSize = 36;
        label.FontSize = 41;
        // Fitting into 160 would take size 32, but the floor of 36 wins: ten letters of 18.
        Assert.Equal(180, label.MeasuredWidth);
    }

    [Fact]
    public void ALabelAtRestAllocatesNothing()
    {
        var label = Text("some <color=#00ff00>words</color> in a row", width: 100, height: 100);
        label.Wrap = true;
        var geometry = new Geometry();
        void Use()
        {
            label.Text = "some <color=#00ff00>words</color> in a row";
            _ = label.MeasuredHeight + label.NaturalSize.X;
            geometry.Clear();
            label.Build(geometry);
        }

        Use();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Use();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
