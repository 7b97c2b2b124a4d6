/*
 * Checks how text tables are found, read and written. Most tests put one file in a temporary
 * folder through Read and look at the rows, or at the bytes TableWriter makes of them; those about
 * several files build the folder themselves and keep the report, to see order, places and faults.
 */
using OrvoFramework.Game;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Tests;

public class TableSourceTests
{
    [Fact]
    public void CompilesToTheBinaryForm()
    {
        // Two spaces part the cells. The second row gives only its id, so the other six columns
        // must be written with their empty values.
        var table = Read(
            "id:Int  size:Byte  far:Short  lit:Bool  en:String  big:BigInt  list:IntArray",
            "-2  200  -1  true  sé\\n  1.5K  7,8", "3");
        // The column count is one byte; each name follows its length in two bytes, low byte first;
        // then comes one type byte per column, in column order.
        byte[] header = [
            7, 2, 0, .. "id"u8, 4, 0, .. "size"u8, 3, 0, .. "far"u8, 3, 0, .. "lit"u8, 2, 0, .. "en"u8, 3, 0,
            .. "big"u8, 4, 0, .. "list"u8,
            1, 3, 2, 4, 5, 6, 7,
        ];
        // Numbers have their low byte first, so -2 is 254, 255, 255, 255. The string is 5 bytes
        // long, as é takes two and the backslash and n stay two characters. An absent BigInt is
        // written as the text 0, not as an empty one.
        byte[] rows = [
            254, 255, 255, 255, 200, 255, 255, 1, 5, 0, .. "sé\\n"u8, 4, .. "1.5K"u8, 2, 7, 0, 0, 0, 8, 0, 0, 0,
            3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, .. "0"u8, 0,
        ];
        var bytes = TableWriter.Write(table, new Report());
        Assert.Equal([.. header, .. rows], bytes);
        Assert.True(new DataTable("t").Parse(bytes));
    }

    /// <summary>
    /// The run has four rows, with n from 1 to 4. A list that is too short repeats its last value,
    /// `...` starts it over, and `;;` stretches the value before it up to the last row, which takes
    /// what follows, even nothing. Lists in brackets advance side by side. In the formula n = 1
    /// gives 2/3 + 4.5 = 5.17, written as 5.
    /// </summary>
    [Theory]
    [InlineData("5", "5 5 5 5")]
    [InlineData("5 ; 8 ; 13", "5 8 13 13")]
    [InlineData("5 ; 8 ; ...", "5 8 5 8")]
    [InlineData("{n},[5 ; 8 ; ...],[a;b]", "1,5,a 2,8,b 3,5,b 4,8,b")]
    [InlineData("a ;; z", "a a a z")]
    [InlineData("1;2 ;;", "1 2 2 ")]
    [InlineData("{id+100},1 ;;", "1200,1 1300,1 1400,1 ")]
    [InlineData("{40*n+80}", "120 160 200 240")]
    [InlineData("{ 2^n/3 - -(count-n)*1.5 }", "5 4 4 5")]
    [InlineData("sunbell-{n}", "sunbell-1 sunbell-2 sunbell-3 sunbell-4")]
    public void UnrollsARun(string cell, string values)
    {
        var table = Read("id:Int  value:String", $"1100..1400 +100  {cell}");
        Assert.Equal([1100, 1200, 1300, 1400], table.Rows.Select(row => row.Id));
        Assert.Equal(values, string.Join(' ', table.Rows.Select(row => row.Text("value"))));
    }

    [Fact]
    public void ATableIsAllFilesThatBearItsNameOrLieInAFolderOfIt()
    {
        // Rows come in the order of the paths, not in the order the files were added. Comment and
        // blank lines still count towards a row's place, and dots, braces and semicolons stay
        // plain text in a row that is no run.
        using var content = new ContentFixture()
            .With("data/regions/01-far/lang.tsv", "id:Int  en:String", "3  three")
            .With("data/cfg/lang/b.tsv", "id:Int  en:String", "2  two")
            .With("data/cfg/lang/a.tsv", "# names", "", "id:Int  en:String", "1  {0}..{1}; one");
        var report = new Report();
        var table = TableSource.Read(content.Folder, "lang", report)!;
        Assert.Equal(["{0}..{1}; one", "two", "three"], table.Rows.Select(row => row.Text("en")));
        Assert.Equal(new Place("content/data/cfg/lang/a.tsv", 4), table.Rows[0].Place);
        Assert.False(report.HasErrors);
    }

    [Fact]
    public void TheNameForCodeIsNoColumnOfTheTable()
    {
        // The second file has no name column, so its third cell is one too many: that row is
        // reported and dropped while the others stay. A row without a name gets an empty one.
        using var content = new ContentFixture()
            .With("data/lang/a.tsv", "id:Int  en:String  name", "1  Play  StartLevel", "2  Stop")
            .With("data/lang/b.tsv", "id:Int  en:String", "3  Go on", "4  Back  GoBack");
        var report = new Report();
        var table = TableSource.Read(content.Folder, "lang", report)!;
        Assert.Equal(["id", "en"], table.Columns.Select(column => column.Name));
        Assert.Equal(["StartLevel", "", ""], table.Rows.Select(row => row.CodeName));
        Assert.Equal(["content/data/lang/b.tsv:3: 3 cells for 2 columns"], report.Errors);
    }

    private static Table Read(params string[] lines)
    {
        using var content = new ContentFixture().With("data/cfg/t.tsv", lines);
        var report = new Report();
        var table = TableSource.Read(content.Folder, "t", report);
        Assert.Empty(report.Errors);
        return table!;
    }
}
