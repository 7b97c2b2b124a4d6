/*
 * Keeps the cells of a row under unique column names; DataTable fills it while parsing, and
 * readers fetch typed values with Get.
 */
namespace OrvoFramework.Game;

/// <summary>One row of a data table: its cells by column name.</summary>
public sealed class DataLine
{
    private readonly Dictionary<string, BaseDataEntity> _dataList;

    public DataLine() : this(0)
    {
    }

    internal DataLine(int columns) => _dataList = new Dictionary<string, BaseDataEntity>(columns);

    public void Add(string key, BaseDataEntity value)
    {
        if (!_dataList.TryAdd(key, value))
            throw new OrvoException($"repeat key : {key}");
    }

    /// <summary>
    /// The type must match exactly, without conversion: a cell stored as short throws when asked
    /// for as int.
    /// </summary>
    public T Get<T>(string key)
    {
        if (!_dataList.TryGetValue(key, out var cell))
            throw new OrvoException($"can't find key {key}");
        return cell is DataEntity<T> entity
            ? entity.Get()
            : throw new OrvoException($"unexpected type : {typeof(T).Name} in {key}");
    }
}
