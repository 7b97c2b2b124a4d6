namespace Tolvan.Engine;

/// <param name="Persistent">Writable, kept: saves, preferences, downloaded bundles.</param>
/// <param name="Data">Read-only: the bundles that came with the program.</param>
public sealed record Folders(string Persistent, string Data)
{
    /// <summary>Names a folder to keep everything in, in place of the user's own.</summary>
    private const string Override = "TOLVAN_FOLDER";

    /// <summary>
    /// The player's: each system has its place for such data. Who can't write there would lose the game.
    /// </summary>
    public static Folders OfUser()
    {
        var folder = Environment.GetEnvironmentVariable(Override);
        if (string.IsNullOrEmpty(folder))
            folder = Path.Combine(
                Environment.GetFolderPath(
                    Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
                "Tolvan");
        try
        {
            Directory.CreateDirectory(folder);
            var probe = AtomicFile.DraftOf(Path.Combine(folder, Path.GetRandomFileName()));
            File.Create(probe, 1, FileOptions.DeleteOnClose).Dispose();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new StartException(
                $"your game would be kept in {folder}, but nothing can be written there.\n\n"
                + "Make room on that disk, or allow writing in that folder, and start again.");
        }

        return new Folders(Path.GetFullPath(folder), FindData());
    }

    /// <summary>
    /// Not made yet. The system's temp folder is shared: no user could write into another one's there.
    /// </summary>
    public static Folders Temporary() =>
        new(Path.Combine(Path.GetTempPath(), $"tolvan-{Environment.UserName}", $"{Guid.NewGuid():N}"), FindData());

    /// <summary>The folder "content" that came with the program: beside it, or above it in a source tree.</summary>
    public static string FindData()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "content", Manifest.FileName)))
                return Path.Combine(folder.FullName, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
