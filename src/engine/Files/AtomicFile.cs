namespace Tolvan.Engine;

/// <summary>Replaces whole files: a stop at any instant leaves the old content or the new one, never a mix.</summary>
public static class AtomicFile
{
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var unfinished = path + ".tmp";
        using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, 0))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(unfinished, path, overwrite: true);
    }

    public static void Copy(string source, string target) => Write(target, File.ReadAllBytes(source));
}
