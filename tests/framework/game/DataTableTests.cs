/*
 * Feeds DataTable hand-made files and reads the cells back. A file holds a byte with the number of
 * columns, their names, one type byte for each column and then rows up to the end. Parse in this
 * class checks on every call that the returned value agrees with IsLoaded, so the tests need to
 * look at only one of them.
 */
using System.Text;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;

namespace OrvoFramework.Tests;

public class DataTableTests
{
    /// <summary>
    /// Two columns: names follow a 16-bit length, then come the types, 1 for int and 5 for string.
    /// </summary>
    private static readonly byte[] IdAndName = [2, 2, 0, .. "id"u8, 4, 0, .. "name"u8, 1, 5];

    [Fact]
    public void ReadsRowsInFileOrder()
    {
        // The ids are 5, 2 and -1, the last as four bytes of 255. Keys keep this order and are not
        // sorted.
        var table = Parse(
            [.. IdAndName, 5, 0, 0, 0, 1, 0, .. "a"u8, 2, 0, 0, 0, 0, 0, 255, 255, 255, 255, 3, 0, .. "sé"u8]);
        Assert.True(table.IsLoaded);
        Assert.Equal([5, 2, -1], table.Keys());
        Assert.Equal("a", table.Line(5)!.Get<string>("name"));
        Assert.Equal("", table.Value<string>(2, "name"));
        Assert.Equal("sé", table.Value<string>(-1, "name"));
        Assert.Null(table.Line(7));
    }

    [Fact]
    public void ReadsEveryCellType()
    {
        string[] columns =
            ["id", "short", "byte", "bool", "text", "big", "ints", "shorts", "bytes", "bools", "texts", "unknown"];
        // Types 1 to 12 go to the columns in order. In the row, 254 and 255 make the short -2, and
        // 9 is a true bool. The big number is text behind a one-byte length, and arrays have a
        // one-byte count. Type 12 has no cell.
        var table = Parse([
            12,
            .. columns.SelectMany(name => new byte[] { (byte)name.Length, 0 }.Concat(Encoding.ASCII.GetBytes(name))),
            1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12,
            1, 0, 0, 0, 254, 255, 200, 9, 1, 0, .. "x"u8, 4, .. "1.5K"u8,
            2, 1, 0, 0, 0, 2, 0, 0, 0, 1, 3, 0, 0, 1, 1, 2, 1, 0, .. "p"u8, 0, 0,
        ]);
        var line = table.Line(1)!;
        Assert.Equal(
            (-2, 200, true, "x"),
            (line.Get<short>("short"), line.Get<byte>("byte"), line.Get<bool>("bool"), line.Get<string>("text")));
        Assert.Equal(new BigInteger(1500), line.Get<BigInteger>("big"));
        Assert.Equal([1, 2], line.Get<int[]>("ints"));
        Assert.Equal([3], line.Get<short[]>("shorts"));
        // An array with the count 0 comes back as null, not as an empty array.
        Assert.Null(line.Get<byte[]>("bytes"));
        Assert.Equal([true], line.Get<bool[]>("bools"));
        Assert.Equal(["p", ""], line.Get<string[]>("texts"));
        // A column of unknown type doesn't spoil the file; only asking for it fails.
        Assert.Equal("can't find key unknown", Assert.Throws<OrvoException>(() => line.Get<int>("unknown")).Message);
        Assert.StartsWith("unexpected type : ", Assert.Throws<OrvoException>(() => line.Get<int>("short")).Message);
    }

    /// <summary>
    /// In turn: an id cut short, a text length of -1, a repeated id, a repeated column, no id
    /// column, an id that isn't an int, and a big number with a bad ending.
    /// </summary>
    public static TheoryData<byte[], string> Broken => new()
    {
        { [.. IdAndName, 5, 0, 0], "wanted" },
        { [.. IdAndName, 5, 0, 0, 0, 255, 255], "wanted" },
        { [.. IdAndName, 5, 0, 0, 0, 0, 0, 5, 0, 0, 0, 0, 0], "repeat id : 5" },
        { [2, 2, 0, .. "id"u8, 2, 0, .. "id"u8, 1, 1, 1, 0, 0, 0, 1, 0, 0, 0], "repeat key : id" },
        { [1, 1, 0, .. "x"u8, 1, 1, 0, 0, 0], "can't find key id" },
        { [1, 2, 0, .. "id"u8, 3, 1], "unexpected type : " },
        { [2, 2, 0, .. "id"u8, 1, 0, .. "b"u8, 1, 6, 1, 0, 0, 0, 2, .. "1x"u8], "letters" },
    };

    [Theory]
    [MemberData(nameof(Broken))]
    public void RefusesABrokenFile(byte[] data, string message)
    {
        OLogger.Enabled = true;
        using var logged = new LogLines();
        var table = Parse(data);
        Assert.False(table.IsLoaded);
        // One bad row drops the whole table: with the repeated id, the first row had been read
        // without trouble.
        Assert.Equal(0, table.LineCount);
        Assert.Contains(message, Assert.Single(logged));
    }

    [Fact]
    public void AFileCanHoldNothing()
    {
        // Zero columns make a valid file, but a file without even that byte does not.
        Assert.True(Parse([0]).IsLoaded);
        Assert.False(Parse([]).IsLoaded);
        Assert.False(new DataTable("none").Parse(null));
    }

    private static DataTable Parse(byte[] data)
    {
        var table = new DataTable("test.ob");
        Assert.Equal(table.Parse(data), table.IsLoaded);
        return table;
    }
}
