using Tolvan.Content.Building;

namespace Tolvan.Content.Data;

/// <summary>Each far region keeps its maps and its rows of the tables in a folder of its own.</summary>
internal static class Regions
{
    public const string Folder = "data/regions";

    public static IEnumerable<SourceFile> Files(string contentFolder, string pattern) =>
        SourceFile.All(contentFolder, Folder, pattern);
}
