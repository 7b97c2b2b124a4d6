using Tolvan.Content.Building;

namespace Tolvan.Content.Pictures;

/// <summary>
/// The SVG files of an atlas, or of its folder `models`, whose drawings are no pictures themselves. All other folders
/// below it are there for order only: a drawing goes by its name.
/// </summary>
internal static class Drawings
{
    public const string Models = "models";

    public static IReadOnlyCollection<SourceFile> In(string contentFolder, string folder, Report report)
    {
        var files = new SortedDictionary<string, SourceFile>(StringComparer.Ordinal);
        foreach (var file in SourceFile.All(contentFolder, folder, "*.svg")
                .Where(file => !file.Shown[$"content/{folder}".Length..].Contains($"/{Models}/")))
            if (Path.GetFileName(file.Path) is var name && !files.TryAdd(name, file))
                report.Error(new Place(file.Shown, 0), $"the name is taken by {files[name].Shown}");
        return files.Values;
    }
}
