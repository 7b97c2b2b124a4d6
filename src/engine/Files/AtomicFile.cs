namespace Tolvan.Engine;

/// <summary>Replaces whole files: a stop at any instant leaves the old content or the new one, never a mix.</summary>
public static class AtomicFile
{
    /// <summary>No other program's files end so: the player's folder may be any.</summary>
    public const string DraftEnding = ".tolvan-draft";

    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Where the content goes first.</summary>
    public static string DraftOf(string path) => path + DraftEnding;

    /// <param name="isPrivate">Readable by the owner only; on Windows the user's folders are so already.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool isPrivate = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!); // somebody may have moved it away
        var draft = DraftOf(path);
        var options = new FileStreamOptions
        {
            Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None, BufferSize = 0,
        };
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnerOnly;
        var file = BusyFile.Open(draft, options);
        try
        {
            using (file)
            {
                // A draft that a killed program has left keeps its old mode.
                if (isPrivate && !OperatingSystem.IsWindows())
                    File.SetUnixFileMode(file.SafeFileHandle, OwnerOnly);
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            BusyFile.Move(draft, path);
        }
        catch
        {
            BusyFile.TryDelete(draft); // it would hold the last room of a full disk
            throw;
        }
    }

    /// <summary>Readable by the owner only.</summary>
    public static void Copy(string source, string target) => Write(target, BusyFile.Read(source), isPrivate: true);

    /// <summary>Those that a killed program has left. Only for the holder of the folder's lock.</summary>
    public static void DeleteDrafts(string folder)
    {
        var search = new EnumerationOptions { RecurseSubdirectories = true, MaxRecursionDepth = 2 };
        foreach (var draft in Directory.GetFiles(folder, DraftOf("*"), search))
            BusyFile.TryDelete(draft);
    }
}
