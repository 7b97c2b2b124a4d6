namespace Tolvan.Engine;

/// <summary>
/// Virus scanners, backups and indexers open files when they like, and Windows keeps others out meanwhile: these wait
/// for up to half a second, and then throw.
/// </summary>
public static class BusyFile
{
    private const int MostTries = 20;
    private const int Pause = 25;

    /// <summary>Over the old file.</summary>
    public static void Move(string path, string target) => Insist(() =>
    {
        File.Move(path, target, overwrite: true);
        return target;
    });

    public static byte[] Read(string path) => Insist(() => File.ReadAllBytes(path));

    public static FileStream Open(string path, FileStreamOptions options) =>
        Insist(() => new FileStream(path, options));

    public static void Delete(string path) => Insist(() =>
    {
        File.Delete(path);
        return path;
    });

    /// <summary>At once, for what does no harm if it stays.</summary>
    public static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception exception) when (IsRefusal(exception))
        {
            Log.Warning($"{path} stays: {exception.Message}");
        }
    }

    private static T Insist<T>(Func<T> action)
    {
        for (var tries = 1;; tries++)
            try
            {
                return action();
            }
            catch (Exception exception) when (tries < MostTries && IsRefusal(exception) && !IsMissing(exception))
            {
                Thread.Sleep(Pause);
            }
    }

    private static bool IsMissing(Exception exception) =>
        exception is FileNotFoundException or DirectoryNotFoundException;

    private static bool IsRefusal(Exception exception) => exception is IOException or UnauthorizedAccessException;
}
