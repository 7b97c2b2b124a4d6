/*
 * Reads little-endian values from a buffer in memory, moving one position forward. Numbers and
 * strings take their bytes through Next, which has Expect check the count first; arrays and nested
 * streams also call Expect themselves before they allocate or slice. Callers must read in the
 * order in which the data was written, since the stream itself knows nothing of types or keys.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Core.Archive;

/// <summary>
/// Reads what <see cref="ArchiveWriteStream"/> writes. No length or count is believed before the bytes for it
/// are there: what reaches past the end fails with <see cref="EndOfStreamException"/>.
/// </summary>
public sealed class ArchiveReadStream
{
    /// <summary>
    /// Shared with the nested streams from ReadStream, which are slices of it and not copies.
    /// </summary>
    private ReadOnlyMemory<byte> _buffer;
    private int _position;

    public ArchiveReadStream()
    {
    }

    public ArchiveReadStream(byte[] buffer)
        : this(buffer.AsMemory())
    {
    }

    private ArchiveReadStream(ReadOnlyMemory<byte> buffer) => _buffer = buffer;

    public long Length => _buffer.Length;

    internal ReadOnlySpan<byte> Bytes => _buffer.Span;

    public bool Load(string filePath)
    {
        // An I/O or access failure gives false and keeps the old buffer and position; other
        // exceptions pass through to the caller.
        try
        {
            _buffer = BusyFile.Read(filePath);
            _position = 0;
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            OLogger.OError(exception.Message);
            return false;
        }
    }

    public bool CanRead() => _position < _buffer.Length;

    /// <summary>
    /// A byte other than 1 counts as false.
    /// </summary>
    public bool ReadBool() => ReadInt8() == 1;

    public byte ReadInt8() => Next(1)[0];

    public short ReadInt16() => BinaryPrimitives.ReadInt16LittleEndian(Next(2));

    public int ReadInt32() => BinaryPrimitives.ReadInt32LittleEndian(Next(4));

    public uint ReadUInt32() => BinaryPrimitives.ReadUInt32LittleEndian(Next(4));

    public long ReadInt64() => BinaryPrimitives.ReadInt64LittleEndian(Next(8));

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Next(4));

    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(Next(8));

    /// <summary>
    /// The length in front is a signed 16-bit count of UTF-8 bytes, not of characters; a negative
    /// one fails in Expect.
    /// </summary>
    public string ReadString() => Encoding.UTF8.GetString(Next(ReadInt16()));

    public BigInteger ReadBigInteger() =>
        BigInteger.Parse(ReadString(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    public Vector2 ReadVector2() => new(ReadFloat(), ReadFloat());

    public Vector3 ReadVector3() => new(ReadFloat(), ReadFloat(), ReadFloat());

    public Vector2Int ReadVector2Int() => new(ReadInt32(), ReadInt32());

    public Vector3Int ReadVector3Int() => new(ReadInt32(), ReadInt32(), ReadInt32());

    public bool[]? ReadArrayBool() => ReadArray(1, static stream => stream.ReadBool());

    public int[]? ReadArrayInt32() => ReadArray(4, static stream => stream.ReadInt32());

    public int[,]? ReadArray2Int32() => ReadArray2(4, static stream => stream.ReadInt32());

    /// <summary>
    /// An element takes at least 2 bytes, the length in front of its digits.
    /// </summary>
    public BigInteger[]? ReadArrayBigInteger() => ReadArray(2, static stream => stream.ReadBigInteger());

    public BigInteger[,]? ReadArray2BigInteger() => ReadArray2(2, static stream => stream.ReadBigInteger());

    public string[]? ReadArrayString() => ReadArray(2, static stream => stream.ReadString());

    public ArchiveReadStream ReadStream()
    {
        var count = ReadInt32();
        Expect(count);
        var inner = new ArchiveReadStream(_buffer.Slice(_position, count));
        // Skips the whole record at once, so this stream goes on behind it however much of the
        // inner one is read.
        _position += count;
        return inner;
    }

    public void Seek(long offset, SeekOrigin origin) =>
        _position = ArchiveCursor.Seek(_position, _buffer.Length, offset, origin);

    public byte[] GetRawBuffer() => _buffer.ToArray();

    /// <summary>Fails unless that many bytes are still to be read.</summary>
    internal void Expect(long count)
    {
        if (count < 0 || count > _buffer.Length - _position)
            throw new EndOfStreamException($"{count} bytes wanted at {_position} of {_buffer.Length}");
    }

    private T[]? ReadArray<T>(int leastSize, Func<ArchiveReadStream, T> read)
    {
        var count = ReadInt16();
        // A count of -1 stands for a null array, while 0 gives an empty one.
        if (count == -1)
            return null;
        // Checked before the allocation: 1000 ints need 4000 bytes still to be read. A count below
        // -1 stays negative and fails here too.
        Expect(count * leastSize);
        var values = new T[count];
        for (var i = 0; i < count; i++)
            values[i] = read(this);
        return values;
    }

    private T[,]? ReadArray2<T>(int leastSize, Func<ArchiveReadStream, T> read)
    {
        var rows = ReadInt16();
        if (rows == -1)
            return null;
        var columns = ReadInt16();
        // Negative rows are passed alone, because -2 rows times -3 columns would look like 6
        // cells. The long keeps 32767 * 32767 * 4 from overflowing an int.
        Expect(rows < 0 ? rows : (long)rows * columns * leastSize);
        var values = new T[rows, columns];
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                values[row, column] = read(this);
        return values;
    }

    private ReadOnlySpan<byte> Next(int count)
    {
        // Fails before the position moves, so a refused read consumes nothing.
        Expect(count);
        _position += count;
        return _buffer.Span.Slice(_position - count, count);
    }
}
