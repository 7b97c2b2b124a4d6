using OrvoFramework;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;

namespace OrvoGame.Config;

/// <summary>A configuration table: its rows by id, in the order of the file.</summary>
public sealed class BaseCfg<T>
    where T : class, IBaseCfgLine<T>
{
    private readonly OrderedDictionary<int, T> _lineList = [];

    public int LineCount => _lineList.Count;

    /// <summary>Null when the table has no such row.</summary>
    public T? this[int id] => _lineList.TryGetValue(id, out var line) ? line : null;

    public IReadOnlyDictionary<int, T> GetLineList() => _lineList;

    public IReadOnlyList<int> GetKeyList() => _lineList.Keys;

    /// <summary>Stops at the first bad cell and names it in the log.</summary>
    public bool Parse(DataTable table)
    {
        try
        {
            foreach (var id in table.Keys())
                _lineList.Add(id, T.Parse(table.Line(id)!));
            return true;
        }
        catch (Exception exception) when (exception is OrvoException or ArgumentException)
        {
            OLogger.OError(exception.Message);
            return false;
        }
    }
}
