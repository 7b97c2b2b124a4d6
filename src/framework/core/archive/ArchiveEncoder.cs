/*
 * Turns a record into keyed entries on an ArchiveWriteStream, in two phases. The Write methods
 * only put fields into a cache; Flush then writes key, type tag and value for them. Simple values
 * go through the ArchiveValue found for their type, while nested records are encoded during Flush
 * by an inner encoder on the same stream. Whoever creates an encoder must call Flush after the
 * record's Encode, or nothing reaches the stream.
 */
using System.Runtime.CompilerServices;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Core.Archive;

/// <summary>
/// Collects a record's fields under their keys and writes them on <see cref="Flush"/>, in the order in which
/// each key first came. Null writes nothing: the reader then takes its default.
/// </summary>
public sealed class ArchiveEncoder(ArchiveWriteStream stream)
{
    private readonly ArchiveWriteStream _stream = stream;
    /// <summary>
    /// Only the first _count slots are valid; later ones may still hold fields of an earlier
    /// record.
    /// </summary>
    private Field[] _cacheList = new Field[16];
    private int _count;

    /// <summary>Writes the records of this record, one after another.</summary>
    private ArchiveEncoder? _inner;

    public void Write<T>(string key, T value) => Cache(key, value);

    /// <summary>No reason to save by itself: a clock that runs on, or the place of somebody who strolls.</summary>
    public void WriteMinor<T>(string key, T value) => Cache(key, value, isMinor: true);

    public void WriteArray<T>(string key, T[]? value) => Cache(key, value);

    public void WriteArray2<T>(string key, T[,]? value) => Cache(key, value);

    /// <summary>As two arrays: the keys and, in the same order, the values.</summary>
    public void WriteDictionary<K, V>(string? key, IReadOnlyDictionary<K, V>? value, bool isMinor = false)
    {
        if (value is null || string.IsNullOrEmpty(key))
            return;
        Cache(key + "_key", value.Keys.ToArray(), isMinor);
        Cache(key + "_value", value.Values.ToArray(), isMinor);
    }

    public void WriteSub<T>(string key, T? value)
        where T : class, IArchiveInfo => Cache(key, value);

    public void WriteSubArray<T>(string key, T[]? value)
        where T : class?, IArchiveInfo? => Cache(key, value);

    public void WriteSubArray2<T>(string key, T[,]? value)
        where T : class?, IArchiveInfo? => Cache(key, value);

    public void WriteSubDictionary<K, V>(string? key, IReadOnlyDictionary<K, V>? value)
        where V : class?, IArchiveInfo? => WriteDictionary(key, value);

    /// <summary>For records that name the two arrays themselves.</summary>
    public void WriteSubDictionary<K, V>(string keysKey, string valuesKey, IReadOnlyDictionary<K, V> value)
        where V : class?, IArchiveInfo?
    {
        Cache(keysKey, value.Keys.ToArray());
        Cache(valuesKey, value.Values.ToArray());
    }

    // A game saves too seldom for the runtime to find out in time what is worth optimising.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Flush()
    {
        for (var i = 0; i < _count; i++)
        {
            var (key, kind, value, isMinor) = _cacheList[i];
            _stream.WriteString(key);
            if (kind is not null)
            {
                _stream.WriteInt8((byte)kind.Type);
                // Taken after the tag, so the range noted as minor begins at the value and leaves
                // out key and tag.
                var start = _stream.Position;
                kind.Write(_stream, value);
                if (isMinor)
                    _stream.NoteMinor(start);
            }
            else
            {
                // Without a kind the value holds records, which write their own tag. Minor fields
                // inside them are noted by the inner encoder's Flush.
                WriteRecords(value);
            }
        }
    }

    /// <summary>
    /// Keeps a reference to the value, not a copy: an array or record changed before Flush is
    /// written as changed.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Cache(string key, object? value, bool isMinor = false)
    {
        if (value is null)
            return;
        var kind = ArchiveValue.Find(value.GetType());
        if (kind is null && value is not (IArchiveInfo or IArchiveInfo?[] or IArchiveInfo?[,]))
            throw new OrvoException($"{key} is a {value.GetType()}, which can't be archived");
        // The index ends at the key's slot, or at _count when the key is new. The 17th key makes
        // _count 17, so the array grows from 16 to 34 before slot 16 is filled.
        var index = 0;
        while (index < _count && _cacheList[index].Key != key)
            index++;
        // A repeated key replaces the value in its old slot, because ArchiveDecoder adds entries
        // to a dictionary and would throw on a second one.
        if (index < _count)
            ReportRepeat(key);
        else if (++_count > _cacheList.Length)
            Array.Resize(ref _cacheList, 2 * _count);
        _cacheList[index] = new Field(key, kind, value, isMinor);
    }

    private static void ReportRepeat(string key)
    {
        var message = "archive repeat key : " + key;
        OrvoHooks.CrashReport?.Invoke(new OrvoException(message));
        OLogger.OWarning(message);
    }

    private void WriteRecords(object value)
    {
        switch (value)
        {
            case IArchiveInfo record:
                _stream.WriteInt8((byte)ArchiveDataType.Sub);
                _stream.WriteString(ArchiveRegister.NameOf(record.GetType()));
                WriteRecord(record);
                break;
            case IArchiveInfo?[] list:
                var records = ArchiveWriteStream.Fit(list);
                _stream.WriteInt8((byte)ArchiveDataType.Array);
                _stream.WriteCount(records.Length);
                WriteCells(records);
                break;
            case IArchiveInfo?[,] grid:
                _stream.WriteInt8((byte)ArchiveDataType.Array2);
                _stream.WriteCount(grid.GetLength(0));
                _stream.WriteCount(grid.GetLength(1));
                WriteCells(grid);
                break;
        }
    }

    private void WriteCells(Array records)
    {
        // One name serves the whole array and comes from its element type, so a cell of a derived
        // class is read back as the element type.
        _stream.WriteString(ArchiveRegister.NameOf(records.GetType().GetElementType()!));
        foreach (IArchiveInfo? record in records)
        {
            // A null cell is stored as this flag alone, so the cells after it keep their index.
            _stream.WriteBool(record != null);
            if (record != null)
                WriteRecord(record);
        }
    }

    private void WriteRecord(IArchiveInfo record)
    {
        // The frame lets the decoder read the record as a stream of its own. One inner encoder per
        // level is enough, because a record is finished before the next one begins.
        var start = _stream.BeginStream();
        (_inner ??= new ArchiveEncoder(_stream)).Encode(record);
        _stream.EndStream(start);
    }

    private void Encode(IArchiveInfo record)
    {
        // Drops the previous record's fields but keeps the array for reuse.
        _count = 0;
        record.Encode(this);
        Flush();
    }

    private readonly record struct Field(string Key, ArchiveValue? Kind, object Value, bool IsMinor);
}
