/*
 * Pins how single values, records, arrays, grids and maps are encoded, and how reading falls back
 * on the caller's default. Record.Reread writes fields through an encoder and returns them as read
 * back, while Record.Read starts from raw bytes, which lets tests build entries that the encoder
 * would not write. An entry is a key with a two-byte length, a type byte and the value, numbers
 * lowest byte first. Fields that are missing or of another type give the default; input nested too
 * deep throws.
 */
using OrvoFramework.Core.Archive;

namespace OrvoFramework.Tests.Core.Archive;

public sealed class ArchiveFieldTests : FrameworkTest, IDisposable
{
    private readonly LogLines _lines = [];

    public ArchiveFieldTests()
    {
        // Records are stored under their type name, and reading has to turn that name back into a
        // type, so the types must be known before a test writes one.
        ArchiveRegister.Add<Record>();
        ArchiveRegister.Add<OtherRecord>();
    }

    public void Dispose() => _lines.Dispose();

    [Fact]
    public void EveryKindOfValueComesBackAsItWas()
    {
        object[] values =
        [
            true, (byte)200, (short)-3, -4, 5u, -6L, 7.5f, 8.5, "nine", new BigInteger(10),
            new Vector2(1, 2), new Vector3(1, 2, 3), new Vector2Int(-1, 2), new Vector3Int(1, -2, 3),
            new[] { true, false }, new[] { 1, 2 }, new[,] { { 1 }, { 2 } }, new BigInteger[] { 1, 2 },
            new BigInteger[,] { { 1, 2 } }, new[] { "a", "" },
        ];
        var fields = Record.Reread(e =>
        {
            // The values are passed as object, so the kind stored depends on the type at run time.
            // Reading falls back on "missing", which makes a lost value visible.
            for (var i = 0; i < values.Length; i++)
                e.Write($"{i}", values[i]);
        });
        Assert.Equal(values, values.Select((_, i) => fields.Read<object>($"{i}", "missing")));
    }

    [Fact]
    public void TheLastValueOfARepeatedKeyTakesTheFirstPlace()
    {
        var stream = new ArchiveWriteStream();
        var encoder = new ArchiveEncoder(stream);
        encoder.Write("Point", (byte)3);
        encoder.Write<string?>("None", null);
        encoder.Write("Last", true);
        encoder.Write("Point", (byte)5);
        // The encoder holds its entries back until Flush, which is what lets a later value replace
        // an earlier one.
        Assert.Equal(0, stream.Length);
        encoder.Flush();
        // Point stands first with the later value 5, the null has left no entry and Last follows.
        Assert.Equal("0500506F696E740205" + "04004C6173740101", Convert.ToHexString(stream.GetRawBuffer()));
        Assert.Equal(["Warning: [Warning] archive repeat key : Point"], _lines);
    }

    [Fact]
    public void RecordsAreStoredByNameAndMayBeMissingInAnArray()
    {
        var stream = new ArchiveWriteStream();
        var encoder = new ArchiveEncoder(stream);
        encoder.WriteSubArray("a", [new OtherRecord { Writer = e => e.Write("b", true) }, null]);
        encoder.Flush();
        var name = "OrvoFramework.Tests.Core.Archive.OtherRecord"u8;
        // After key and type byte come the count 2 and the type name, 44 (2C) bytes long and
        // written once for the array. Each element starts with 01 or 00 for present or missing; a
        // present one goes on with its length, here 5, and its fields.
        Assert.Equal(
            "01006115" + "0200" + "2C00" + Convert.ToHexString(name) + "01" + "05000000" + "0100620101" + "00",
            Convert.ToHexString(stream.GetRawBuffer()));

        var records = Record.Read(stream.GetRawBuffer()).ReadSubArray<Record?>("a", null)!;
        Assert.True(records[0]!.Fields.Read("b", false));
        Assert.Null(records[1]);
    }

