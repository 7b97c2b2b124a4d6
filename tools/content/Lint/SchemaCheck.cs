/*
 * Holds the tables against the schema and notes in References which rows are named and which give
 * others. The public Check runs the private one for each schema, which goes through columns, ids,
 * cells and fixed rows. Only after that does it look for rows that nothing uses.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

/// <summary>Checks the tables against the schema: columns, cells, ids and fixed rows.</summary>
internal sealed class SchemaCheck(TableSet tables, References references, Report report)
{
    public void Check(IReadOnlyList<TableSchema> schemas)
    {
        foreach (var schema in schemas)
            Check(schema);
        // This can't join the loop above, since a row may be named by a table that comes later. A
        // row with a CodeName is exempt.
        foreach (var schema in schemas.Where(schema => schema.IsUsed))
            foreach (var row in tables[schema.Name].Rows
                .Where(row => row.CodeName.Length == 0 && !references.IsNamed(schema.Name, row.Id)))
                report.Warning(row.Place, $"id: nothing uses {row.Id}");
    }

    private void Check(TableSchema schema)
    {
        // A table that isn't there is passed over without a report here.
        if (tables.Find(schema.Name) is not { } table)
            return;
        CheckColumns(schema, table);
        CheckIds(schema, table);
        foreach (var row in table.Rows)
            foreach (var rule in schema.Rules)
                CheckCell(row, rule);
        foreach (var rows in schema.FixedRows)
            CheckFixedRows(table, rows);
    }

    private void CheckColumns(TableSchema schema, Table table)
    {
        foreach (var column in schema.Columns.Except(table.Columns))
            report.Error(table.Place, $"the column {column.Name}:{column.Type} is missing");
        foreach (var column in table.Columns.Except(schema.Columns))
            report.Error(table.Place, $"nothing reads a column {column.Name}:{column.Type}");
    }

    private void CheckIds(TableSchema schema, Table table)
    {
        if (table.Rows.Count == 0 && schema.IsNeeded)
            report.Error(table.Place, "the game can't start without a row here");
        else if (table.Rows.Count == 0)
            report.Warning(table.Place, "no rows");
        // Ids 1, 2 and 4 make a count of 3, so 3 is reported. Counting an id once keeps duplicates
        // from stretching the range.
        var count = table.Rows.DistinctBy(row => row.Id).Count();
        for (var id = 1; schema.IsGapless && id <= count; id++)
            if (table[id] is null)
                report.Error(table.Place, $"id: {id} is left out, the ids must run from 1 to {count}");
    }

    private void CheckCell(Row row, ColumnRule rule)
    {
        // A rule with a condition applies only where the row's other cell lies in the given
        // values. A rule whose column isn't in the table has no cell to read.
        if (row.Table.ColumnIndex(rule.Column) < 0
            || (rule.When is { } when && !when.Values.InRange(row.Int(when.Column))))
            return;
        foreach (var problem in rule.Rule.Check(row.Text(rule.Column), tables, Name))
            report.Error(row.Place, $"{rule.Column}: {problem}");

        // Goes to the rule as a callback for the rows that the cell names. It marks them as used
        // and, if the column gives something, records a gift from this row to them.
        void Name(string table, int id)
        {
            references.Add(table, id);
            if (rule.Gives != Gives.Nothing)
                references.AddGift((row.Table.Name, row.Id), (table, id), rule.Gives == Gives.Freely);
        }
    }

    private void CheckFixedRows(Table table, FixedRows rows)
    {
        foreach (var id in rows.Ids.SelectMany(range => Enumerable.Range(range.First, range.Last - range.First + 1)))
        {
            // The game itself asks for these ids, so they count as used even if no cell names
            // them.
            references.Add(table.Name, id);
            if (table[id] is not { } row)
                report.Error(table.Place, $"id: {id} is missing, the game asks for it");
            else
                foreach (var (column, values) in rows.Cells)
                    if (!values.Accepts(row.Int(column), tables, references.Add))
                        report.Error(row.Place, $"{column}: {row.Int(column)} is not {values}, which {id} must have");
        }
    }
}
