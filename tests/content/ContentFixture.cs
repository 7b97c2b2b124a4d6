/*
 * Gives a test a temporary content folder, which it fills with With or WithRealContent and which
 * Dispose deletes. Change and Add then alter a table that is already there, both through Rewrite,
 * which reads the whole table and writes it anew. The methods that return the fixture can be
 * chained.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Tests;

/// <summary>A small content folder, written for one test.</summary>
internal sealed class ContentFixture : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("tolvan-content-").FullName;

    /// <summary>Writes a file. Blanks between cells stand for the tabs of a table.</summary>
    public ContentFixture With(string file, params string[] lines)
    {
        var path = Path.Combine(Folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Two blanks make a tab, and only in .tsv files; a single blank stays part of its cell.
        File.WriteAllLines(path, file.EndsWith(".tsv") ? lines.Select(line => line.Replace("  ", "\t")) : lines);
        return this;
    }

    public ContentFixture WithRealContent()
    {
        var source = ContentFolder.Find();
        // Only the tables and the store are copied, not the pictures or sounds.
        foreach (var path in new[] { "data", "store" }.SelectMany(folder =>
                Directory.GetFiles(Path.Combine(source, folder), "*", SearchOption.AllDirectories)))
        {
            var copy = Path.Combine(Folder, Path.GetRelativePath(source, path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // Fails if the file exists already, so call this before writing anything of the same
            // name.
            File.Copy(path, copy);
        }
        return this;
    }

    /// <summary>Gives one column of some rows another value.</summary>
    public void Change(string name, string column, string value, params int[] ids) => Rewrite(name, [], (row, cell) =>
        cell == column && ids.Contains(row.Id) ? value : row.Text(cell));

    /// <summary>Adds a row, such as "id=7 params=3,4"; what it doesn't name is as in the row it is `like`.</summary>
    public ContentFixture Add(string name, int like, string cells)
    {
        // Blanks part the cells and the equals sign parts name from value, so a value can hold
        // neither. A column named twice throws.
        var values = cells.Split(' ').Select(cell => cell.Split('=')).ToDictionary(cell => cell[0], cell => cell[1]);
        Rewrite(name, [(like, values)], (row, cell) => row.Text(cell));
        return this;
    }

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    /// <summary>All rows plain.</summary>
    private void Rewrite(
        string name, (int Like, Dictionary<string, string> Cells)[] more, Func<Row, string, string> cellOf)
    {
        // Read before the files are deleted, since the new rows come from the old ones. `name`
        // must be a table that exists.
        var table = TableSource.Read(Folder, name, new Report())!;
        // A table may be spread over several files. They all go, and the one written below takes
        // their place.
        foreach (var file in TableSource.Files(Folder, name))
            File.Delete(file.Path);
        var columns = table.Columns.Select(column => column.Name).ToArray();
        // Old rows come first, then the added ones, under a header of `name:type`. Only the
        // table's own columns are written, so a misspelt one in Add is lost without a word.
        File.WriteAllLines(Path.Combine(Folder, $"data/cfg/{name}.tsv"), table.Rows
            .Select(row => columns.Select(column => cellOf(row, column)))
            .Concat(more.Select(row => columns.Select(
                column => row.Cells.GetValueOrDefault(column) ?? table[row.Like]!.Text(column))))
            .Prepend(table.Columns.Select(column => $"{column.Name}:{column.Type}"))
            .Select(cells => string.Join('\t', cells)));
    }
}
