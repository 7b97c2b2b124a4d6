namespace Tolvan.Engine;

/// <summary>
/// One program at a time on a folder. The system holds the lock, and lets go of it however the program ends: the empty
/// file that stays means nothing.
/// </summary>
public sealed class FolderLock : IDisposable
{
    private readonly string _path;
    private FileStream _file;

    private FolderLock(string path) => (_path, _file) = (path, Open(path));

    /// <summary>Null while another one has it.</summary>
    public static FolderLock? Take(string folder)
    {
        var path = Path.Combine(folder, "running.lock");
        try
        {
            return new FolderLock(path);
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
    }

    /// <summary>Anew, if somebody has moved the folder away: the next start would find it free, and no game in it.</summary>
    public void Renew()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            var file = Open(_path); // refused as long as it is the one that is held
            _file.Dispose();
            _file = file;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The next call tries again; saves tell the player of a folder that can't be used.
        }
    }

    public void Dispose() => _file.Dispose();

    private static FileStream Open(string path) =>
        File.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
}
