using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

/// <summary>Reads all tables and checks them. Run it before anything is built from them: one bad cell locks the game.</summary>
public static class Linter
{
    /// <summary>The tables to build; worth nothing when the report holds errors.</summary>
    public static IReadOnlyList<Table> Check(string contentFolder, Report report)
    {
        var schema = Schema.Read(contentFolder);
        var tables = new TableSet();
        foreach (var table in schema.Tables)
            tables.Add(table.IsRecord
                ? RecordSource.Read(contentFolder, table.Name, report)
                : TableSource.Read(contentFolder, table.Name, report));

        var check = new SchemaCheck(tables, new References(), report);
        foreach (var table in schema.Tables)
            check.Check(table);

        Table[] built = [.. schema.Tables.Where(table => !table.IsRecord).Select(table => tables.Find(table.Name)).OfType<Table>()];
        foreach (var table in built)
            TableWriter.Write(table, report);
        return built;
    }
}
