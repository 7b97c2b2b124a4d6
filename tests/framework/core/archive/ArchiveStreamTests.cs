/*
 * Pins the byte layout that ArchiveWriteStream produces and checks that ArchiveReadStream undoes
 * it. Each row of Values pairs the expected bytes with one write and one read; the theory writes,
 * compares, then reads back until nothing is left. The other tests feed the reader hand-made bytes
 * through Read, or write more than a 16-bit count can hold.
 */
using OrvoFramework.Core.Archive;

namespace OrvoFramework.Tests.Core.Archive;

public sealed class ArchiveStreamTests
{
    /// <summary>
    /// Numbers are little-endian, and strings and arrays start with a 16-bit count. A string counts
    /// UTF-8 bytes, so é has the count 2; a BigInteger is stored as its decimal text. A null array
    /// has the count -1 (FFFF), an empty one 0. Two-dimensional arrays store both counts and then
    /// the cells row by row, so int[0, 5] keeps its 5.
    /// </summary>
    public static TheoryData<string, Action<ArchiveWriteStream>, Func<ArchiveReadStream, object?>, object?> Values =>
    new()
    {
        { "0300616263", s => s.WriteString("abc"), s => s.ReadString(), "abc" },
        { "0000", s => s.WriteString(""), s => s.ReadString(), "" },
        { "0200C3A9", s => s.WriteString("é"), s => s.ReadString(), "é" },
        { "01", s => s.WriteBool(true), s => s.ReadBool(), true },
        { "FFFF", s => s.WriteInt16(-1), s => s.ReadInt16(), (short)-1 },
        { "FEFFFFFF", s => s.WriteInt32(-2), s => s.ReadInt32(), -2 },
        { "FFFFFFFF", s => s.WriteUInt32(uint.MaxValue), s => s.ReadUInt32(), uint.MaxValue },
        { "0000000000000080", s => s.WriteInt64(long.MinValue), s => s.ReadInt64(), long.MinValue },
        { "0000C03F", s => s.WriteFloat(1.5f), s => s.ReadFloat(), 1.5f },
        { "0000000000002940", s => s.WriteDouble(12.5), s => s.ReadDouble(), 12.5 },
        { "03002D3132", s => s.WriteBigInteger(-12), s => s.ReadBigInteger(), new BigInteger(-12) },
        { "FFFF", s => s.WriteArrayInt32(null), s => s.ReadArrayInt32(), null },
        { "0000", s => s.WriteArrayInt32([]), s => s.ReadArrayInt32(), Array.Empty<int>() },
        { "02000100", s => s.WriteArrayBool([true, false]), s => s.ReadArrayBool(), new[] { true, false } },
        { "0100010078", s => s.WriteArrayString(["x"]), s => s.ReadArrayString(), new[] { "x" } },
        {
            "02000300010000000200000003000000040000000500000006000000",
            s => s.WriteArray2Int32(new[,] { { 1, 2, 3 }, { 4, 5, 6 } }),
            s => s.ReadArray2Int32(),
            new[,] { { 1, 2, 3 }, { 4, 5, 6 } }
        },
        { "00000500", s => s.WriteArray2Int32(new int[0, 5]), s => s.ReadArray2Int32(), new int[0, 5] },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void ValuesHaveFixedBytes(
        string bytes,
        Action<ArchiveWriteStream> write,
        Func<ArchiveReadStream, object?> read,
        object? value)
    {
        var written = new ArchiveWriteStream();
        write(written);
        Assert.Equal(bytes, Convert.ToHexString(written.GetRawBuffer()));
        var stream = new ArchiveReadStream(written.GetRawBuffer());
        Assert.Equal(value, read(stream));
        Assert.False(stream.CanRead());
    }

    [Fact]
    public void AnInnerStreamEndsOnItsOwn()
    {
        // The length of an inner stream takes 32 bits: 03000000 covers AA, BB and CC, and the
        // outer stream goes on at DD.
        var stream = Read("03000000AABBCCDD");
        Assert.Equal("AABBCC", Convert.ToHexString(stream.ReadStream().GetRawBuffer()));
        Assert.Equal(0xDD, stream.ReadInt8());
    }

    /// <summary>Counts that promise more than the bytes hold, negative ones among them.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("FF7F")]
    [InlineData("FEFF")]
    [InlineData("FF7FFF7F")]
    [InlineData("FEFFFEFF")]
    [InlineData("FFFFFF7F")]
    public void NothingIsReadPastTheEnd(string bytes)
    {
        Assert.Throws<EndOfStreamException>(() => Read(bytes).ReadInt64());
        Assert.Throws<EndOfStreamException>(() => Read(bytes).ReadStream());
        Assert.Throws<EndOfStreamException>(() => Read(bytes).ReadString());
        // FFFF is the count of a null array, not a broken one, so such bytes are left out here.
        // For a string the same count throws.
        if (!bytes.StartsWith("FFFF"))
            Assert.Throws<EndOfStreamException>(() => Read(bytes).ReadArray2Int32());
    }

    [Fact]
    public void OfWhatIsTooLongTheBeginningIsKept()
    {
        var written = new ArchiveWriteStream();
        // The limit is 32767 bytes, cut at a whole character: after 32766 letters the 4-byte
        // flower is dropped entirely, and of the 3-byte characters 32767 / 3 = 10922 stay.
        written.WriteString(new string('a', 32766) + "🌼");
        written.WriteString(new string('菜', 11000));
        written.WriteArrayInt32([.. Enumerable.Range(0, 40000)]);
        // Comes back as 7 only if the shortened counts agree with the bytes written after them.
        written.WriteInt8(7);

        var stream = new ArchiveReadStream(written.GetRawBuffer());
        Assert.Equal(new string('a', 32766), stream.ReadString());
        Assert.Equal(new string('菜', 10922), stream.ReadString());
        Assert.Equal(Enumerable.Range(0, 32767), stream.ReadArrayInt32());
        Assert.Equal(7, stream.ReadInt8());
    }

    private static ArchiveReadStream Read(string bytes) => new(Convert.FromHexString(bytes));
}
