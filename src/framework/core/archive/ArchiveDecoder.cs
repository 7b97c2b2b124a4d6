using System.Diagnostics.CodeAnalysis;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Core.Archive;

/// <summary>
/// Reads a whole archive at once. Its record then asks for the fields it knows, in any order, each with the
/// value to take when the file has none or one of another kind.
/// </summary>
public sealed class ArchiveDecoder(ArchiveReadStream stream)
{
    /// <summary>
    /// Twice what a save needs. Every level may claim all bytes that are left, so this also bounds the memory.
    /// </summary>
    private const int MaxDepth = 16;

    private readonly Dictionary<string, object?> _cacheList = new(8);

    /// <summary>A newer version has written kinds of values that this one doesn't know: the rest was not read.</summary>
    public bool HasUnknownKinds { get; private set; }

    private int Depth { get; init; }

    /// <summary>Ends quietly at a blank key or an unknown tag.</summary>
    public void Flush()
    {
        while (stream.CanRead())
        {
            var key = stream.ReadString();
            var type = (ArchiveDataType)stream.ReadInt8();
            HasUnknownKinds |= type > ArchiveDataType.Sub;
            if (string.IsNullOrWhiteSpace(key) || type is ArchiveDataType.Error or > ArchiveDataType.Sub)
                return;
            _cacheList.Add(key, ReadValue(type));
        }
    }

    public T Read<T>(string key, T defaultValue) => Find<T>(key, out var value) ? value : defaultValue;

    /// <summary>A stored array shorter than the default is filled up from it.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public T[]? ReadArray<T>(string key, T[]? defaultValue)
    {
        if (!Find<T[]>(key, out var stored))
            return defaultValue;
        return stored.Length < defaultValue?.Length ? Fit(stored, defaultValue) : stored;
    }

    /// <summary>A stored array with too few rows or columns takes the default's size and its missing cells.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public T[,]? ReadArray2<T>(string key, T[,]? defaultValue)
    {
        if (!Find<T[,]>(key, out var stored))
            return defaultValue;
        var isSmaller = stored.GetLength(0) < defaultValue?.GetLength(0)
            || stored.GetLength(1) < defaultValue?.GetLength(1);
        return isSmaller ? Fit(stored, defaultValue) : stored;
    }

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public Dictionary<K, V>? ReadDictionary<K, V>(string key, Dictionary<K, V>? defaultValue)
        where K : notnull =>
        Join(ReadArray<K>(key + "_key", null), ReadArray<V>(key + "_value", null)) ?? defaultValue;

    public T ReadSub<T>(string key)
        where T : class, IArchiveInfo, new() => Find<T>(key, out var value) ? value : new T();

    /// <summary>Without the empty places; none when the key is missing.</summary>
    public List<T> ReadSubList<T>(string key)
        where T : class, IArchiveInfo => [.. (ReadSubArray<T?>(key, null) ?? []).OfType<T>()];

    /// <summary>As long as the default when there is one: more stored records are dropped.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public T[]? ReadSubArray<T>(string key, T[]? defaultValue)
        where T : class?, IArchiveInfo? =>
        Find<IArchiveInfo?[]>(key, out var stored) ? Fit(stored, defaultValue) : defaultValue;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public T[,]? ReadSubArray2<T>(string key, T[,]? defaultValue)
        where T : class?, IArchiveInfo? =>
        Find<IArchiveInfo?[,]>(key, out var stored) ? Fit(stored, defaultValue) : defaultValue;

    public Dictionary<K, V>? ReadSubDictionary<K, V>(string key)
        where K : notnull
        where V : class?, IArchiveInfo? => ReadSubDictionary<K, V>(key + "_key", key + "_value");

    public Dictionary<K, V>? ReadSubDictionary<K, V>(string keysKey, string valuesKey)
        where K : notnull
        where V : class?, IArchiveInfo? => Join(ReadArray<K>(keysKey, null), ReadSubArray<V>(valuesKey, null));

    private bool Find<T>(string key, [NotNullWhen(true)] out T? value)
    {
        value = default;
        if (!_cacheList.TryGetValue(key, out var stored))
            return false;
        if (stored is T found)
        {
            value = found;
            return true;
        }
        var message = $"archive type error : {key} - {typeof(T).Name}";
        OrvoHooks.CrashReport?.Invoke(new OrvoException(message));
        OLogger.OWarning(message);
        return false;
    }

    private static T[] Fit<T>(Array stored, T[]? defaultValue)
    {
        var result = (T[]?)defaultValue?.Clone() ?? new T[stored.Length];
        Array.Copy(stored, result, Math.Min(stored.Length, result.Length));
        return result;
    }

    private static T[,] Fit<T>(Array stored, T[,]? defaultValue)
    {
        var storedColumns = stored.GetLength(1);
        var result = (T[,]?)defaultValue?.Clone() ?? new T[stored.GetLength(0), storedColumns];
        var columns = result.GetLength(1);
        for (var row = 0; row < Math.Min(stored.GetLength(0), result.GetLength(0)); row++)
            Array.Copy(stored, row * storedColumns, result, row * columns, Math.Min(storedColumns, columns));
        return result;
    }

    private static Dictionary<K, V>? Join<K, V>(K[]? keys, V[]? values)
        where K : notnull
    {
        if (keys is null || keys.Length != values?.Length)
            return null;
        var result = new Dictionary<K, V>(keys.Length);
        for (var i = 0; i < keys.Length; i++)
            result[keys[i]] = values[i];
        return result;
    }

    private object? ReadValue(ArchiveDataType type) => type switch
    {
        ArchiveDataType.Sub => ReadRecord(stream.ReadString()),
        ArchiveDataType.Array => ReadRecords(),
        ArchiveDataType.Array2 => ReadRecordGrid(),
        _ => ArchiveValue.Get(type).Read(stream),
    };

    /// <summary>Null for an unknown name, so that whoever asks for the record gets a new one.</summary>
    private IArchiveInfo? ReadRecord(string typeName)
    {
        if (Depth == MaxDepth)
            throw new OrvoException($"records are nested more than {MaxDepth} deep");
        var inner = stream.ReadStream();
        if (ArchiveRegister.Create(typeName) is not { } record)
            return null;
        var decoder = new ArchiveDecoder(inner) { Depth = Depth + 1 };
        decoder.Flush();
        HasUnknownKinds |= decoder.HasUnknownKinds;
        record.Decode(decoder);
        return record;
    }

    private IArchiveInfo?[]? ReadRecords()
    {
        var count = stream.ReadInt16();
        if (count == -1)
            return null;
        var typeName = stream.ReadString();
        stream.Expect(count);
        var records = new IArchiveInfo?[count];
        var areKnown = true;
        for (var i = 0; i < count; i++)
            areKnown &= ReadCell(typeName, out records[i]);
        return areKnown ? records : null;
    }

    private IArchiveInfo?[,]? ReadRecordGrid()
    {
        var rows = stream.ReadInt16();
        var columns = stream.ReadInt16();
        var typeName = stream.ReadString();
        if (rows == 0)
            return null;
        stream.Expect(rows < 0 ? rows : rows * columns);
        var records = new IArchiveInfo?[rows, columns];
        var areKnown = true;
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                areKnown &= ReadCell(typeName, out records[row, column]);
        return areKnown ? records : null;
    }

    /// <summary>False for a record that is there but of an unknown name.</summary>
    private bool ReadCell(string typeName, out IArchiveInfo? record)
    {
        var isPresent = stream.ReadBool();
        record = isPresent ? ReadRecord(typeName) : null;
        return record != null || !isPresent;
    }
}
