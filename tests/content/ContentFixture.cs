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
        File.WriteAllLines(path, file.EndsWith(".tsv") ? lines.Select(line => line.Replace("  ", "\t")) : lines);
        return this;
    }

    public ContentFixture WithRealContent()
    {
        var source = ContentFolder.Find();
        foreach (var path in Directory.GetFiles(Path.Combine(source, "data"), "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(Folder, Path.GetRelativePath(source, path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(path, copy);
        }
        return this;
    }

    /// <summary>Writes a table anew, all its rows plain, with another value in one column of some.</summary>
    public void Change(string name, string column, string value, params int[] ids)
    {
        var table = TableSource.Read(Folder, name, new Report())!;
        var path = Path.Combine(Folder, $"data/cfg/{name}");
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
        var changed = table.ColumnIndex(column);
        File.WriteAllLines($"{path}.tsv", table.Rows
            .Select(row => table.Columns.Select((_, i) => i == changed && ids.Contains(row.Id) ? value : row[i]))
            .Prepend(table.Columns.Select(cell => $"{cell.Name}:{cell.Type}"))
            .Select(cells => string.Join('\t', cells)));
    }

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
