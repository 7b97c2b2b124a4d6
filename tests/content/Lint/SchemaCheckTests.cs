/*
 * Checks that the linter holds tables to the rules in data/schema.txt and names each fault with
 * its file and line. Every test writes a tiny schema and table into a fixture and compares the
 * complete list of messages, so an extra complaint fails it as well. Errors are broken rules,
 * while warnings cover pictures still to be drawn and rows that nothing uses. The last test also
 * runs the build, which must refuse content with an error and accept content with a mere warning.
 */
using Tolvan.Content.Building;
using Tolvan.Content.Lint;

namespace Tolvan.Content.Tests;

public class SchemaCheckTests
{
    /// <summary>
    /// One table that uses many kinds of rule. A drop is three numbers, the last its weight; a cost
    /// is one or two pairs, or 0; params is bound to 5..9 only while kind is 2 or 3; rows 1 and 2
    /// must exist with kind 1.
    /// </summary>
    private static readonly string[] Schema = [
        "let thing = thing|2000..2999",
        "table thing gapless",
        "  id Int 1..",
        "  kind Int 0..3",
        "  params String",
        "  drops String draws thing 1..",
        "  cost String list thing 1.. x1..2 or 0",
        "  when kind 2..3: params 5..9",
        "  has 1 2 kind=1",
    ];

    /// <summary>
    /// Two spaces part the cells, so four leave one cell empty and eight leave three: `3  1
    /// x` has 6 cells. An empty number reads as 0, which is why `3  2` fails on params. Steps of 4
    /// from 3 go to 7 and pass over 5.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("3  x", "thing.tsv:3: kind: 'x' is not a whole number")]
    [InlineData("3  4", "thing.tsv:3: kind: 4 is not 0 to 3")]
    [InlineData("3  2  10", "thing.tsv:3: params: 10 is not 5 to 9")]
    [InlineData("3  2", "thing.tsv:3: params: 0 is not 5 to 9")]
    [InlineData("3  0  10  1,1,5|2500,1,0&4,1,1", "thing.tsv:3: drops: 4 is not 2000 to 2999 or an id of thing")]
    [InlineData("3  0    1,1,5|2,1", "thing.tsv:3: drops: '2,1' has 2 numbers, not 3")]
    [InlineData("3  0    1,1,5||2,1,1", "thing.tsv:3: drops: '' has 1 numbers, not 3")]
    [InlineData("3  0    1,1,0", "thing.tsv:3: drops: the weights of '1,1,0' must add up to 1 or more")]
    [InlineData("3  0      1,0", "thing.tsv:3: cost: 0 is not 1 or more")]
    [InlineData("3  0      1,1,2", "thing.tsv:3: cost: 3 numbers, they belong together by 2")]
    [InlineData("3  0      1,1,2,1,3,1", "thing.tsv:3: cost: 3 entries, not 1 to 2")]
    [InlineData("2  1", "thing.tsv:3: id: 2 stands already in thing.tsv:2")]
    [InlineData("4  1", "thing.tsv:1: id: 3 is left out, the ids must run from 1 to 3")]
    [InlineData("3..5 +4  1", "thing.tsv:3: steps of 4 from 3 never reach 5")]
    [InlineData("3  1        x", "thing.tsv:3: 6 cells for 5 columns")]
    public void NamesTheFault(string line, string fault)
    {
        using var content = new ContentFixture()
            .With("data/schema.txt", Schema)
            .With(
                "data/cfg/thing.tsv", "id:Int  kind:Int  params:String  drops:String  cost:String", "1..2  1      0",
                line);
        // Joining the errors lets one string stand for the whole list: empty means no fault, and a
        // second fault would spoil the match.
        Assert.Equal(fault, string.Join('|', Lint(content)).Replace("content/data/cfg/", ""));
    }

    [Fact]
    public void NamesMissingTablesColumnsAndRows()
    {
        // A column is known by name and type together. With kind:Byte the wanted kind:Int is
        // missing and the one present is read by nothing, which gives two errors.
        using var content = new ContentFixture()
            .With("data/schema.txt", [.. Schema, "table other"])
            .With("data/cfg/thing.tsv", "id:Int  kind:Byte  params:String  drops:String  cost:String", "1  0");
        Assert.Equal([
            "content/data/cfg/other.tsv: the table is missing",
            "content/data/cfg/thing.tsv:1: the column kind:Int is missing",
            "content/data/cfg/thing.tsv:1: nothing reads a column kind:Byte",
            "content/data/cfg/thing.tsv:1: id: 2 is missing, the game asks for it",
            "content/data/cfg/thing.tsv:2: kind: 0 is not 1, which 1 must have",
        ], Lint(content));
    }

    [Fact]
    public void ListsPicturesToBeDrawnAndLeftovers()
    {
        using var content = new ContentFixture()
            .With(
                "data/schema.txt", "table thing used", "  id Int 1..", "  icon String in atlas/small",
                "  next Int 0|thing")
            .With("data/cfg/thing.tsv", "id:Int  icon:String  next:Int", "1  tree  2", "2  cat", "3  ape  1")
            .With("atlas/small/tree.svg", "<svg/>");
        var report = new Report();
        Linter.Check(content.Folder, report);
        Assert.Empty(report.Errors);
        Assert.Equal(
            ["content/atlas/small: 2 missing: ape cat", "content/data/cfg/thing.tsv:4: id: nothing uses 3"],
            report.Warnings);
    }

    [Fact]
    public void ATemplateUsesTheTextsItNamesAndIsNotBuiltWithoutThem()
    {
        // The template names text 1. Its colour #241440 also begins with # and digits, but must
        // not be taken for a text.
        using var content = new ContentFixture()
            .With("catalogue.txt")
            .With("data/schema.txt", "table lang used", "  id Int 1..", "  en String")
            .With("data/cfg/lang.tsv", "id:Int  en:String", "1  Yes", "2  No")
            .With("ui/home/A.xml", "<object name=\"A\">", "<label text=\"#1\" color=\"#241440\"/>", "</object>");
        var report = new Report();
        Linter.Check(content.Folder, report);
        Assert.Empty(report.Errors);
        Assert.Equal("content/data/cfg/lang.tsv:3: id: nothing uses 2", Assert.Single(report.Warnings));
        Assert.Equal(0, Build());

        // Writes the same template again, now with a text that the table lacks, to turn a passing
        // build into a failing one.
        content.With("ui/home/A.xml", "<object name=\"A\">", "<label text=\"#3\"/>", "</object>");
        Assert.Equal("content/ui/home/A.xml:2: there is no text 3", Assert.Single(Lint(content)));
        Assert.Equal(1, Build());

        int Build() => BuildCommands.Build(content.Folder, Path.Combine(content.Folder, "built"));
    }

    private static string[] Lint(ContentFixture content)
    {
        var report = new Report();
        Linter.Check(content.Folder, report);
        return [.. report.Errors];
    }
}
