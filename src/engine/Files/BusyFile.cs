namespace Tolvan.Engine;

/// <summary>
/// Virus scanners, backups and indexers open files when they like, and Windows lets nobody move or delete them then.
/// </summary>
public static class BusyFile
{
    private const int MostTries = 20;
    private const int Pause = 25;

    /// <summary>Over the old file, once others have let go of both. After half a second it throws.</summary>
    public static void Move(string path, string target) => Insist(() =>
    {
        File.Move(path, target, overwrite: true);
        return target;
    });

    /// <summary>As patiently.</summary>
    public static byte[] Read(string path) => Insist(() => File.ReadAllBytes(path));

    /// <summary>For what does no harm if it stays.</summary>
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
            catch (Exception exception) when (tries < MostTries && IsRefusal(exception))
            {
                Thread.Sleep(Pause);
            }
    }

    private static bool IsRefusal(Exception exception) => exception is IOException or UnauthorizedAccessException;
}
