/*
 * Pairs a file's path on disk with the "content/" name that messages show. All searches a folder
 * and its subfolders and passes each hit, relative to the content folder, to In, which builds both
 * names.
 */
namespace Tolvan.Content.Building;

/// <param name="Shown">The name under which messages speak of it, like "content/atlas/main/pictures.txt".</param>
internal readonly record struct SourceFile(string Path, string Shown)
{
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>The name of the folder it lies in.</summary>
    public string Folder => System.IO.Path.GetFileName(System.IO.Path.GetDirectoryName(Path))!;

    public static SourceFile In(string contentFolder, string path) =>
        new(System.IO.Path.Combine(contentFolder, path), $"content/{path}");

    public static IEnumerable<SourceFile> All(string contentFolder, string folder, string pattern)
    {
        var path = System.IO.Path.Combine(contentFolder, folder);
        // A missing folder gives an empty result. Ordinal order keeps the sequence the same
        // however the disk lists its files.
        return !Directory.Exists(path) ? [] : Directory.GetFiles(path, pattern, SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .Select(file => In(contentFolder, System.IO.Path.GetRelativePath(contentFolder, file).Replace('\\', '/')));
    }
}
