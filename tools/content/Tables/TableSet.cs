namespace Tolvan.Content.Tables;

/// <summary>The game's tables by name. A table nobody has written yet is missing here and reported once.</summary>
public sealed class TableSet
{
    private readonly Dictionary<string, Table> _tables = [];

    public void Add(Table? table)
    {
        if (table is not null)
            _tables.Add(table.Name, table);
    }

    public Table? Find(string name) => _tables.GetValueOrDefault(name);
}
