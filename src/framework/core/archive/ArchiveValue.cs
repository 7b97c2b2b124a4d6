/*
 * Maps each non-record type to its tag, writer and reader. A value about to be written is looked
 * up by its .NET type through Find, and a tag is turned back into its entry through Get. Both use
 * the one table Kinds, so a new kind needs just one more row there, at the place that its tag
 * demands.
 */
using Kind = OrvoFramework.Core.Archive.ArchiveDataType;

namespace OrvoFramework.Core.Archive;

/// <summary>How each kind of value that is no record is written and read.</summary>
internal sealed record ArchiveValue(
    ArchiveDataType Type,
    Type ValueType,
    Action<ArchiveWriteStream, object> Write,
    Func<ArchiveReadStream, object?> Read)
{
    /// <summary>In the order of their tags, from 1.</summary>
    private static readonly ArchiveValue[] Kinds =
    [
        Of(Kind.Bool, static (s, v) => s.WriteBool(v), static s => s.ReadBool()),
        Of(Kind.Int8, static (s, v) => s.WriteInt8(v), static s => s.ReadInt8()),
        Of(Kind.Int16, static (s, v) => s.WriteInt16(v), static s => s.ReadInt16()),
        Of(Kind.Int32, static (s, v) => s.WriteInt32(v), static s => s.ReadInt32()),
        Of(Kind.UInt32, static (s, v) => s.WriteUInt32(v), static s => s.ReadUInt32()),
        Of(Kind.Int64, static (s, v) => s.WriteInt64(v), static s => s.ReadInt64()),
        Of(Kind.Float, static (s, v) => s.WriteFloat(v), static s => s.ReadFloat()),
        Of(Kind.Double, static (s, v) => s.WriteDouble(v), static s => s.ReadDouble()),
        Of(Kind.String, static (s, v) => s.WriteString(v), static s => s.ReadString()),
        Of(Kind.BigInteger, static (s, v) => s.WriteBigInteger(v), static s => s.ReadBigInteger()),
        Of(Kind.Vector2, static (s, v) => s.WriteVector2(v), static s => s.ReadVector2()),
        Of(Kind.Vector3, static (s, v) => s.WriteVector3(v), static s => s.ReadVector3()),
        Of(Kind.Vector2Int, static (s, v) => s.WriteVector2Int(v), static s => s.ReadVector2Int()),
        Of(Kind.Vector3Int, static (s, v) => s.WriteVector3Int(v), static s => s.ReadVector3Int()),
        Of(Kind.ArrayBool, static (s, v) => s.WriteArrayBool(v), static s => s.ReadArrayBool()),
        Of(Kind.ArrayInt32, static (s, v) => s.WriteArrayInt32(v), static s => s.ReadArrayInt32()),
        Of(Kind.Array2Int32, static (s, v) => s.WriteArray2Int32(v), static s => s.ReadArray2Int32()),
        Of(Kind.ArrayBigInteger, static (s, v) => s.WriteArrayBigInteger(v), static s => s.ReadArrayBigInteger()),
        Of(Kind.Array2BigInteger, static (s, v) => s.WriteArray2BigInteger(v), static s => s.ReadArray2BigInteger()),
        Of(Kind.ArrayString, static (s, v) => s.WriteArrayString(v), static s => s.ReadArrayString()),
    ];

    /// <summary>
    /// Must stand below Kinds, since static fields are initialized in textual order. Two rows with
    /// the same value type would make ToDictionary throw and the whole type unusable.
    /// </summary>
    private static readonly Dictionary<Type, ArchiveValue> ByValueType =
        Kinds.ToDictionary(static kind => kind.ValueType);

    /// <summary>
    /// Matches the exact type: int[] is found, List&lt;int&gt; is not and gives null.
    /// </summary>
    public static ArchiveValue? Find(Type valueType) => ByValueType.GetValueOrDefault(valueType);

    /// <summary>
    /// Tag 1 is index 0, the bool, and tag 20 is the last row, the string array. Any tag outside 1
    /// to 20 throws an index error.
    /// </summary>
    public static ArchiveValue Get(ArchiveDataType type) => Kinds[(int)type - 1];

    /// <summary>
    /// T is inferred from what the read lambda returns, so a reader's return type also decides the
    /// key in ByValueType. The cast unboxes exactly: a boxed int given to the Int64 row throws
    /// rather than widens.
    /// </summary>
    private static ArchiveValue Of<T>(
        Kind type,
        Action<ArchiveWriteStream, T> write,
        Func<ArchiveReadStream, T?> read) =>
        new(type, typeof(T), (stream, value) => write(stream, (T)value), stream => read(stream));
}
