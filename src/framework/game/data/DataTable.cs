/*
 * Parse walks one byte buffer from front to back: ReadColumns takes the header, then ReadLine runs
 * until the bytes are used up. Every read goes through Take, which checks the bounds and moves
 * _index, so the order of the reads is the file format. An exception on the way is logged and
 * makes Parse return false. Afterwards rows are looked up by the value of their id column.
 */
using System.Buffers.Binary;
using System.Text;
using OrvoFramework.Core.Log;
using OrvoFramework.Helper;

namespace OrvoFramework.Game;

/// <summary>
/// A configuration table, read from its binary form: column names, column types, then rows to the end.
/// </summary>
public sealed class DataTable(string name)
{
    private readonly List<string> _keys = [];
    private readonly OrderedDictionary<int, DataLine> _dataLines = [];
    private byte[] _buffer = [];
    private int _index;

    public string Name { get; } = name;

    public bool IsLoaded { get; private set; }

    public int LineCount => IsLoaded ? _dataLines.Count : 0;

    public bool Parse(byte[]? data)
    {
        // Empty input returns before anything is reset, so an earlier table stays as it was.
        if (data is null || data.Length == 0)
            return false;
        IsLoaded = false;
        _keys.Clear();
        _dataLines.Clear();
        _index = 0;
        _buffer = data;
        try
        {
            var types = ReadColumns();
            while (_index < _buffer.Length)
                ReadLine(types);
            IsLoaded = true;
        }
        catch (Exception exception)
        {
            OLogger.OError(exception.Message);
        }
        return IsLoaded;
    }

    public DataLine? Line(int id) => _dataLines.GetValueOrDefault(id);

    /// <summary>The row ids in file order.</summary>
    public int[] Keys() => [.. _dataLines.Keys];

    public T? Value<T>(int id, string key) => Line(id) is { } line ? line.Get<T>(key) : default;

    private DataType[] ReadColumns()
    {
        // One byte holds the column count, so there are at most 255. All names come first, then
        // all types in the same order.
        var types = new DataType[ReadByte()];
        for (var i = 0; i < types.Length; i++)
            _keys.Add(ReadString2());
        for (var i = 0; i < types.Length; i++)
            types[i] = (DataType)ReadByte();
        return types;
    }

    private void ReadLine(DataType[] types)
    {
        var line = new DataLine(types.Length);
        for (var i = 0; i < types.Length; i++)
            if (ReadCell(types[i]) is { } cell)
                line.Add(_keys[i], cell);
        // Each row needs an Int column named id; a missing, differently typed or repeated id
        // throws and ends the parse.
        var id = line.Get<int>("id");
        if (!_dataLines.TryAdd(id, line))
            throw new OrvoException($"repeat id : {id}");
    }

    /// <summary>
    /// An unlisted type consumes no bytes and gives null, so ReadLine adds no cell for it.
    /// </summary>
    private BaseDataEntity? ReadCell(DataType type) => type switch
    {
        DataType.Int => new DataEntity<int>(ReadInt32()),
        DataType.Short => new DataEntity<short>(ReadInt16()),
        DataType.Byte => new DataEntity<byte>(ReadByte()),
        DataType.Bool => new DataEntity<bool>(ReadBool()),
        DataType.String => new DataEntity<string>(ReadString2()),
        DataType.BigInt => new DataEntity<BigInteger>(BigNumHelper.ToBigInt(ReadString())),
        DataType.IntArray => new DataEntity<int[]?>(ReadArray(ReadInt32)),
        DataType.ShortArray => new DataEntity<short[]?>(ReadArray(ReadInt16)),
        DataType.ByteArray => new DataEntity<byte[]?>(ReadArray(ReadByte)),
        DataType.BoolArray => new DataEntity<bool[]?>(ReadArray(ReadBool)),
        DataType.StringArray => new DataEntity<string[]?>(ReadArray(ReadString2)),
        _ => null,
    };

    private T[]? ReadArray<T>(Func<T> readElement)
    {
        var count = ReadByte();
        // A count of zero becomes a null array: the cell exists, but its value is null.
        if (count == 0)
            return null;
        var array = new T[count];
        for (var i = 0; i < count; i++)
            array[i] = readElement();
        return array;
    }

    private byte ReadByte() => Take(1)[0];

    private bool ReadBool() => ReadByte() != 0;

    private short ReadInt16() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));

    private int ReadInt32() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    private string ReadString() => Encoding.UTF8.GetString(Take(ReadByte()));

    /// <summary>
    /// The length takes two bytes here and one in ReadString. The inner read moves _index first, so
    /// Take starts right behind the length.
    /// </summary>
    private string ReadString2() => Encoding.UTF8.GetString(Take(ReadInt16()));

    private ReadOnlySpan<byte> Take(int count)
    {
        // With 10 bytes and _index at 8, a count of 4 exceeds the 2 left and throws. A negative
        // Int16 length is refused here too.
        if (count < 0 || count > _buffer.Length - _index)
            throw new OrvoException($"{count} bytes wanted at {_index} of {_buffer.Length}");
        var bytes = _buffer.AsSpan(_index, count);
        _index += count;
        return bytes;
    }
}
