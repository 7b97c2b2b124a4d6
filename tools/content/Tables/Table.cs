/*
 * Keeps rows in the order they were added and finds them by id, and columns by name. Add keeps a
 * row even when its id is taken and reports the clash, so the lookup by id gives the first such
 * row while Rows lists them all.
 */
using OrvoFramework.Game;

namespace Tolvan.Content.Tables;

public sealed record Column(string Name, DataType Type);

/// <summary>One table as its authors wrote it, runs unrolled.</summary>
public sealed class Table(string name, Place place, IReadOnlyList<Column> columns)
{
    private readonly Dictionary<string, int> _columnIndex = Index(columns);
    private readonly Dictionary<int, Row> _rowsById = [];
    private readonly List<Row> _rows = [];

    public string Name { get; } = name;

    public Place Place { get; } = place;

    public IReadOnlyList<Column> Columns { get; } = columns;

    public IReadOnlyList<Row> Rows => _rows;

    public Row? this[int id] => _rowsById.GetValueOrDefault(id);

    /// <summary>
    /// The -1 for an unknown column makes Row return a blank cell.
    /// </summary>
    public int ColumnIndex(string column) => _columnIndex.GetValueOrDefault(column, -1);

    public void Add(Row row, Report report)
    {
        _rows.Add(row);
        // Row gives 0 for an id that doesn't read, so two such rows clash here as well.
        if (!_rowsById.TryAdd(row.Id, row))
            report.Error(
                row.Place,
                $"id: {row.Id} stands already in {_rowsById[row.Id].Place.File}:{_rowsById[row.Id].Place.Line}");
    }

    private static Dictionary<string, int> Index(IReadOnlyList<Column> columns)
    {
        var index = new Dictionary<string, int>();
        for (var i = 0; i < columns.Count; i++)
            index.TryAdd(columns[i].Name, i);
        return index;
    }
}
