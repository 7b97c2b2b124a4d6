namespace Tolvan.Engine;

/// <param name="Persistent">Writable, kept: saves, preferences, downloaded bundles.</param>
/// <param name="Data">Read-only: the bundles that came with the program.</param>
public sealed record Folders(string Persistent, string Data)
{
    public static Folders Temporary() =>
        new(Path.Combine(Path.GetTempPath(), "tolvan", Guid.NewGuid().ToString("N")), FindData());

    /// <summary>The folder "content" that came with the program: beside it, or above it in a source tree.</summary>
    public static string FindData()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "content", Manifest.FileName)))
                return Path.Combine(folder.FullName, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
