/*
 * Builds a save in one growing byte array. Every value goes through Next, which reserves bytes at
 * the cursor, grows the array if needed and moves the cursor on. Texts and lists put their count
 * first, and BeginStream and EndStream put a byte length before a block. NoteMinor marks ranges
 * that HashMajor leaves out, so that a caller can tell whether anything else has changed. Clear
 * makes the stream ready for another use.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text;
using System.Text.Unicode;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Core.Archive;

/// <summary>
/// Little-endian values in memory, written at a cursor that usually stands at the end. Counts are 16 bits wide. A
/// longer text or list, which only others can have sent, must not stop all saving: its beginning is kept.
/// </summary>
public sealed class ArchiveWriteStream
{
    private byte[] _buffer = new byte[256];
    /// <summary>
    /// Ranges left out of HashMajor, which needs them in ascending order and without overlap.
    /// </summary>
    private readonly List<(int Start, int End)> _minor = [];
    private int _position;
    /// <summary>
    /// End of the written bytes; it stays where it is when the cursor seeks back to overwrite
    /// something.
    /// </summary>
    private int _length;

    public long Length => _length;

    /// <summary>
    /// A view, not a copy: after a later write it may show overwritten bytes or an array that Grow
    /// has replaced.
    /// </summary>
    internal ReadOnlySpan<byte> Bytes => _buffer.AsSpan(0, _length);

    internal int Position => _position;

    public void WriteBool(bool value) => WriteInt8(value ? (byte)1 : (byte)0);

    public void WriteInt8(byte value) => Next(1)[0] = value;

    public void WriteInt16(short value) => BinaryPrimitives.WriteInt16LittleEndian(Next(2), value);

    public void WriteInt32(int value) => BinaryPrimitives.WriteInt32LittleEndian(Next(4), value);

    public void WriteUInt32(uint value) => BinaryPrimitives.WriteUInt32LittleEndian(Next(4), value);

    public void WriteInt64(long value) => BinaryPrimitives.WriteInt64LittleEndian(Next(8), value);

    public void WriteFloat(float value) => BinaryPrimitives.WriteSingleLittleEndian(Next(4), value);

    public void WriteDouble(double value) => BinaryPrimitives.WriteDoubleLittleEndian(Next(8), value);

    public void WriteString(string value)
    {
        var count = Encoding.UTF8.GetByteCount(value);
        if (count > short.MaxValue)
        {
            // Cuts only between whole characters and reports both the UTF-16 units read and the
            // bytes written. Of 20000 two-byte letters, 16383 are kept, which take 32766 bytes;
            // half a letter is never stored.
            Utf8.FromUtf16(value, new byte[short.MaxValue], out var letters, out count);
            value = value[..letters];
        }
        WriteCount(count);
        Encoding.UTF8.GetBytes(value, Next(count));
    }

    public void WriteBigInteger(BigInteger value) => WriteString(value.ToString(CultureInfo.InvariantCulture));

    public void WriteVector2(Vector2 value)
    {
        WriteFloat(value.X);
        WriteFloat(value.Y);
    }

    public void WriteVector3(Vector3 value)
    {
        WriteFloat(value.X);
        WriteFloat(value.Y);
        WriteFloat(value.Z);
    }

    public void WriteVector2Int(Vector2Int value)
    {
        WriteInt32(value.X);
        WriteInt32(value.Y);
    }

    public void WriteVector3Int(Vector3Int value)
    {
        WriteInt32(value.X);
        WriteInt32(value.Y);
        WriteInt32(value.Z);
    }

    public void WriteArrayBool(bool[]? values) => WriteArray(values, static (stream, value) => stream.WriteBool(value));

    public void WriteArrayInt32(int[]? values) =>
        WriteArray(values, static (stream, value) => stream.WriteInt32(value));

    public void WriteArray2Int32(int[,]? values) =>
        WriteArray2(values, static (stream, value) => stream.WriteInt32(value));

    public void WriteArrayBigInteger(BigInteger[]? values) =>
        WriteArray(values, static (stream, value) => stream.WriteBigInteger(value));

    public void WriteArray2BigInteger(BigInteger[,]? values) =>
        WriteArray2(values, static (stream, value) => stream.WriteBigInteger(value));

    public void WriteArrayString(string[]? values) =>
        WriteArray(values, static (stream, value) => stream.WriteString(value));

    public void Seek(long offset, SeekOrigin origin) =>
        _position = ArchiveCursor.Seek(_position, _length, offset, origin);

    public byte[] GetRawBuffer() => Bytes.ToArray();

    /// <summary>
    /// File errors are logged and give false; any other exception reaches the caller.
    /// </summary>
    public bool Save(string filePath)
    {
        try
        {
            AtomicFile.Write(filePath, Bytes);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            OLogger.OError(exception.Message);
            return false;
        }
    }

    /// <summary>Leaves room for the length of what is written until <see cref="EndStream"/>.</summary>
    internal int BeginStream()
    {
        // The zero is a placeholder for EndStream. Begun at 10, it fills bytes 10 to 13 and 14 is
        // returned; if the block ends at 20, EndStream writes 6 at 10.
        WriteInt32(0);
        return _position;
    }

    /// <summary>
    /// The cursor must stand at the end of the block, since the length is measured up to it.
    /// </summary>
    internal void EndStream(int start) =>
        BinaryPrimitives.WriteInt32LittleEndian(_buffer.AsSpan(start - sizeof(int)), _position - start);

    /// <summary>Its room stays.</summary>
    internal void Clear()
    {
        (_position, _length) = (0, 0);
        // The old ranges would point into the next content and spoil its hash.
        _minor.Clear();
    }

    internal void NoteMinor(int start) => _minor.Add((start, _position));

    /// <summary>
    /// With 20 bytes and one minor range from 4 to 8, bytes 0 to 3 and 8 to 19 are hashed. HashCode
    /// is seeded anew in each process, so the result must not be stored or compared across runs.
    /// </summary>
    internal int HashMajor()
    {
        var hash = new HashCode();
        var position = 0;
        foreach (var (start, end) in _minor)
        {
            hash.AddBytes(Bytes[position..start]);
            position = end;
        }

        hash.AddBytes(Bytes[position..]);
        return hash.ToHashCode();
    }

    internal static T[] Fit<T>(T[] values)
    {
        if (values.Length <= short.MaxValue)
            return values;
        OLogger.OError($"The save holds only {short.MaxValue} of {values.Length} {typeof(T).Name}");
        return values[..short.MaxValue];
    }

    /// <summary>
    /// Throws on a count above 32767 instead of wrapping it: 65535 would become -1, the mark of a
    /// null array.
    /// </summary>
    internal void WriteCount(int count) => WriteInt16(checked((short)count));

    private void WriteArray<T>(T[]? values, Action<ArchiveWriteStream, T> write)
    {
        if (values is null)
        {
            // Keeps null apart from an empty array, whose count is 0.
            WriteCount(-1);
            return;
        }
        values = Fit(values);
        WriteCount(values.Length);
        foreach (var value in values)
            write(this, value);
    }

    private void WriteArray2<T>(T[,]? values, Action<ArchiveWriteStream, T> write)
    {
        WriteCount(values?.GetLength(0) ?? -1);
        if (values is null)
            return;
        WriteCount(values.GetLength(1));
        // Goes row by row, with the last index running fastest. An int[2, 3] becomes the counts 2
        // and 3 and then six values, 28 bytes in all.
        foreach (var value in values)
            write(this, value);
    }

    /// <summary>
    /// The caller must fill the whole span, because a grown array holds leftover memory.
    /// </summary>
    private Span<byte> Next(int count)
    {
        var start = _position;
        _position += count;
        if (_position > _buffer.Length)
            Grow();
        // Only after Grow, which copies Bytes: a length beyond the old array would make that slice
        // throw.
        _length = Math.Max(_length, _position);
        return _buffer.AsSpan(start, count);
    }

    /// <summary>In long strides and uncleared: only memory that is touched costs time.</summary>
    private void Grow()
    {
        // Four times the size, or just what is needed if that is more: 256 becomes 1024, but a
        // write that ends at 3002 gets 3002.
        var larger = GC.AllocateUninitializedArray<byte>(Math.Max(_position, _buffer.Length * 4));
        Bytes.CopyTo(larger);
        _buffer = larger;
    }
}
