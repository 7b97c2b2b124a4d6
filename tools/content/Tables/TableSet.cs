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

    /// <summary>A value every new game starts with.</summary>
    public int CoreData(string key) => this["core_data"].Rows.FirstOrDefault()?.Int(key) ?? 0;

    /// <summary>The table, without rows when it is missing.</summary>
    public Table this[string name] => Find(name) ?? new Table(name, default, []);
}
