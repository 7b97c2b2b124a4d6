namespace Tolvan.Engine;

/// <summary>Replaces whole files: a stop at any instant leaves the old content or the new one, never a mix.</summary>
public static class AtomicFile
{
    /// <summary>No other program's files end so: the player's folder may be any.</summary>
    public const string DraftEnding = ".tolvan-draft";

    /// <summary>Where the content goes first.</summary>
    public static string DraftOf(string path) => path + DraftEnding;

    /// <param name="isPrivate">Readable by the owner only; on Windows the user's folders are so already.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool isPrivate = false)
    {
        var draft = DraftOf(path);
        var file = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None, 0);
        try
        {
            using (file)
            {
                if (isPrivate && !OperatingSystem.IsWindows())
                    File.SetUnixFileMode(file.SafeFileHandle, UnixFileMode.UserRead | UnixFileMode.UserWrite);
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            File.Move(draft, path, overwrite: true);
        }
        catch
        {
            File.Delete(draft); // it would hold the last room of a full disk
            throw;
        }
    }

    public static void Copy(string source, string target) => Write(target, File.ReadAllBytes(source));

    /// <summary>Those that a killed program has left. Only for the holder of the folder's lock.</summary>
    public static void DeleteDrafts(string folder)
    {
        var search = new EnumerationOptions { RecurseSubdirectories = true, MaxRecursionDepth = 2 };
        foreach (var draft in Directory.GetFiles(folder, DraftOf("*"), search))
            File.Delete(draft);
    }
}
