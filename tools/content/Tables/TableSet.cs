namespace Tolvan.Content.Tables;

/// <summary>The game's tables by name. A table nobody has written yet is missing here and reported once.</summary>
public sealed class TableSet
{
    private readonly Dictionary<string, Table> _tables = [];

    public IEnumerable<Table> All => _tables.Values;

    public static TableSet Read(string contentFolder, IEnumerable<string> names, Report report)
    {
        var tables = new TableSet();
        foreach (var name in names)
            if (TableSource.Read(contentFolder, name, report) is { } table)
                tables._tables.Add(name, table);
        return tables;
    }

    public Table? Find(string name) => _tables.GetValueOrDefault(name);
}
