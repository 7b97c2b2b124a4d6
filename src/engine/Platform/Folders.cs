namespace Tolvan.Engine;

/// <param name="Persistent">Writable, kept: saves, preferences, downloaded bundles.</param>
/// <param name="Data">Read-only: the bundles that came with the program.</param>
public sealed record Folders(string Persistent, string Data)
{
    /// <summary>Names a folder to keep everything in, in place of the user's own.</summary>
    private const string Override = "TOLVAN_FOLDER";

    /// <summary>The player's: each system has its place for such data.</summary>
    public static Folders OfUser()
    {
        var folder = Environment.GetEnvironmentVariable(Override);
        if (string.IsNullOrEmpty(folder))
            folder = Path.Combine(
                Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Tolvan");
        Directory.CreateDirectory(folder);
        return new Folders(Path.GetFullPath(folder), FindData());
    }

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
