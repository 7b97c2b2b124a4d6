using System.Globalization;

namespace Tolvan.Content.Tables;

/// <summary>
/// One row. Cells that are missing or don't read as asked count as blank: the form check has named them.
/// </summary>
public sealed class Row(Table table, Place place, string[] cells)
{
    public Table Table { get; } = table;

    public Place Place { get; } = place;

    public int Id { get; } = Number(table.ColumnIndex("id") is >= 0 and var id && id < cells.Length ? cells[id] : "");

    /// <summary>How code calls the row; blank for most.</summary>
    public string CodeName => this[Table.Columns.Count];

    public string this[int column] => column >= 0 && column < cells.Length ? cells[column] : "";

    public string Text(string column) => this[Table.ColumnIndex(column)];

    public bool Has(string column) => Text(column).Length > 0;

    public bool Bool(string column) => Text(column) == "true";

    public int Int(string column) => Number(Text(column));

    /// <summary>Every whole number of the cell, whatever separates them.</summary>
    public int[] List(string column) =>
        Has(column) ? [.. Text(column).Split(',', '|', '&').Select(Number)] : [];

    /// <summary>The items of a weighted list or of several between &amp;.</summary>
    public IEnumerable<(int Id, int Count, int Weight)> Weighted(string column) =>
        Draws(column).SelectMany(list => list);

    /// <summary>The weighted lists between &amp;: one item is drawn from each.</summary>
    public IEnumerable<(int Id, int Count, int Weight)[]> Draws(string column) => Text(column).Split('&')
        .Select(list => list.Split(',', '|').Select(Number).Chunk(3).Where(item => item.Length == 3)
            .Select(item => (item[0], item[1], item[2])).ToArray());

    private static int Number(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
