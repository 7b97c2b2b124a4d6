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

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
