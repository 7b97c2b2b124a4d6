using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

/// <summary>Reads all tables and checks them. Run it before anything is built from them: one bad cell locks the game.</summary>
public static class Linter
{
    public static TableSet Check(string contentFolder, Report report)
    {
        var schema = Schema.Read(contentFolder);
        var tables = TableSet.Read(contentFolder, schema.Tables.Select(table => table.Name), report);
        foreach (var table in tables.All)
            TableWriter.Write(table, report);
        var check = new SchemaCheck(tables, new References(), report);
        foreach (var table in schema.Tables)
            check.Check(table);
        return tables;
    }
}
