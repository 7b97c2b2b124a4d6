namespace Tolvan.Engine;

/// <summary>
/// One program at a time on a folder. The system holds the lock, and lets go of it however the program ends: the empty
/// file that stays means nothing.
/// </summary>
public static class FolderLock
{
    /// <summary>Null while another one has it.</summary>
    public static IDisposable? Take(string folder)
    {
        var path = Path.Combine(folder, "running.lock");
        try
        {
            return File.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
    }
}
