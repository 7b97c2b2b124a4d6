using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>
/// Rules that tie cells, rows or tables together, by topic. A single cell's rule belongs into the schema.
/// </summary>
internal abstract class RuleSet(TableSet tables, Report report)
{
    protected TableSet Tables { get; } = tables;

    protected Report Report { get; } = report;

    public abstract void Check();

    protected Row? Find(string table, int id) => Tables[table][id];

    protected Row? Element(int id) => Find("world_element", id);

    protected Row? Worker(int id) => Find("world_npc", id);

    protected Row? Producer(int id) => Find("world_fission", id);

    protected Row? Chain(int id) => Find("chain", id);

    protected Row? Mission(int id) => Find("world_mission", id);

    /// <summary>Reports the cell unless the rule holds.</summary>
    protected void Must(Row row, string column, string rule, bool holds)
    {
        if (!holds)
            Report.Error(row.Place, $"{column}: {rule}{Name(row)}");
    }

    /// <summary>Follows rows from one to the next and reports a chain that comes back to itself.</summary>
    protected void MustEnd(string table, string column, Func<Row, int> next)
    {
        foreach (var first in Tables[table].Rows)
        {
            var seen = new HashSet<int>();
            for (var row = first; row is not null && seen.Add(row.Id); row = Tables[table][next(row)])
                Must(row, column, $"leads back to {first.Id}", next(row) != first.Id);
        }
    }

    /// <summary>The rows of a run share a line, so the id is told too.</summary>
    private static string Name(Row row) => row.Table.ColumnIndex("id") < 0 ? "" : $" ({row.Id})";
}