    [Fact]
    public void ARecordOfAnUnknownNameReadsAsANewOne()
    {
        // "X" (58) is not a registered name. It stands in a single record, an array and a grid,
        // each with the length of its content, and "d" follows as a plain field.
        var fields = Record.Read(Convert.FromHexString(
            "010061" + "17" + "0100" + "58" + "05000000" + "0100620101"
            + "010062" + "15" + "0100" + "0100" + "58" + "01" + "05000000" + "0100620101"
            + "010063" + "16" + "0100" + "0100" + "0100" + "58" + "01" + "00000000"
            + "010064" + "01" + "01"));
        var fallback = new Record();
        Assert.NotNull(fields.ReadSub<Record>("a"));
        // In arrays and grids the default's element steps in, while the single record above is a
        // new one.
        Assert.Same(fallback, fields.ReadSubArray("b", [fallback])[0]);
        Assert.Same(fallback, fields.ReadSubArray2("c", new[,] { { fallback } })[0, 0]);
        // Reading "d" works only if the unknown records before it were skipped by their stated
        // length.
        Assert.True(fields.Read("d", false));
        Assert.Equal(3, _lines.Count);
        Assert.Equal("Warning: [Warning] archive type error : a - Record", _lines[0]);
    }

    /// <summary>
    /// Unregistered is not added in the constructor, so its name could not be resolved on reading;
    /// the write throws rather than store it.
    /// </summary>
    [Fact]
    public void ARecordThatCouldNotBeReadAgainIsNotWritten() =>
        Assert.Throws<OrvoException>(() => Record.Reread(e => e.WriteSub("a", new Unregistered())));

    [Fact]
    public void AMissingFieldIsSilentAndOneOfAnotherKindWarns()
    {
        var fields = Record.Reread(e => e.Write("a", (short)1));
        Assert.Equal(7, fields.Read("missing", 7));
        Assert.Empty(_lines);
        // A short is not converted to the int asked for: the default comes back, with a warning.
        Assert.Equal(7, fields.Read("a", 7));
        Assert.Equal(["Warning: [Warning] archive type error : a - Int32"], _lines);
    }

    /// <summary>
    /// The file gives the first two elements and the default the ones behind them: 1, 2, then 0, 9.
    /// A shorter default does not cut the stored array.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 0, 0, 9 }, new[] { 1, 2, 0, 9 })]
    [InlineData(new[] { 5 }, new[] { 1, 2 })]
    [InlineData(null, new[] { 1, 2 })]
    public void AShortArrayIsFilledUpFromTheDefault(int[]? fallback, int[] expected) =>
        Assert.Equal(expected, Record.Reread(e => e.WriteArray("a", [1, 2])).ReadArray("a", fallback));

    [Fact]
    public void ASmallGridTakesTheSizeOfTheDefault()
    {
        var fields = Record.Reread(e => e.WriteArray2("a", new[,] { { 1, 2 }, { 3, 4 } }));
        // The default has more rows, so its shape of 3 by 1 wins: 1 and 3 come from the file, the
        // second column is dropped and 9 fills the third row. A default smaller both ways leaves
        // the stored shape.
        Assert.Equal(new[,] { { 1 }, { 3 }, { 9 } }, fields.ReadArray2("a", new[,] { { 7 }, { 8 }, { 9 } }));
        Assert.Equal(new[,] { { 1, 2 }, { 3, 4 } }, fields.ReadArray2("a", new[,] { { 7 } }));
    }

    [Fact]
    public void RecordArraysAlwaysTakeTheSizeOfTheDefault()
    {
        var fields = Record.Reread(e =>
        {
            e.WriteSubArray("a", [new Record(), new Record(), new Record()]);
            e.WriteSubArray2("b", new Record?[,] { { new Record(), null } });
            e.WriteSubArray2("c", new Record[0, 4]);
        });
        // Unlike plain values, three stored records are cut to the two of the default; without a
        // default the stored count holds.
        Assert.Equal(2, fields.ReadSubArray("a", new Record?[2]).Length);
        Assert.Equal(3, fields.ReadSubArray<Record>("a", null)!.Length);
        var fallback = new Record();
        var grid = fields.ReadSubArray2<Record?>("b", new[,] { { fallback, fallback }, { fallback, fallback } });
        // The first cell comes from the file. The second was stored as null and stays null, as the
        // default only fills cells the file does not have.
        Assert.Equal([false, true], [grid[0, 0] == fallback, grid[0, 1] is null]);
        Assert.Same(fallback, grid[1, 1]);
        // A grid without rows comes back as the default, here null.
        Assert.Null(fields.ReadSubArray2<Record>("c", null));
    }

