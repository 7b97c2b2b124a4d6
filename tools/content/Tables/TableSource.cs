/*
 * Builds one table out of several tab-separated files. Read hands the same table by reference to
 * ReadFile for each file: the first header that reads creates it, and the others must match it.
 * Every later line is unfolded by the GlimBook, split into cells and added as one row, or as many
 * when its id cell describes a run. A FormatException is reported with its place and ends only the
 * work on that line, but in a header it ends the file.
 */
using OrvoFramework.Game;
using Tolvan.Content.Building;
using Tolvan.Content.Glims;

namespace Tolvan.Content.Tables;

/// <summary>
/// Reads a table from its tab-separated sources: every file below `data` that has its name or lies in a folder of that
/// name. All begin with the same line of columns, behind which `name` may stand: how code calls the rows.
/// </summary>
public static class TableSource
{
    private const string CodeName = "name";

    /// <summary>
    /// Null when there is no file or when no header could be read.
    /// </summary>
    public static Table? Read(string contentFolder, string name, Report report)
    {
        var files = Files(contentFolder, name).ToArray();
        if (files.Length == 0)
            report.Error(new Place($"content/data/cfg/{name}.tsv", 0), "the table is missing");
        var glims = new GlimBook(contentFolder, report);
        Table? table = null;
        foreach (var file in files)
            ReadFile(File.ReadAllLines(file.Path), name, file.Shown, glims, ref table, report);
        return table;
    }

    internal static IEnumerable<SourceFile> Files(string contentFolder, string name) =>
        SourceFile.All(contentFolder, "data", "*.tsv").Where(file => file.Name == name || file.Folder == name);

    private static void ReadFile(
        string[] lines, string name, string file, GlimBook glims, ref Table? table, Report report)
    {
        var header = true;
        var extra = 0;
        for (var i = 0; i < lines.Length; i++)
        {
            // Skipped lines still count in i, so a reported place is the true line in the file.
            if (string.IsNullOrWhiteSpace(lines[i]) || lines[i].StartsWith('#'))
                continue;
            var place = new Place(file, i + 1);
            try
            {
                if (header)
                    extra = ReadHeader(Cells(lines[i]), name, place, ref table);
                else
                    foreach (var line in glims.Unfold(lines[i]))
                        ReadRows(table!, place, Cells(line), extra, report);
                // Reached only when the header has read well, so table is set for the lines that
                // follow.
                header = false;
            }
            catch (FormatException fault)
            {
                report.Error(place, fault.Message);
                // Going on would take the next line for the header, as header is still true.
                if (header)
                    return;
            }
        }
        if (header)
            report.Error(new Place(file, 1), "the line with the columns is missing");
    }

    private static string[] Cells(string line) => line.Split('\t', StringSplitOptions.TrimEntries);

    /// <returns>How many cells may stand behind those of the table.</returns>
    private static int ReadHeader(string[] cells, string name, Place place, ref Table? table)
    {
        // The cells id:Int, title:String and name give two columns and an extra of 1.
        var extra = cells[^1] == CodeName ? 1 : 0;
        var columns = cells.SkipLast(extra).Where(cell => cell.Length > 0).Select(ReadColumn).ToArray();
        table ??= new Table(name, place, columns);
        // Column is a record, so names, types and their order must all be equal.
        if (!table.Columns.SequenceEqual(columns))
            throw new FormatException($"the columns differ from those of {table.Place.File}");
        return extra;
    }

    private static Column ReadColumn(string cell)
    {
        var parts = cell.Split(':');
        // TryParse also takes plain numbers; IsDefined turns away those that are no DataType.
        return parts.Length == 2 && Enum.TryParse<DataType>(parts[1], out var type) && Enum.IsDefined(type)
            ? new Column(parts[0], type)
            : throw new FormatException($"'{cell}' is not name:type");
    }

    private static void ReadRows(Table table, Place place, string[] cells, int extra, Report report)
    {
        // Blank cells at the end do no harm. With 2 columns and an extra of 1, the fourth cell is
        // the first that must be blank.
        if (cells.Skip(table.Columns.Count + extra).Any(cell => cell.Length > 0))
            throw new FormatException($"{cells.Length} cells for {table.Columns.Count} columns");
        var id = table.ColumnIndex("id");
        var run = id >= 0 && id < cells.Length ? Run.Read(cells[id]) : null;
        if (run is null)
            table.Add(new Row(table, place, cells), report);
        // Without a run the count is null, and comparing with null is false, so the loop doesn't
        // start.
        for (var n = 1; n <= run?.Count; n++)
            table.Add(new Row(table, place, run.Row(cells, id, n)), report);
    }
}
