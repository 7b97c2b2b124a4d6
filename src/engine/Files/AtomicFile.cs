namespace Tolvan.Engine;

/// <summary>Replaces whole files: a stop at any instant leaves the old content or the new one, never a mix.</summary>
public static class AtomicFile
{
    /// <param name="isPrivate">Readable by the owner only; on Windows the user's folders are so already.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool isPrivate = false)
    {
        var unfinished = path + ".tmp";
        using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, 0))
        {
            if (isPrivate && !OperatingSystem.IsWindows())
                File.SetUnixFileMode(file.SafeFileHandle, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(unfinished, path, overwrite: true);
    }

    public static void Copy(string source, string target) => Write(target, File.ReadAllBytes(source));
}
