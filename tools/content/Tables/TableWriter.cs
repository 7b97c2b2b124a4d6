/*
 * Lays a table out as bytes: the number of columns, all their names, all their types, then the
 * cells row by row. No count of rows is written. A cell that can't be written is reported with its
 * row and column, and the work goes on, so that one pass names all such cells.
 */
using System.Text;

namespace Tolvan.Content.Tables;

/// <summary>Writes a table in the binary form the game reads.</summary>
public static class TableWriter
{
    public const string FileEnding = ".ob";

    /// <summary>The table's bytes, worth nothing when a cell was reported.</summary>
    public static byte[] Write(Table table, Report report)
    {
        var bytes = new MemoryStream();
        using var output = new BinaryWriter(bytes, Encoding.UTF8);
        output.Write((byte)table.Columns.Count);
        foreach (var column in table.Columns)
            CellWriter.WriteText(output, column.Name);
        foreach (var column in table.Columns)
            output.Write((byte)column.Type);
        // Row gives blank for cells its line left out, so short rows still go through every
        // column.
        foreach (var row in table.Rows)
            for (var i = 0; i < table.Columns.Count; i++)
                WriteCell(output, table.Columns[i], row, row[i], report);
        return bytes.ToArray();
    }

    private static void WriteCell(BinaryWriter output, Column column, Row row, string cell, Report report)
    {
        try
        {
            CellWriter.Write(output, column.Type, cell);
        }
        catch (FormatException fault)
        {
            report.Error(row.Place, $"{column.Name}: {fault.Message}");
        }
    }
}