    [Fact]
    public void AMapIsTwoArraysOfOneLength()
    {
        var fields = Record.Reread(e =>
        {
            e.WriteDictionary("UpGradeResource", new Dictionary<int, int> { [7] = 1, [9] = 0 });
            e.WriteDictionary("Empty", new Dictionary<string, int>());
            e.WriteDictionary("", new Dictionary<string, int>());
            // A map named Odd would be read from these two arrays. With three keys and two values
            // they do not pair up, so the default is returned.
            e.WriteArray("Odd_key", [1, 2, 3]);
            e.WriteArray("Odd_value", [1, 2]);
        });
        Assert.Equal([7, 9], fields.ReadArray<int>("UpGradeResource_key", null)!);
        Assert.Equal(1, fields.ReadDictionary<int, int>("UpGradeResource", null)![7]);
        Assert.Empty(fields.ReadDictionary<string, int>("Empty", null)!);
        Assert.Null(fields.ReadDictionary<int, int>("Odd", null));
    }

    /// <summary>
    /// The entries have type byte 00, type byte 18 and a key of one space. The size of an unknown
    /// value is not known, so reading cannot go on behind it: "a" is kept, "c" is lost, and nothing
    /// is thrown.
    /// </summary>
    [Theory]
    [InlineData("0100620001")]
    [InlineData("0100621801")]
    [InlineData("0100200101")]
    public void AnUnknownTagOrABlankKeyEndsTheRecord(string entry)
    {
        var fields = Record.Read(Convert.FromHexString("0100610101" + entry + "0100630101"));
        Assert.True(fields.Read("a", false));
        Assert.False(fields.Read("c", false));
    }

    [Fact]
    public void RecordsNestedTooDeepFailInsteadOfEndingTheProgram()
    {
        var name = typeof(Record).FullName!;
        var stream = new ArchiveWriteStream();
        // Written from the outside in, in a loop. A level takes 10 bytes plus the name, so its
        // content is as long as the levels still to come. Reading 50,000 levels by recursion could
        // overflow the stack, which .NET cannot catch.
        for (var inside = 50_000; inside > 0; inside--)
        {
            stream.WriteString("a");
            stream.WriteInt8((byte)ArchiveDataType.Sub);
            stream.WriteString(name);
            stream.WriteInt32((inside - 1) * (10 + name.Length));
        }
        Assert.Throws<OrvoException>(() => Record.Read(stream.GetRawBuffer()));
    }

    [Fact]
    public void NestedGridsThatEachClaimTheWholeFileAreRefusedBeforeMemoryRunsOut()
    {
        const int side = 1000;
        var name = typeof(Record).FullName!;
        var stream = new ArchiveWriteStream();
        for (var inside = 200; inside > 0; inside--)
        {
            stream.WriteString("a");
            stream.WriteInt8((byte)ArchiveDataType.Array2);
            stream.WriteInt16(side);
            stream.WriteInt16(side);
            stream.WriteString(name);
            stream.WriteBool(true);
            // The million bytes at the end count as content at each level, so each claim of 1000
            // by 1000 cells seems covered by the bytes that remain.
            stream.WriteInt32((inside - 1) * (15 + name.Length) + side * side);
        }
        byte[] file = [.. stream.GetRawBuffer(), .. new byte[side * side]];
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<OrvoException>(() => Record.Read(file));
        // A million references take 8 MB in a 64-bit process, 1.6 GB for 200 grids. The bound of
        // 150 MB is passed after about 18, so the refusal has to come early. The counter covers
        // this thread alone and includes memory already collected.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 150_000_000);
    }

    private sealed class Unregistered : Record;
}
