/*
 * Checks how GlimBook reads the family files in data/glims and writes out lines for them, directly
 * and through TableSource. Each test starts with two sound families, sootling and ambling, which
 * differ in the values they have so that missing ones can be tried. Unfold gives a line for each
 * family that fits, or leaves a line alone that names none of their values.
 */
using Tolvan.Content.Glims;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Tests;

public sealed class GlimTests : IDisposable
{
    private static readonly string[] Texts = ["egg Round.", "golden Rounder.", "nest Full."];

    private readonly ContentFixture _content = new ContentFixture()
        .With(
            "data/glims/sootling.txt",
            ["block 3", "ground fire", "fur soot", "scarf gold", "boots clay", "region 2", .. Texts])
        .With("data/glims/ambling.txt", ["block 1", "ground earth", "fur stone", "scarf teal", "taller 20", .. Texts])
        .With("atlas/atlas/ambling-back.svg", "");

    public void Dispose() => _content.Dispose();

    /// <summary>
    /// A name the families don't know stays in its braces while known ones around it are filled in.
    /// A family that lacks a value gets no line, unless `?` allows it to be empty. With `...` the
    /// results of all families that have the values are joined into one line: blocks 1 and 3 give
    /// 31,33.
    /// </summary>
    [Theory]
    [InlineData("plain {id+1}", "plain {id+1}")]
    [InlineData("{1001+10*block}-{glim}", "1011-ambling", "1031-sootling")]
    [InlineData("{name}: {egg}", "Ambling: Round.", "Sootling: Round.")]
    [InlineData("{race} {100*block + n}", "1 {100*1 + n}", "3 {100*3 + n}")]
    [InlineData("{back} {taller*2}", "ambling-back 40")]
    [InlineData("{glim} {back?}", "ambling ambling-back", "sootling ")]
    [InlineData("{boots}", "clay")]
    [InlineData("{100*region}", "200")]
    [InlineData("far: {block+region...}", "far: 5")]
    [InlineData("all: {30+block...}", "all: 31,33")]
    public void ALineThatNamesTheirValuesStandsForAllFamilies(string line, params string[] lines) =>
        Assert.Equal(lines, new GlimBook(_content.Folder, new Report()).Unfold(line));

    [Fact]
    public void ATableHasRowsForEachFamily()
    {
        // The range gives each family two rows, and the semicolon deals the texts out between
        // them: for ambling, row 10 gets `{glim}-{n}` and row 11 gets `{id}`. The row without
        // braces stays as it is.
        _content.With("data/cfg/t.tsv", "id:Int  s:String", "{10*block}..{10*block+1}  {glim}-{n} ; {id}", "5  five");
        var rows = TableSource.Read(_content.Folder, "t", new Report())!.Rows;
        Assert.Equal(
            ["10 ambling-1", "11 11", "30 sootling-1", "31 31", "5 five"],
            rows.Select(row => $"{row.Id} {row.Text("s")}"));
    }

    [Fact]
    public void FaultsOfAFamilyAreNamed()
    {
        _content.With("data/glims/wrong.txt", "block 4", "colour red");
        var report = new Report();
        // The faulty family is left out, and the two sound ones still unfold.
        Assert.Equal(2, new GlimBook(_content.Folder, report).Unfold("{glim}").Count());
        Assert.Collection(
            report.Errors,
            error => Assert.StartsWith("content/data/glims/wrong.txt:1: block, ground, ", error),
            error => Assert.StartsWith("content/data/glims/wrong.txt:2: one of block, ", error));
    }
}
